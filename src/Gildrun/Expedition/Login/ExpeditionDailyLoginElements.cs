using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

public sealed class ExpeditionDailyLoginElements : PanelElements
{
    /// <summary>One for each day.</summary>
    public readonly List<DailyRewardElement> dailyRewards = [];

    public Label todaysReward = null!, timerValue = null!;
    public KTRTMPButton collectButton = null!, collect2XButton = null!;

    /// <summary>Goes before its content comes.</summary>
    public Group panel = null!;

    /// <summary>The chest of today, alone in the window.</summary>
    public Picture treasureBox = null!;

    /// <summary>What was in it.</summary>
    public Label sum = null!;
    public GlowBurst light = null!;
}
