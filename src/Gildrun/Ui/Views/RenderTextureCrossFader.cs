using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Lets what one camera sees give way to what another sees. Both go on moving meanwhile.</summary>
public sealed class RenderTextureCrossFader : Component
{
    Picture fadeInImage = null!, fadeOutImage = null!;

    /// <summary>Begins when it is started. Afterwards, also when it is cancelled, only the first camera draws on the screen.</summary>
    public KTRTweenerBase GetCameraCrossFadeTweener(Camera argInCamera, Camera argOutCamera, TweenTiming timing)
    {
        var tweener = new KTRGenericTweener(progress => fadeInImage.Color = Color.White.WithAlpha(progress), timing);
        tweener.onTweenBegan += () =>
        {
            Show(argOutCamera, fadeOutImage, 1);
            Show(argInCamera, fadeInImage, 0);
        };
        tweener.onTweenCleanup += _ =>
        {
            Hide(argInCamera, fadeInImage);
            Hide(argOutCamera, fadeOutImage);
            if (argOutCamera.Exists()) argOutCamera.Object.Active = false;
        };
        return tweener;
    }

    protected override void OnCreated() => (fadeOutImage, fadeInImage) = (AddImage("Leaves"), AddImage("Comes"));

    Picture AddImage(string name)
    {
        var image = Object.AddCover(name, sprite: null);
        image.Enabled = false;
        return image;
    }

    static void Show(Camera camera, Picture image, float alpha)
    {
        camera.Object.Active = true;
        camera.Target = new(Screen.Width, Screen.Height);
        (image.Sprite, image.Color, image.Enabled) = (new(camera.Target), Color.White.WithAlpha(alpha), true);
    }

    static void Hide(Camera camera, Picture image)
    {
        if (image.Exists()) image.Enabled = false;
        if (!camera.Exists()) return;

        camera.Target.OrNull()?.Destroy();
        camera.Target = null;
    }
}
