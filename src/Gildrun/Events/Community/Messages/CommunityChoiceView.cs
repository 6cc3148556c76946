/*
 * Builds the window for choosing a theme and, one by one, the rows in it. The template leaves its
 * list empty; the choice controller then calls AddChoice for each variant of the event and keeps
 * the returned toggles. The close button is switched off, which leaves the green button to end the
 * choice.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Themes one below the other, each with pictures of its rewards.</summary>
static class CommunityChoiceView
{
    const float RewardHeight = 180, RowPadding = 20;

    public static readonly Template<KTRCommunityEventChoiceElements> Any = Template.For<KTRCommunityEventChoiceElements>("Choice of a theme", static popup =>
    {
        var panel = popup.AddPanel(LocKey.KTR.COMMUNITY_EVENTS_CHOICE_POPUP_TITLE, Style.MenuWidth);
        popup.closeButton.Object.Active = false;
        panel.AddBody(LocKey.KTR.COMMUNITY_EVENTS_CHOICE_POPUP_BODY);
        popup.list = panel.AddList();
        popup.buttonDone = panel.AddButton(ButtonStyle.Green, LocKey.KTR.COMMUNITY_EVENTS_CHOICE_POPUP_BUTTON, Icons.Check);
    });

    public static KTRToggle AddChoice(SceneObject list, KTRCommunityEventVariant theme)
    {
        var row = list.AddChoiceRow(KTRCommunityEventData.NameOf(theme));
        // Room for the pictures with padding above and below: 180 + 2 * 20 = 220.
        row.Object.TakeSize(0, RewardHeight + 2 * RowPadding);
        var rewards = RewardPictures.AddRow(row.Object);
        rewards.MoveFirst();
        RewardPictures.Show(rewards, theme.GetPreviewDefinitionsForRewards(), RewardHeight);
        return row;
    }
}
