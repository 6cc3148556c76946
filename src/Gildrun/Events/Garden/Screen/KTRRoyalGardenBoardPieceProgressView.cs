/*
 * Shows one kind of flower in the header: its picture, a count such as 2/3 and, once all are
 * found, a tick. AddTo builds the element and hands its parts to the component, SyncState sets
 * what they show, and PlayFullyRevealedTween only animates a tick that is already switched on.
 * Completion is not stored apart: areAllFound reads it back from the tick.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Events.KTRRoyalGardenScreenAnimationParameters;

namespace Gildrun.Events;

/// <summary>How many flowers of a kind are found.</summary>
public sealed class KTRRoyalGardenBoardPieceProgressView : Component
{
    const float CheckSize = 76, CountHeight = 44;

    static readonly TextStyle countText = Style.CaptionText with { Size = 40, Align = TextAlign.Center, Place = TextPlace.Bottom, Wraps = false };

    Picture shape = null!, check = null!;
    Label progressLabel = null!;

    public KTRTMPButton progressViewButton { get; private set; } = null!;
    public bool areAllFound => check.Object.Active;

    public static KTRRoyalGardenBoardPieceProgressView AddTo(SceneObject parent, Vector2 leastSize) => parent.AddElement("Flower", made =>
    {
        made.TakeSize(leastSize.X, leastSize.Y);
        made.Add<HitArea>();
        made.Add<KTRRoyalGardenBoardPieceProgressView>(view =>
        {
            // The picture ends 44 above the bottom edge, which leaves that strip to the count.
            view.shape = made.AddCover("Shape", null, bottom: CountHeight);
            view.shape.KeepsAspect = true;
            var count = SceneObject.ForInterface("Count", made);
            count.Rect.Fill();
            view.progressLabel = count.Add<Label>(label => (label.Style, label.Color, label.TakesHits) = (countText, Style.Ivory, false));
            view.check = made.AddPicture(Occasions.CheckMark, CheckSize, CheckSize);
            // Sits at the bottom, where the count goes blank once the tick appears.
            view.check.Object.Pin(new(0.5f, 0), new(0, CheckSize / 2));
            view.progressViewButton = made.Add<KTRTMPButton>(button => (button.Target, button.Colors, button.CanBeSelected) = (view.shape, StateColors.Default, false));
        });
    }).Get<KTRRoyalGardenBoardPieceProgressView>()!;

    /// <summary>
    /// With 2 of 3 found it writes "2/3" without a tick; with 3 of 3 the text is empty and the tick
    /// shows. Found must not exceed all, or neither would be seen.
    /// </summary>
    public void SyncState(Sprite picture, int found, int all)
    {
        shape.Sprite = picture;
        progressLabel.Text = found < all ? $"{found}/{all}" : "";
        // Its tick appears by itself with the last one.
        check.Object.Active = found == all;
    }

    /// <summary>
    /// Call it after SyncState has activated the tick. Scale and colour are first set to their
    /// starting values, so the animation can be played again.
    /// </summary>
    public void PlayFullyRevealedTween()
    {
        check.Transform.LocalScale = new(new Vector2(progressViewCheckmarkScaleInAmount), 1);
        check.Transform.ScaleTo(1, progressViewCheckmarkScaleInDuration, progressViewCheckmarkScaleInTweenEasing);
        check.Color = Style.Unseen;
        check.FadeTo(1, progressViewCheckmarkFadeInDuration);
    }
}
