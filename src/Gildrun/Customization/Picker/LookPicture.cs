using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A picture of a look. It is drawn beside the game, so that a window full of them opens at once.</summary>
public sealed class LookPicture : Component
{
    Picture shown = null!;
    Texture? texture;
    KTRResourceDefinition? look;
    string assetName = "";
    Vector2 drawnSize;

    /// <summary>Laid over the picture.</summary>
    public Color Tint
    {
        get;
        set
        {
            field = value;
            if (shown.Texture.Exists()) shown.Color = value;
        }
    } = Color.White;

    public void Show(KTRResourceDefinition newLook, string newAssetName)
    {
        (look, assetName, drawnSize) = (newLook, newAssetName, default);
        Draw();
    }

    /// <summary>Draws it again if it has another size on the screen now.</summary>
    public void Draw()
    {
        var size = Vector2.Round(Rect.Size * KTRUIManager.instance.GetCanvasScaleFactor());
        if (look is null || size == drawnSize) return;

        drawnSize = size;
        if (look is KTRBackgroundDefinition background)
        {
            shown.Coordinates = background.GetUVRectForBackground(size.X, size.Y);
            size = background.GetPictureSize(size.X, size.Y);
        }
        var (drawn, name, wanted) = (look, assetName, drawnSize);
        Task.Run(() =>
        {
            var picture = drawn.DrawAsset(name, (int)size.X, (int)size.Y);
            MainThread.Post(() => Take(picture, drawn, wanted));
        });
    }

    /// <summary>Shows a picture that somebody else has made and will free.</summary>
    public void Replace(Texture newTexture, bool alsoResetUvs)
    {
        // Neither what is being drawn now nor another window brings the look's own back.
        look = null;
        (shown.Texture, shown.Color) = (newTexture, Tint);
        if (alsoResetUvs) shown.Coordinates = new(0, 0, 1, 1);
    }

    protected override void OnCreated()
    {
        shown = Get<Picture>()!;
        shown.Color = Style.Parchment;
    }

    protected override void OnDestroyed() => texture.OrNull()?.Destroy();

    void Take(Texture? picture, KTRResourceDefinition drawn, Vector2 size)
    {
        // The window may have gone meanwhile, or have got another size.
        if (!this.Exists() || drawn != look || size != drawnSize)
        {
            picture?.DestroyNow();
            return;
        }
        if (picture is null)
        {
            shown.Color = Tint;
            KTRLogger.LogErrorFormat("KTRCustomizeItem - Unable to load the image {0} from AssetBundlePath {1}", assetName, drawn.assetBundleName);
            return;
        }
        texture.OrNull()?.Destroy();
        (shown.Texture, shown.Color) = (texture = picture, Tint);
    }
}
