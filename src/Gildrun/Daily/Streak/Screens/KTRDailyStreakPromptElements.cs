/*
 * Only holds the parts of the reminder prompt; whatever builds the panel must set them before they
 * are read.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Daily;

/// <summary>What the offer of reminders shows.</summary>
public sealed class KTRDailyStreakPromptElements : PanelElements
{
    public Label mainText = null!;
    public Medallion medallion = null!;
    public Label streakNumber = null!;
    public KTRTMPButton laterButton = null!, enableButton = null!;
}
