/*
 * Lays up to three thumbnails over each other, tilted and framed, with a badge for new ones on
 * top. AddTo builds the empty widget with its badge hidden, Show then fills it, and SetNewlyEarned
 * switches the badge. Show only adds, so a second call would put more pictures over the first.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Finished pictures in their frames. Several of them overlap, the first one in front.</summary>
public sealed class KTREventHubPuzzleWidget : Component
{
    const float FrameWidth = 18;

    // By how many there are: place from the middle and size, as parts of the widget, and the angle.
    static readonly (float X, float Y, float Size, float Angle)[][] arrangements =
    [
        [],
        [(0, 0, 0.84f, -3)],
        [(-0.12f, -0.1f, 0.66f, -5), (0.15f, 0.13f, 0.62f, 6)],
        [(0, -0.15f, 0.6f, -2), (-0.19f, 0.15f, 0.54f, -9), (0.19f, 0.16f, 0.54f, 8)],
    ];

    float size;
    Group group = null!;
    SceneObject newlyEarnedIndicator = null!;

    public static KTREventHubPuzzleWidget AddTo(SceneObject parent, float size) => parent.AddElement("Pictures", made =>
    {
        made.TakeSize(size, size);
        made.Add<KTREventHubPuzzleWidget>(widget =>
        {
            (widget.size, widget.group) = (size, made.Add<Group>());
            widget.newlyEarnedIndicator = made.AddPlate(Style.CaptionText, LocKey.KTR.PUZZLE_EVENTS_NEW).Object.Parent!;
            widget.SetNewlyEarned(false);
        });
    }).Get<KTREventHubPuzzleWidget>()!;

    /// <summary>Hangs them up, once.</summary>
    public Group Show(IReadOnlyList<KTRJigsawPuzzleAssets> pictures)
    {
        // No pictures give an empty arrangement; with four or more the last one is used, and only
        // the first three are shown.
        var arrangement = arrangements[Math.Min(pictures.Count, arrangements.Length - 1)];
        // Backwards, because what is added later lies in front, and the first picture belongs
        // there.
        for (var i = arrangement.Length - 1; i >= 0; i--)
        {
            var (x, y, part, angle) = arrangement[i];
            var picture = Object.AddPicture(pictures[i].puzzleThumbnail, part * size, part * size);
            // Offsets scale with the widget: at size 200 the first of two pictures is 132 wide and
            // sits at (-24, -20) from the middle.
            picture.Object.Pin(new(0.5f), new Vector2(x, y) * size);
            picture.Transform.LocalAngles = new(0, 0, angle);
            picture.Object.AddCover("Frame", Frames.TiltedPictureFrame, -FrameWidth, -FrameWidth, -FrameWidth, -FrameWidth);
        }
        // The badge was made before the pictures and would otherwise lie under them.
        newlyEarnedIndicator.MoveLast();
        return group;
    }

    public void SetNewlyEarned(bool isNew) => newlyEarnedIndicator.Active = isNew;
}
