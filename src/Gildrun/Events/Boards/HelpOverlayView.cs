/*
 * Builds the two templates of the help overlay, which differ only in orientation, content size and
 * the arrangement of the steps. Make creates an invisible screen that is one large button, with
 * the steps in a scaled block in its middle. HelpOverlayUI then sets pictures and sentences by
 * index and fades the whole in.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Ui.KTRLayout;

namespace Gildrun.Events;

/// <summary>Three pictures side by side in wide windows, one below the other in high ones.</summary>
static class HelpOverlayView
{
    /// <summary>
    /// HelpOverlayUI.Steps may not have more entries than this, or its loop runs past the arrays.
    /// </summary>
    const int Steps = 3;
    const float PictureWidth = 900, PictureHeight = 560, FrameWidth = 14, SentenceHeight = 170;

    // What the pictures need. They grow and shrink with the window.
    static readonly Vector2 wideContent = new(3208, 908), highContent = new(1980, 2600);

    static readonly TextStyle sentence = Style.SectionText with { Size = 56, Align = TextAlign.Center, Place = TextPlace.Top };

    /// <summary>
    /// Static fields are set from top to bottom, so wideContent and highContent have to stand above
    /// the templates.
    /// </summary>
    public static readonly Template<HelpOverlayElements> Landscape = Make(LayoutOrientations.Landscape, wideContent, static steps => steps.StandInRow(Style.Wide, ChildAlignment.UpperCenter));
    public static readonly Template<HelpOverlayElements> Portrait = Make(LayoutOrientations.Portrait, highContent, static steps => steps.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter));

    static Template<HelpOverlayElements> Make(LayoutOrientations orientation, Vector2 size, Action<SceneObject> arrange) => Template.For<HelpOverlayElements>("Help", help =>
    {
        (help.layoutType, help.presentationParams) = (new(orientation: orientation), Presentations.Cover);
        // Starts at 0; HelpOverlayUI fades it to 1 and ignores clicks until then.
        help.ftueCanvasGroup = help.Object.Add<Group>(static group => group.Alpha = 0);
        help.Object.Add<HitArea>();
        help.ftueScreen = help.Object.Add<Button>(static button => (button.Colors, button.CanBeSelected) = (StateColors.None, false));
        var content = SceneObject.ForInterface("Steps", help.Object);
        content.Rect.SetAnchor(AnchorPreset.MiddleCenter);
        content.Rect.SizeOffset = size;
        content.Add<KTRAspectRatioScaler>();
        arrange(content);
        // Only after arrange, which makes the LineGroup.
        content.Get<LineGroup>()!.Padding = new(Style.Wide);
        (help.pictures, help.texts) = (new Picture[Steps], new Label[Steps]);
        for (var i = 0; i < Steps; i++)
        {
            var step = SceneObject.ForInterface("Step", content);
            step.TakeSize(PictureWidth, 0);
            step.StandInColumn(Style.Gap);
            help.pictures[i] = step.AddPicture(null, PictureWidth, PictureHeight);
            // Negative insets let the frame reach 14 beyond the picture on each side.
            help.pictures[i].Object.AddCover("Frame", Frames.PictureFrame, -FrameWidth, -FrameWidth, -FrameWidth, -FrameWidth);
            help.texts[i] = step.AddText(sentence, "", Style.Ivory);
            // The pictures stay in line, however long the sentences are.
            help.texts[i].Object.GetOrAdd<LayoutElement>().MinHeight = SentenceHeight;
        }
        // A child of the screen and not of the steps, so it isn't scaled with them.
        TapToSkipView.Add(help.Object, LocKey.KTR.CONTINUE);
    });
}
