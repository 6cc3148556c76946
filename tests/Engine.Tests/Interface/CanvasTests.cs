/*
 * Checks how a canvas maps its own units to the world, to pixels and to pictures, and that moving
 * its contents allocates nothing. The tests build their scene through Screenful, whose view is 100
 * by 100 units at two pixels a unit unless a test changes the scaler. Expected numbers are
 * therefore positions in units times Screenful.Scale wherever pixels are meant.
 */
namespace Engine.Tests.Interface;

public sealed class CanvasTests
{
    [Fact]
    public void A_canvas_fills_the_view_of_its_camera_and_its_corners_are_points_of_the_world()
    {
        var screen = new Screenful();
        screen.Camera.Transform.Position = new(7, 0, -3);
        screen.Root.Get<CanvasScaler>()!.ReferenceSize = new(50, 999);
        screen.Root.Get<CanvasScaler>()!.ForceUpdate();

        Span<Vector3> corners = stackalloc Vector3[4];
        screen.Root.Rect.GetWorldCorners(corners);
        // The view is 10 world units wide and high around the camera at (7, 0), hence 2 to 12 and
        // -5 to 5; the canvas lies 100 in front of it, at -3 + 100 = 97. The 200 pixels across 50
        // units give the scale of 4 below.
        Assert.True(corners[0].IsNear(new(2, -5, 97)) && corners[2].IsNear(new(12, 5, 97)), $"{corners[0]} {corners[2]}");
        Assert.Equal(new(50, 50), screen.Root.Rect.Size);
        Assert.Equal(4, screen.Canvas.Scale);
    }

    [Fact]
    public void Moving_frames_leave_no_garbage()
    {
        var screen = new Screenful();
        var list = screen.Make("list", 0, 0, 90, 90);
        var group = list.Add<VerticalGroup>();
        var fade = list.Add<Group>();
        var label = new SceneObject("label", list).Add<Label>();
        new SceneObject("button", list).Add<Picture>().Object.Add<Button>();

        // Each frame changes layout, fade, position, text and pointer, so a cost in one of them
        // shows up. The text is formatted on the stack, since a string made here would itself
        // count as garbage; 10000 + frame keeps it at five characters.
        Assert.Equal(0, Garbage.Of(frame =>
        {
            group.Spacing = frame % 10;
            fade.Alpha = 0.5f + frame % 10 * 0.01f;
            list.Rect.AnchoredPosition = new(frame % 10, 0);
            Span<char> text = stackalloc char[5];
            (10000 + frame).TryFormat(text, out _);
            label.SetText(text);
            screen.Move(50, frame % 90);
        }));
    }

    [Fact]
    public void A_picture_shows_one_element_alone_and_keeps_its_soft_colours()
    {
        var screen = new Screenful();
        var box = screen.Make("box", 10, 20, 20, 20);
        new SceneObject("face", box).Add<Picture>(face => (face.Rect.AnchorMin, face.Rect.AnchorMax, face.Rect.SizeOffset, face.Color) =
            (default, new(0.5f, 1), default, Color.White.WithAlpha(0.5f)));
        screen.Make("on top", 0, 0, 100, 100).Add<Picture>();

        var seen = new Texture(1, 1);
        // The area is in pixels: the box at (10, 20), 20 by 20, becomes (20, 40), 40 by 40. The
        // face covers its left half, so x = 10 is in it and x = 30 is empty, although "on top"
        // covers both on the screen.
        seen.CopyFrom(screen.Canvas.TakePicture(box, new(20, 40, 40, 40)));
        Assert.Equal(new(40, 40), seen.Size);
        var soft = seen.GetPixel(10, 20);
        // Red stays 1 at an alpha of 0.5, so the colours are not multiplied by their alpha.
        Assert.Equal((1, 0.5f), (soft.R, soft.A), (a, b) => a.Item1 == b.Item1 && MathF.Abs(a.Item2 - b.Item2) < 0.01f);
        Assert.Equal(0, seen.GetPixel(30, 20).A);
    }

    [Fact]
    public void An_overlay_measures_the_world_in_pixels()
    {
        var screen = new Screenful(overlay: true);
        Span<Vector3> corners = stackalloc Vector3[4];
        screen.Make("box", 10, 20, 30, 40).Rect.GetWorldCorners(corners);
        // Corners run from the lower left by way of the upper left: 10 * 2 = 20 and 20 * 2 = 40,
        // then (10 + 30) * 2 = 80 and (20 + 40) * 2 = 120.
        Assert.Equal([new(20, 40, 0), new(20, 120, 0), new(80, 120, 0), new(80, 40, 0)], corners.ToArray());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_link_is_found_where_it_is_seen(bool overlay)
    {
        var screen = new Screenful(overlay);
        var label = screen.Make("label", 10, 20, 80, 20).Add<Label>(l => (l.Text, l.Style) = ("<link=\"TOS\">Terms</link>", new() { Size = 20 }));
        // LinkAt takes pixels. The label reaches from 20 to 40 in height, so 30 is on the link and
        // 50 is above it.
        Assert.Equal("TOS", label.LinkAt(new Vector2(50, 30) * Screenful.Scale));
        Assert.Null(label.LinkAt(new Vector2(50, 50) * Screenful.Scale));
    }
}
