/*
 * Gathers the player's level, experience and titles as text for reports. The titles are counted by
 * how often each was earned, so one earned twice adds 2.
 */
using System.Globalization;

namespace Gildrun.Progression;

// What is told of the player's progress.
public partial class KTRProgressionManager
{
    /// <summary>For the event of a won game.</summary>
    public Dictionary<string, string> GetProgressionEventInformation() => new()
    {
        ["progression_currentlevel"] = Write(GetPlayerLevel()),
        ["progression_currentxp"] = Write(GetExpForCurrentPlayerLevel()),
        ["progression_gamesxp"] = Write(GetExpEarnedOnGameWon()),
        ["progression_titlesunlocked"] = Write((uint)GetTitlesAvailableForLevel(GetPlayerLevel()).Sum(title => GetTitleLevel(title.titleID))),
    };

    /// <summary>
    /// Adds to the caller's dictionary, replacing values already under these keys.
    /// </summary>
    public void PopulatePlayerData(IDictionary<string, object> playerData)
    {
        playerData["stat_level"] = Write(GetPlayerLevel());
        playerData["stat_totalxp"] = Write(GetTotalPlayerExp());
        playerData["stat_xptolevel"] = Write(GetRemainingExpThresholdForNextPlayerLevel());
    }

    /// <summary>
    /// The invariant culture keeps the digits independent of the player's language.
    /// </summary>
    static string Write(uint number) => number.ToString(CultureInfo.InvariantCulture);
}
