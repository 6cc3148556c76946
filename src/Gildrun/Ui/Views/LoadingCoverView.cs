/*
 * Builds the loading cover as a template: one colour over the whole area and the logo on it, with
 * the logo's path, place and size kept as constants for reuse.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>What the loading screen and its stand-in have in common.</summary>
static class LoadingCoverView
{
    public const string Logo = "Images/Interface/logo";

    public static readonly Vector2 LogoPlace = new(0, 150);
    public static readonly Vector2 LogoSize = new(1180, 298);

    public static readonly Template<KTRLoadingScreenBackgroundDummy> Any = Template.For<KTRLoadingScreenBackgroundDummy>("Loading cover", static cover =>
    {
        cover.Object.Rect.Fill();
        cover.Object.Add<Picture>(picture => picture.Color = Style.Spruce);
        // On the root, so its alpha fades background and logo together.
        cover.canvasGroup = cover.Object.Add<Group>();
        cover.Object.AddPicture(Resources.Load<Sprite>(Logo), LogoSize.X, LogoSize.Y).Rect.AnchoredPosition = LogoPlace;
    });
}
