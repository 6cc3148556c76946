namespace Gildrun.Services;

/// <summary>Shows one of several pictures.</summary>
public sealed class KTRHotSwapImage : KTRHotSwapper<Sprite>
{
    /// <summary>That of the same object, unless another is named.</summary>
    public Picture? targetImage { get => field.OrNull() ?? Get<Picture>(); set; }

    /// <summary>Shows a picture that is in no bank.</summary>
    public void SetTargetImage(Sprite? sprite)
    {
        if (sprite.Exists()) Show(targetImage!, sprite);
    }

    protected override bool TryShow(Sprite? sprite)
    {
        if (!targetImage.Exists()) return false;

        Show(targetImage, sprite);
        return true;
    }

    static void Show(Picture target, Sprite? sprite)
    {
        target.Sprite = sprite;
        target.Enabled = sprite.Exists();
    }
}
