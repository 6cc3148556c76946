/*
 * Builds the strip of five buttons from which a KTRReplayController makes its layout. The template
 * fills the elements it is given: a strip at the middle of the lower edge, then one toggle for
 * each icon, which AddButton makes and which go into elements.buttons.
 */
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Game;

static class ReplayView
{
    const float ButtonWidth = 190, ButtonHeight = 130, IconSize = 72;
    const float Inset = 10, Lip = 5, FromBelow = 48;

    public static readonly Template<KTRReplayElements> Any = Template.For<KTRReplayElements>("Replay", static elements =>
    {
        elements.constrainToSafeArea = true;
        var strip = SceneObject.ForInterface("Strip", elements.Object);
        strip.Rect.AnchorMin = strip.Rect.AnchorMax = strip.Rect.Pivot = new(0.5f, 0);
        strip.Rect.AnchoredPosition = new(0, FromBelow);
        strip.Add<Picture>(track => track.Sprite = Frames.SelectorTrack);
        strip.StandInRow(0).Padding = new(Inset, Inset, Inset, Inset + 2);
        strip.Add<ContentFitter>(static fitter => (fitter.Width, fitter.Height) = (Fit.Preferred, Fit.Preferred));
        // The icons stand in the order of ButtonType, since buttons are found by its number:
        // Speed1 at 2 is Play, Speed3 at 4 is TripleSpeed. A new button needs the same place in
        // both.
        elements.buttons = [.. new[] { Icons.Stop, Icons.Pause, Icons.Speed1, Icons.Speed2, Icons.Speed3 }.Select(icon => AddButton(strip, icon))];
    });

    static KTRToggle AddButton(SceneObject strip, Sprite icon) => strip.AddElement(icon.Name, made =>
    {
        made.TakeSize(ButtonWidth, ButtonHeight);
        made.Add<HitArea>();
        var hover = made.AddCover("Hover", Frames.SelectorThumbDisabled);
        var thumb = made.AddCover("Thumb", Frames.SelectorThumb);
        var sign = SceneObject.ForInterface("Icon", made);
        (sign.Rect.SizeOffset, sign.Rect.AnchoredPosition) = (new(IconSize), new(0, Lip / 2));
        // The icon takes no hits, so it can't catch a click meant for the button.
        var picture = sign.Add<Picture>(picture => (picture.Sprite, picture.TakesHits) = (icon, false));
        made.Add<KTRToggle>(toggle =>
        {
            (toggle.Mark, toggle.CanBeSelected, toggle.Target) = (thumb, false, hover);
            toggle.Colors = Controls.OnlyUnderPointer;
            toggle.Clicked.Add(ControlSounds.PlaySwitch);
            toggle.colorTargets = [new() { graphic = picture, activeOnColor = Style.Ivory, activeOffColor = Style.Spruce }];
        });
    }).Get<KTRToggle>()!;
}
