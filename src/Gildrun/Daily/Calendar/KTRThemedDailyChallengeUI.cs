/*
 * Loads the picture of a month, cuts it to the shape of its frame and lays the month's name over
 * the disc. SetTheme swaps pictures, and UnloadCurrentTheme lets go of the one held. Crop runs
 * after a load and whenever the frame changes, because it needs both a texture and a frame with a
 * size.
 */
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>A picture for each month, with the month's name on its disc. It fills its frame, whatever shape that has.</summary>
public sealed class KTRThemedDailyChallengeUI : Component, IRectListener
{
    // Where the disc lies in the pictures, from their lower left.
    static readonly Vector2 disc = new(0.5f, 0.5375f);
    const float DiscWidth = 0.36f;

    public Picture background = null!;
    public Label header = null!;

    KTRAsset<Sprite>? picture;
    int shownMonth;

    public void SetTheme(DateTime month)
    {
        header.Text = KTRLocalization.GetMonthName(month.Month, titleCase: true);
        // Zero means no picture, so unloading makes the same month load again.
        if (shownMonth == month.Month) return;

        UnloadCurrentTheme();
        shownMonth = month.Month;
        picture = KTRResourcesAssetLoader.LoadAsset<Sprite>($"Images/Occasions/month-{shownMonth:00}");
        background.Texture = picture?.asset.OrNull()?.Texture;
        Crop();
    }

    public void UnloadCurrentTheme()
    {
        background.Texture = null;
        picture?.Unload();
        (picture, shownMonth) = (null, 0);
    }

    public void OnRectChanged() => Crop();

    void Crop()
    {
        if (!background.Texture.Exists() || Rect.Size is not { X: > 0, Y: > 0 } frame) return;

        // A frame of 1000 by 500 over a square picture of 1000 gives (1, 0.5): full width, half
        // the height.
        var size = frame / background.Texture.Size;
        size /= MathF.Max(size.X, size.Y);
        var corner = Vector2.Clamp(disc - size / 2, Vector2.Zero, Vector2.One - size);
        background.Coordinates = new(corner, size);
        var place = (disc - corner) / size;
        var reach = DiscWidth / size.X / 2;
        (header.Rect.AnchorMin, header.Rect.AnchorMax) = (new(place.X - reach, place.Y), new(place.X + reach, place.Y));
    }
}
