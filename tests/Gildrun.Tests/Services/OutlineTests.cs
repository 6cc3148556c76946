/*
 * Checks when KTROutlineEffect makes a new outline texture, and that an outline of width 0 has
 * none. The constructor builds a canvas with one object on it; AddOutline gives that object a
 * picture and the effect, and returns the picture of its first child, where the outline is drawn.
 */
using Gildrun.Services;

namespace Gildrun.Tests.Services;

public sealed class OutlineTests
{
    readonly Loop loop = new(new OffscreenHost());
    readonly SceneObject thing;

    public OutlineTests()
    {
        var canvas = SceneObject.ForInterface("Canvas");
        canvas.Add<Canvas>();
        thing = new("Thing", canvas);
    }

    [Theory]
    [InlineData(110, 17)]
    [InlineData(160, 1)]
    public void An_outline_follows_a_large_change_of_size_at_once_and_a_small_one_later(float width, int frames)
    {
        var picture = AddOutline(solid: 10);
        for (var i = 0; i < 2; i++) loop.RunFrame();
        // The count stops when the texture is replaced, or at 100 frames if it stays. Width 160
        // needs 1 frame and width 110 needs 17, and the old texture must be destroyed by then.
        var (first, before) = (picture.Texture, 0);
        Assert.True(first.Exists());

        thing.Rect.SizeOffset = new(width, width);
        for (; picture.Texture == first && before < 100; before++) loop.RunFrame();
        Assert.Equal((frames, true), (before, first.IsDestroyed));
    }

    [Fact]
    public void An_outline_without_width_is_none()
    {
        var picture = AddOutline(solid: 0);
        for (var i = 0; i < 2; i++) loop.RunFrame();
        Assert.Equal((null, false), (picture.Texture, picture.Enabled));
    }

    Picture AddOutline(float solid)
    {
        thing.Add<Picture>(static picture => picture.Texture = new(50, 50));
        thing.Add<KTROutlineEffect>(outline => (outline.solidOutlineSize, outline.blurryOutlineExtraSize) = (solid, 0));
        return thing.Children[0].Get<Picture>()!;
    }
}
