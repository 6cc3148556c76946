/*
 * Builds the one layout of the debug controller: a panel at the bottom with the animation's name,
 * a progress bar and a row of buttons in a column.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Celebrations;

/// <summary>A strip below the cards.</summary>
static class WinningAnimationsDebugView
{
    const float Width = 1900, Height = 330, FromBelow = 30;

    /// <summary>
    /// In the order of ButtonType, whose values index the buttons made from these: "Copy name"
    /// stands at 4, which is Save. A new type needs its caption at the same place.
    /// </summary>
    static readonly string[] captions = ["Exit", "Previous", "Play", "Next", "Copy name", "Time limit"];

    public static readonly Template<KTRWinningAnimationsDebugElements> Any = Template.For<KTRWinningAnimationsDebugElements>("Animations", static view =>
    {
        var strip = SceneObject.ForInterface("Strip", view.Object);
        // Anchors and pivot share the bottom centre, so the strip keeps its size and reaches from
        // 30 to 360 above the edge.
        strip.Rect.AnchorMin = strip.Rect.AnchorMax = strip.Rect.Pivot = new(0.5f, 0);
        (strip.Rect.SizeOffset, strip.Rect.AnchoredPosition) = (new(Width, Height), new(0, FromBelow));
        strip.Add<Picture>(static ground => ground.Sprite = Frames.Panel);
        strip.StandInColumn(Style.Tight, ChildAlignment.MiddleCenter).Padding = new(Style.Wide, Style.Near, Style.Wide, Style.Near);
        view.nameLabel = strip.AddText(Style.SectionText with { Align = TextAlign.Center }, "", Style.GoldInk);
        view.progressFill = strip.AddProgress(height: Style.SmallProgressHeight);
        var row = strip.AddElement("Buttons", static made => made.StandInRow(Style.Near));
        view.buttons = [.. captions.Select(caption => row.AddSmallButton(ButtonStyle.Ivory, caption))];
    });
}
