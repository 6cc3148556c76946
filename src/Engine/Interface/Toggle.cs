using Engine.Maths;
using Engine.Objects;

namespace Engine.Interface;

/// <summary>A switch that a click turns on and off.</summary>
public class Toggle : Selectable, IPointerClick
{
    bool isOn;

    /// <summary>Tells the new value, after real changes only.</summary>
    public WidgetEvent<bool> Changed { get; } = new();

    /// <summary>Tells that the player has used it, after the change.</summary>
    public WidgetEvent Clicked { get; } = new();

    /// <summary>What is seen only while the toggle is on.</summary>
    public Graphic? Mark
    {
        get;
        set
        {
            field = value;
            ShowValue(instant: true);
        }
    }

    public bool IsOn
    {
        get => isOn;
        set
        {
            if (value == isOn) return;
            SetSilently(value);
            Changed.Invoke(value);
        }
    }

    /// <summary>Sets the value without telling anyone.</summary>
    public void SetSilently(bool value)
    {
        isOn = value;
        ShowValue(instant: !IsLive);
    }

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        if (!IsInteractable) return;

        IsOn = !IsOn;
        Clicked.Invoke();
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        ShowValue(instant: true);
    }

    void ShowValue(bool instant)
    {
        if (Mark.Exists()) Mark.FadeTint(isOn ? Color.White : Color.Clear, instant ? 0 : Colors.FadeTime);
        Face?.Show(State, instant);
    }
}
