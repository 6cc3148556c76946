using Gildrun.Core;

namespace Gildrun.Progression;

/// <summary>Which boards the player looked at last.</summary>
public sealed class KTRLeaderboardTabs : KTRISaveable
{
    const string LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN = "LastWinningDealLeaderboardTabShown";
    const string LAST_LOCAL_LEADERBOARD_TAB_SHOWN = "LastLocalLeaderboardTabShown";

    /// <summary>The best scores come first.</summary>
    public int winningDeal { get; set; } = 1;

    /// <summary>Of the player's own games.</summary>
    public int local { get; set; }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, winningDeal);
        writer.SetInt(LAST_LOCAL_LEADERBOARD_TAB_SHOWN, local);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        winningDeal = Math.Clamp(reader.GetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, winningDeal), 0, 2);
        local = Math.Clamp(reader.GetInt(LAST_LOCAL_LEADERBOARD_TAB_SHOWN, local), 0, 2);
    }
}
