namespace Gildrun.Ui;

/// <summary>What a short notice says, how long it stays, and what it does.</summary>
public sealed class KTRToastConfig(string text, float showDuration)
{
    public string text { get; } = text;
    public Sprite? icon { get; init; }

    /// <summary>Seconds between its coming and its going.</summary>
    public float showDuration { get; } = showDuration;

    /// <summary>Whether the next touch sends it away.</summary>
    public bool canBeDismissedEarly { get; init; } = true;

    public Action? tappedCB { get; init; }

    /// <summary>Asked when its turn comes: what it tells may be over by then.</summary>
    public Func<bool>? IsStillValid { get; init; }
}
