/*
 * Builds the template of the help: a dark cover with a hole, a frame and a panel of words, which
 * PointTo later puts in place.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Expedition;

/// <summary>Words below a light window in the dark.</summary>
static class ExpeditionStreakMeterFTUEView
{
    const float TextWidth = 1100;

    public static readonly Template<ExpeditionStreakMeterFTUEElements> Any = Template.For<ExpeditionStreakMeterFTUEElements>("Streak meter help", static help =>
    {
        help.presentationParams = Presentations.Cover;
        var dark = SceneObject.ForInterface("Dark", help.Object);
        dark.Rect.Fill();
        help.dimmer = dark.Add<HoleCover>(static cover => cover.Color = Style.Dim);
        // Both its anchors sit in the middle, so that PointTo can give it the same centre and size
        // as the hole.
        help.frame = help.Object.AddCover("Frame", Frames.Chosen).Rect;
        (help.frame.AnchorMin, help.frame.AnchorMax) = (new(0.5f), new(0.5f));
        var text = help.Object.AddPanel(TextWidth);
        text.AddBody(LocKey.Game.EXPEDITION_STREAK_METER_HELP);
        text.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        // Held by its top edge, so that longer text grows downwards, away from the hole.
        text.Rect.Pivot = new(0.5f, 1);
        help.descriptionText = text.Rect;
    });
}
