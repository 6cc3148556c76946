using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

public partial class KTRUIManager
{
    const float SoftCutTime = 0.2f;

    /// <summary>For what is about to vanish at once: as it is now, it lies over the window a little longer, and fades.</summary>
    public void SoftenCut() => FadeAway(RenderTexture.OfWindow(), overlayCanvas);

    /// <summary>The same for what one camera sees, behind all views.</summary>
    public void SoftenCut(Camera camera) => FadeAway(camera.TakePicture(), UIBackgroundCanvas);

    static void FadeAway(RenderTexture picture, Canvas canvas)
    {
        var still = canvas.Object.AddCover("Still", sprite: null);
        still.Texture = picture;
        still.ColorTo(Color.White.WithAlpha(0), SoftCutTime, then: () =>
        {
            still.Object.Destroy();
            picture.Destroy();
        });
    }
}
