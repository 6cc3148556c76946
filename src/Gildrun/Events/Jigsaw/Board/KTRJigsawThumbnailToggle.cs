/*
 * Builds a small square picture that can be chosen, and redraws it whenever its progress changes.
 * AddTo stacks the drawing, its frames and the plate, then hands the toggle what it must change
 * later. SetProgress wakes a sleeping toggle, updates the percentage and replaces the texture. The
 * toggle owns that texture, so Free destroys the old one before each redraw and the last one in
 * OnDestroyed.
 */
using System.Globalization;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>One of the week's pictures, small. It is uncovered as its pieces find their places.</summary>
public sealed class KTRJigsawThumbnailToggle : KTRToggle
{
    const float ChosenMargin = 12, GrowTime = 0.4f, TextFadeTime = 0.3f;

    Picture picture = null!;
    Label progressText = null!;
    Group plate = null!;
    /// <summary>
    /// Below zero nothing has been drawn yet: a first progress of 0 still differs from it and gets
    /// drawn, and the plate takes its state without a fade.
    /// </summary>
    float shownProgress = -1;

    public static KTRJigsawThumbnailToggle AddTo(SceneObject strip, float size) => strip.AddElement("Picture", made =>
    {
        made.TakeSize(size, size);
        var picture = made.AddCover("Drawing", null);
        picture.TakesHits = true;
        made.AddCover("Corners", Frames.PictureFrame);
        var chosen = made.AddCover("Chosen", Frames.Chosen, -ChosenMargin, -ChosenMargin, -ChosenMargin, -ChosenMargin);
        var progress = made.AddPlate(Style.CaptionText);
        made.Add<KTRJigsawThumbnailToggle>(toggle =>
        {
            (toggle.picture, toggle.progressText, toggle.plate) = (picture, progress, progress.Object.Parent!.Add<Group>());
            (toggle.Colors, toggle.CanBeSelected, toggle.Mark) = (StateColors.None, false, chosen);
        });
    }).Get<KTRJigsawThumbnailToggle>()!;

    /// <summary>Shows a picture that the player has reached. A new one grows into the strip.</summary>
    public void SetProgress(KTRJigsawPuzzleAssets assets, float progress)
    {
        if (!Object.Active)
        {
            Object.Active = true;
            Transform.LocalScale = new(0, 0, 1);
            Transform.ScaleTo(1, GrowTime, Easing.BackOut);
        }
        if (progress == shownProgress) return;

        // 4 of 9 pieces, 0.444, read "44%". At 1 the former text stays, as the plate is fading
        // out.
        if (progress < 1) progressText.Text = MathF.Round(progress * 100).ToString(CultureInfo.InvariantCulture) + "%";
        plate.FadeTo(progress < 1 ? 1 : 0, shownProgress < 0 ? 0 : TextFadeTime);
        shownProgress = progress;
        Free();
        picture.Texture = assets.DrawThumbnail(progress);
    }

    protected override void OnDestroyed() => Free();

    void Free() => picture.Texture.OrNull()?.DestroyNow();
}
