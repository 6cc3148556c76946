/*
 * Builds the panel on which the player sets the share of winnable deals, top to bottom in the
 * order of the calls. The template only creates the controls; the controller binds the slider and
 * writes the label's text.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

static class WinningDealsSettingView
{
    const float SliderWidth = 1000;

    public static readonly Template<KTRWinningDealsSettingMenuElements> Any = Template.For<KTRWinningDealsSettingMenuElements>("Deals", static view =>
    {
        var panel = view.AddPanel(LocKey.KTR.WINNING_DEALS_SETTING_TITLE);
        // Goes through Get because this text takes an argument, while the others are passed as
        // bare keys.
        panel.AddBody(KTRLocalization.Get(LocKey.KTR.WINNING_DEALS_SETTING_DESCRIPTION_1, Device.ProductName));
        view.currentValueLabel = panel.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        view.slider = panel.AddSlider(width: SliderWidth);
        panel.AddBody(LocKey.KTR.WINNING_DEALS_SETTING_DESCRIPTION_2);
        view.doneButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });
}
