namespace Gildrun.Platform;

/// <summary>
/// A service that asks players about each use of their data, in a notice of its own. None is connected: there is nobody to
/// ask for. It may call back on any thread.
/// </summary>
public interface IConsentPlatform
{
    static IConsentPlatform? Current { get; set; }

    void Start(Action ready, Action failed);

    /// <summary>Whether there is something that the player was not asked yet.</summary>
    bool MustAsk { get; }
    void ShowNotice(Action shown, Action closed);

    /// <summary>What the player said to each purpose and to each partner.</summary>
    IReadOnlyCollection<bool> Answers { get; }

    /// <summary>Forgets the player, and what they said.</summary>
    void Reset();
}
