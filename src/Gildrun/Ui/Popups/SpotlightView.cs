/*
 * Builds the spotlight's parts back to front: the dark cover, the frame, the arrow and the panel
 * with the words. Their places are left open, as SpotlightElements.PointTo sets them for each
 * target.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Words beside a light window in the dark.</summary>
static class SpotlightView
{
    const float TextWidth = 1100;

    public static readonly Template<SpotlightElements> Any = Template.For<SpotlightElements>("Spotlight", static light =>
    {
        light.presentationParams = Presentations.Cover;
        var dark = SceneObject.ForInterface("Dark", light.Object);
        dark.Rect.Fill();
        light.dimmer = dark.Add<HoleCover>(static cover => cover.Color = Style.Dim);
        light.frame = light.Object.AddCover("Frame", Frames.Chosen).Rect;
        (light.frame.AnchorMin, light.frame.AnchorMax) = (new(0.5f), new(0.5f));
        light.arrow = light.Object.AddIcon(Icons.Forward, Style.LargeIcon, Style.LightGold).Rect;
        var text = light.Object.AddPanel(TextWidth);
        // No title stands above the words.
        text.Get<LineGroup>()!.Padding = new(Style.PanelPadding, 84, Style.PanelPadding, 72);
        light.words = text.AddBody("");
        // The panel fits itself to its words, and PointTo uses the resulting width to keep it on
        // the screen.
        text.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        light.panel = text.Rect;
    });
}
