using Gildrun.Daily;

namespace Gildrun.Screens;

public sealed partial class UIManager
{
    /// <summary>The words over the table after a win.</summary>
    public KTRQuickVictoryAnimation quickYouWinVictoryAnimation => field.Exists() ? field : field = QuickVictoryView.Add(uiRoot.Object);

    /// <summary>Larger ones, which need the table for themselves.</summary>
    public KTRVictoryAnimation youWinVictoryAnimation => field.Exists() ? field : field = VictoryView.Add(uiRoot.Object);

    /// <summary>The crowns and trophies after a won day.</summary>
    public KTRDailyChallengeVictoryAnimation dailyChallengeVictoryAnimation => field.Exists() ? field : field = DailyVictoryView.Add(uiRoot.Object);
}
