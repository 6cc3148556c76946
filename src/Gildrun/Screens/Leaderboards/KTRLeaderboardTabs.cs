using Gildrun.Core;

namespace Gildrun.Screens;

/// <summary>Which boards the player looked at last.</summary>
public sealed class KTRLeaderboardTabs : KTRISaveable
{
    const string LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN = "LastWinningDealLeaderboardTabShown";

    /// <summary>The best scores come first.</summary>
    public int winningDeal { get; set; } = 1;

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, winningDeal);

    public void LoadMyData(KTRIStorageReader reader) => winningDeal = reader.GetInt(LAST_WINNING_DEAL_LEADERBOARD_TAB_SHOWN, winningDeal);
}
