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
        panel.AddTitle("Cards in the <color=#A8752A>air</color>");
        panel.AddBody($"All {KTRCard.FormatSuitToTMPLabel(KTRCard.Suit.Hearts)} from Ace to King. <b>Press</b> the button, and they change places.");
        demo.backsToggle = panel.AddToggleRow("Show their backs", Icons.CardBack);
        var list = panel.AddList();
        list.Parent!.GetOrAdd<LayoutElement>().PreferredHeight = ListHeight;
        foreach (var rank in KTRCard.allRanks) list.AddRow($"{KTRCard.GetCardRankName(rank).Capitalized()} {KTRCard.FormatSuitToTMPLabel(KTRCard.Suit.Hearts)}");
        demo.list = list.GetInParents<ScrollView>()!;
        demo.progress = panel.AddProgress();
        demo.progressText = panel.AddBody("");
        demo.shuffleButton = panel.AddButton(ButtonStyle.Green, "Shuffle", Icons.Replay);
        (demo.presentationTarget, demo.presentationParams) = (panel.Transform, Presentations.Popup);
    }
}
