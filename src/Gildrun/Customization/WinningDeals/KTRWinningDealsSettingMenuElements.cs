/*
 * Holds the controls that the layout template creates and the menu's controller binds; they are
 * null until the template has run.
 */
using Gildrun.Ui;

namespace Gildrun.Customization;

public sealed class KTRWinningDealsSettingMenuElements : PanelElements
{
    public Label currentValueLabel = null!;
    public Slider slider = null!;
    public KTRTMPButton doneButton = null!;
}
