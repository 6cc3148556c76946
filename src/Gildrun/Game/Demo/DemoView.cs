/*
 * Builds the demo's panel in the lower right corner and hands its controls to DemoElements. The
 * controller binds the button and the toggle in its Init, so Build has to fill those fields first.
 */
using Gildrun.CardGame;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

/// <summary>A panel at the side, so that the cards have room beside it.</summary>
static class DemoView
{
    const float PanelWidth = 1000;
    const float ListHeight = 420;

    public static readonly Template<DemoElements> Any = Template.For<DemoElements>("Demo", Build);

    static void Build(DemoElements demo)
    {
        demo.Object.Rect.Fill();
        var column = SceneObject.ForInterface("Side", demo.Object);
        column.Rect.Fill();
        column.StandInColumn(0, ChildAlignment.LowerRight).Padding = new(Style.ScreenMargin);
        var panel = column.AddPanel(PanelWidth);
        panel.AddTitle($"<color=#A8752A>{KTRLocalization.Get(LocKey.KTR.PREVIEW)}</color>");
        panel.AddBody($"{KTRCard.FormatSuitToTMPLabel(Suit.Hearts)} <b>{KTRLocalization.Get(LocKey.KTR.RULES)}</b>: {KTRLocalization.Get(LocKey.Game.HOW_TO_PLAY_2_BODY)}");
        demo.backsToggle = panel.AddToggleRow(LocKey.KTR.SETTINGS_CUSTOMIZE_CARD_BACK, Icons.CardBack);
        var list = panel.AddList();
        // A set height keeps the thirteen rows from stretching the panel; they scroll inside it
        // instead.
        list.Parent!.GetOrAdd<LayoutElement>().PreferredHeight = ListHeight;
        foreach (var rank in KTRCard.allRanks) list.AddRow($"{KTRCard.GetCardRankName(rank).Capitalized()} {KTRCard.FormatSuitToTMPLabel(Suit.Hearts)}");
        demo.list = list.GetInParents<ScrollView>()!;
        demo.progress = panel.AddProgress();
        // Starts empty, because the controller writes the count here with each new fan and each
        // card that lands.
        demo.progressText = panel.AddBody("");
        // The last row also ends the panel; what follows names it, and not the whole
        // screen-filling object, as the target of the popup presentation.
        demo.shuffleButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.REDEAL, Icons.Replay);
        (demo.presentationTarget, demo.presentationParams) = (panel.Transform, Presentations.Popup);
    }
}
