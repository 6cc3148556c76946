using Engine.Objects;
using Engine.Program;

namespace Engine.Interface;

/// <summary>Fades, disables or lets through everything below its object at once.</summary>
public sealed class Group : Component
{
    /// <summary>Multiplies the opacity of all graphics below.</summary>
    public float Alpha
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Redraw.Request();
        }
    } = 1;

    /// <summary>Off: presses on what lies below count for nothing. Controls keep their looks.</summary>
    public bool Interactable
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            TellControls();
        }
    } = true;

    /// <summary>Off: the pointer meets what lies behind.</summary>
    public bool TakesHits { get; set; } = true;

    /// <summary>Whether no group above something is switched off.</summary>
    public static bool LetsInteract(SceneObject pressed)
    {
        for (var at = pressed; at is not null; at = at.Parent)
            if (at.Get<Group>() is { Enabled: true, Interactable: false }) return false;
        return true;
    }

    protected internal override void OnEnabled() => Follow();
    protected internal override void OnDisabled() => Follow();

    void Follow()
    {
        Canvas.Outdate();
        if (!Interactable) TellControls();
    }

    void TellControls()
    {
        foreach (var control in Object.AllInChildren<Selectable>()) control.Refresh();
    }
}
