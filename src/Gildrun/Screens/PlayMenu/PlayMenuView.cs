/*
 * Lays out the play menu: a panel with the native ad and, below it, a column of large buttons.
 * Everything is built here, whether it will be needed or not; the controller hides what does not
 * apply and fills in the event's icon when it connects the menu.
 */
using Gildrun.Ads;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>The choices one below the other, the one that most players want on top.</summary>
static class PlayMenuView
{
    const float EventIconSize = 132;

    public static readonly Template<KTRPlayMenuElements> Any = Template.For<KTRPlayMenuElements>("Play menu", static menu =>
    {
        var panel = menu.AddPanel(LocKey.KTR.PLAY_MENU_TITLE, Style.MenuWidth);
        menu.nativeAd = panel.AddNativeAd();
        // The controller finds this column as the parent of the random deal button, so that button
        // has to remain its direct child.
        var choices = panel.AddColumn();
        menu.randomDealButton = choices.AddLargeButton(ButtonStyle.Green, Icons.NewDeal, LocKey.KTR.NEW_DEAL, LocKey.KTR.PLAY_MENU_NEW_DEAL_DESC);
        menu.puzzlePieceIcon = menu.randomDealButton.Object.AddIcon(Icons.Jigsaw, Style.LargeIcon, Style.LightGold);
        // Before the arrow.
        menu.puzzlePieceIcon.Object.ChildIndex--;
        menu.dailyChallengeButton = choices.AddLargeButton(ButtonStyle.Gold, Icons.Calendar, LocKey.KTR.DAILY_CHALLENGE, LocKey.KTR.PLAY_MENU_DAILY_CHALLENGE_DESC);
        menu.eventsButton = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Map, LocKey.KTR.PLAY_MENU_EVENTS, LocKey.KTR.PLAY_MENU_EVENTS_DESC);
        menu.eventIcon = menu.eventsButton.Object.AddPicture(null, EventIconSize, EventIconSize);
        // Added last, the picture would stand behind the button's arrow; one step back puts it
        // before.
        menu.eventIcon.Object.ChildIndex--;
        menu.expeditionButton = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Compass, LocKey.Game.PLAY_MENU_EXPEDITION, LocKey.Game.PLAY_MENU_EXPEDITION_DESC);
        menu.replayDealButton = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Replay, LocKey.KTR.PLAY_MENU_REPLAY, LocKey.KTR.PLAY_MENU_REPLAY_DESC);
    });
}
