using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>Lets the player choose the next deal. Who leaves it without a choice plays on.</summary>
public sealed class KTRPlayMenuController : PanelUI<KTRPlayMenuElements>, KTRIMenu
{
    protected override IReadOnlyList<Template<KTRPlayMenuElements>> layoutPrefabs => [PlayMenuView.Any];

    protected override void Connect(KTRPlayMenuElements menu)
    {
        menu.randomDealButton.Clicked.Add(UIManager.instance.OnPlayMenuRandomDealPressed);
        menu.replayDealButton.Clicked.Add(UIManager.instance.OnPlayMenuReplayPressed);
        menu.replayDealButton.Object.Active = GameManager.instance.gameLogic.currDeal is not null;
    }
}
