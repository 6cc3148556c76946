using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

/// <summary>The choices one below the other, the one that most players want on top.</summary>
static class PlayMenuView
{
    public static readonly Template<KTRPlayMenuElements> Any = Template.For<KTRPlayMenuElements>("Play menu", static menu =>
    {
        var choices = menu.AddPanel(LocKey.KTR.PLAY_MENU_TITLE, Style.MenuWidth).AddColumn();
        menu.randomDealButton = choices.AddLargeButton(ButtonStyle.Green, Icons.NewDeal, LocKey.KTR.NEW_DEAL, LocKey.KTR.PLAY_MENU_NEW_DEAL_DESC);
        menu.dailyChallengeButton = choices.AddLargeButton(ButtonStyle.Gold, Icons.Calendar, LocKey.KTR.DAILY_CHALLENGE, LocKey.KTR.PLAY_MENU_DAILY_CHALLENGE_DESC);
        menu.replayDealButton = choices.AddLargeButton(ButtonStyle.Ivory, Icons.Replay, LocKey.KTR.PLAY_MENU_REPLAY, LocKey.KTR.PLAY_MENU_REPLAY_DESC);
    });
}
