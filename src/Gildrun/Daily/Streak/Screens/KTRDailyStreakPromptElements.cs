using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>What the offer of reminders shows.</summary>
public sealed class KTRDailyStreakPromptElements : PanelElements
{
    public Label mainText = null!;
    public StreakBadge streakBadge = null!;
    public Picture genericPicture = null!;
    public KTRTMPButton laterButton = null!, enableButton = null!;
}
