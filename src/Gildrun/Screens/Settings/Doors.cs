namespace Gildrun.Screens;

/// <summary>
/// Ways from the settings into features that may be missing. Each feature opens its own as soon as it can serve the player;
/// until then its rows are not there.
/// </summary>
public sealed class Doors
{
    public Action? puzzleGallery;
    public Action? backgrounds, cardFaces, cardBacks;
    public Action? badgeCollection;
    public Action? winningAnimations;
    public Action? nickname;
    public Action? progressOnline;

    /// <summary>What the law lets players ask for.</summary>
    public Action? dataCopy, dataDeletion, consentRevocation, californiaRights;

    public Option? events;
    public Option? puzzleNotifications;
    public Option? goalAnimations, goalNotifications;

    /// <summary>An option that its feature keeps itself.</summary>
    public sealed record Option(Func<bool> Read, Action<bool> Write);
}
