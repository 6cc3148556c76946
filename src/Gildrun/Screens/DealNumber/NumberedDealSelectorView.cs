/*
 * Builds the popup for choosing a deal by its number, filling the selector's fields in the order
 * in which the parts stand in the panel.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>A field for digits, with a line below it for what is wrong.</summary>
static class NumberedDealSelectorView
{
    public static readonly Template<KTRNumberedDealSelectorElements> Any = Template.For<KTRNumberedDealSelectorElements>("Deal by number", static selector =>
    {
        var panel = selector.AddPanel(LocKey.KTR.PLAY_MENU_NUMBERED_DEAL, Style.MessageWidth);
        // The buttons say how it ends.
        selector.closeButton.Object.Active = false;
        // This text and the line about solved deals start empty; only the title and the two
        // buttons get their words here.
        selector.windowTextString = panel.AddBody("");
        var field = panel.AddColumn(Style.Tight);
        selector.inputField = field.AddTextField();
        selector.inputErrorText = field.AddText(Style.SecondText, "", Style.Red);
        // The line for errors starts disabled, so it has to be enabled as well as given a text.
        selector.inputErrorText.Enabled = false;
        selector.textSolvedDealsValues = panel.AddBody("", Style.SoftInk);
        var buttons = panel.AddButtonRow();
        selector.buttonCancel = buttons.AddButton(ButtonStyle.Ivory, LocKey.KTR.CANCEL);
        selector.buttonDeal = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.NUMBERED_DEAL_BUTTON);
    });
}
