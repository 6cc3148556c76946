/*
 * Builds a filled cover with a spinner and a line of text on the given screen, and returns it,
 * since nothing here takes it away again.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ads;

/// <summary>Covers the game while an advert is on its way.</summary>
static class AdLoadingView
{
    public static SceneObject Add(SceneObject screen) => screen.AddElement("Advert is loading", static cover =>
    {
        cover.Rect.Fill();
        cover.Add<Picture>(ground => ground.Color = Style.Spruce);
        cover.StandInColumn(Style.Wide, ChildAlignment.MiddleCenter);
        cover.AddSpinner();
        cover.AddBody(LocKey.KTR.AD_LOADING_SCREEN_TEXT, Style.PaleInk);
    });
}
