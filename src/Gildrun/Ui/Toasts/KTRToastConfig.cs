using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>What a short notice says, how long it stays, and what it does.</summary>
public sealed class KTRToastConfig(string text, float showDuration)
{
    public string text { get; } = text;
    public Sprite? icon { get; init; }

    /// <summary>White for a picture that has colours of its own.</summary>
    public Color iconColor { get; init; } = Style.Gold;

    /// <summary>Seconds between its coming and its going.</summary>
    public float showDuration { get; } = showDuration;

    /// <summary>Whether the next touch sends it away.</summary>
    public bool canBeDismissedEarly { get; init; } = true;

    /// <summary>Whether it comes before all others that wait, and also over a map or a board.</summary>
    public bool isUrgent { get; init; }

    public Action? tappedCB { get; init; }
    public Action? showingCB { get; init; }
    public Action? dismissedCB { get; init; }

    /// <summary>
    /// The round element out of which the notice grows, to the middle of the window. Without one that can be seen, it comes from above.
    /// </summary>
    public Func<UIRect?>? growsFrom { get; init; }

    /// <summary>What the notice flies into when its time is over. Without one that can be seen, it leaves as it came.</summary>
    public Func<Transform?>? fliesInto { get; init; }

    /// <summary>Asked when its turn comes: what it tells may be over by then.</summary>
    public Func<bool>? IsStillValid { get; init; }
}
