using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>
/// An event as the game drives it and tells it of wins. Each takes what it needs; the class that does so names this interface itself,
/// not only one that it derives from.
/// </summary>
public interface IPlayedEvent : KTRIManager
{
    /// <summary>A deal has begun, of whatever kind.</summary>
    void OnGameDealt() { }

    /// <summary>A row of the table is cleared, perhaps not for the first time in this deal.</summary>
    /// <param name="cleared">How many are cleared now.</param>
    /// <param name="place">Its middle on the table.</param>
    void OnRowCleared(int cleared, Vector2 place) { }

    /// <summary>A deal lies on the table, and the event may have a reminder beside its button.</summary>
    void AttemptToShowPlayfieldButtonToast() { }

    /// <summary>A game is won, of whatever kind; now its rewards are given.</summary>
    void OnDealComplete() { }

    /// <summary>What the win has brought, to be seen once the cards have celebrated.</summary>
    KTRIWinningSequence? GetWinningSequence() => null;

    void AddToResults(KTRResultsController results) { }
    void AddNewDealParameters(IDictionary<string, string> parameters) { }
    void AddGameWonParameters(IDictionary<string, string> parameters) { }
    void PopulatePlayerData(IDictionary<string, object> columns) { }

    /// <summary>At a start: an occurrence has ended meanwhile. True when this was told.</summary>
    bool AttemptToShowEventExpiredPrompt() => false;

    /// <summary>Another player's account takes the place of this one.</summary>
    void ResetPlayerAccountData() { }
}
