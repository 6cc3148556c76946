/*
 * Checks what pictures look like by rendering a stage of 8 by 6 pixels and reading it back as
 * letters. Show places a picture by its lower left corner, Paint and DrawStripes make the
 * textures, and AssertSeen runs a frame, takes a PNG and turns it into rows through Letter. One
 * canvas unit is one pixel here, so places and sizes can be read straight off the expected rows.
 * Rows are listed from the bottom up, both for painting and for comparing.
 */
using System.Runtime.CompilerServices;

namespace Engine.Tests.Interface;

public sealed class PictureTests
{
    readonly Stage stage = new(8, 6);
    readonly SceneObject root = SceneObject.ForInterface("Canvas").Add<Canvas>().Object;

    // From the lower left: a frame of red with a green corner, around blue.
    readonly Sprite framed = new(Paint("GRR", "RBR", "RRR"), border: new(1));

    [Fact]
    public void A_stretched_sprite_keeps_its_border()
    {
        // The 3 by 3 sprite is drawn 6 by 4: its corners stay one pixel, and the blue middle grows
        // to 4 by 2.
        Show(1, 1, 6, 4, p => p.Sprite = framed);
        AssertSeen("........", ".GRRRRR.", ".RBBBBR.", ".RBBBBR.", ".RRRRRR.", "........");
    }

    [Fact]
    public void A_picture_keeps_its_aspect_and_shows_a_part_of_a_texture()
    {
        // The coordinates pick the right half of the texture, G below W. That part is 1 by 2, so
        // in an area of 8 by 2 it keeps a width of 1; the blue picture does not keep its aspect
        // and fills its area.
        Show(0, 0, 8, 2, p => (p.Texture, p.Coordinates, p.KeepsAspect) = (Paint("RG", "BW"), new(0.5f, 0, 0.5f, 1), true));
        Show(0, 3, 8, 2, p => p.Color = Color.FromHex("0000ff"));
        AssertSeen("G.......", "W.......", "........", "BBBBBBBB", "BBBBBBBB", "........");
    }

    [Fact]
    public void Pictures_turn_mirror_and_fade_with_what_lies_above_them()
    {
        var frame = Show(1, 1, 4, 4, p => p.Sprite = framed);
        frame.Rect.Pivot = new(0.5f);
        // With the pivot in the middle, (3, 3) leaves the 4 by 4 picture where it was, from 1 to
        // 5, and it turns and mirrors in place.
        frame.Rect.AnchoredPosition = new(3, 3);
        frame.Rect.LocalScale = new(-1, 1, 1);
        AssertSeen("........", ".RRRG...", ".RBBR...", ".RBBR...", ".RRRR...", "........");

        frame.Rect.LocalScale = Vector3.One;
        // A quarter turn to the left brings the green corner from the lower left to the lower
        // right, where the mirrored picture had it too. The half alpha turns the letters small.
        frame.Rect.LocalAngles = new(0, 0, 90);
        root.Add<Group>(g => g.Alpha = 0.5f);
        AssertSeen("........", ".rrrg...", ".rbbr...", ".rbbr...", ".rrrr...", "........");
    }

    [Fact]
    public void Clipped_pictures_end_at_the_innermost_area_and_what_follows_is_whole()
    {
        var outer = Show(0, 0, 5, 6, p => p.Color = Color.Clear);
        outer.Add<ClipArea>();
        // The inner area reaches from 3 to 8, but the outer one ends at 5, so of the red picture
        // only columns 3 and 4 in rows 1 and 2 are left. Green is cut by the outer area alone,
        // blue by none.
        var inner = Show(3, 1, 5, 2, p => p.Color = Color.Clear, outer);
        inner.Add<ClipArea>();
        Show(0, 0, 8, 6, p => p.Color = Color.FromHex("ff0000"), inner);
        Show(0, 3, 8, 1, p => p.Color = Color.FromHex("00ff00"), outer);
        Show(0, 4, 8, 1, p => p.Color = Color.FromHex("0000ff"));
        AssertSeen("........", "...RR...", "...RR...", "GGGGG...", "BBBBBBBB", "........");
    }

    [Theory]
    [InlineData(3, 1, 3)]
    [InlineData(0.1f, 0.1f, 1)] // grown out of nothing: none of its pixels may be blown up, not even for a frame
    public void Vector_art_is_sharp_in_every_size_as_soon_as_it_rests(float width, float height, int frames)
    {
        var shown = Show(1.3f, 1, width, height, p => p.Texture = DrawStripes());
        stage.RunFrame();
        shown.Rect.SizeOffset = new(6, 2);
        // AssertSeen runs one more frame, so the case with 1 is looked at in the second frame
        // after the change of size.
        for (var i = 0; i < frames; i++) stage.RunFrame();

        AssertSeen("........", ".RGRGRG.", ".RGRGRG.", "........", "........", "........");
    }

    [Fact]
    public void Vector_art_that_nobody_has_seen_for_long_comes_back_sharp()
    {
        var shown = Show(1, 1, 6, 2, p => p.Texture = DrawStripes());
        stage.RunFrame();
        shown.Active = false;
        // Time passes while the picture is hidden; AssertSeen then grants it a single frame to be
        // sharp again.
        stage.RunFrame(3600);
        shown.Active = true;

        AssertSeen("........", ".RGRGRG.", ".RGRGRG.", "........", "........", "........");
    }

    [Fact]
    public void Vector_art_that_was_shown_goes_as_soon_as_nobody_holds_it()
    {
        // A weak reference does not keep its target, so the texture is gone only if neither the
        // canvas nor the destroyed picture still holds it.
        var art = ShowAndLeave();
        GC.Collect();
        Assert.False(art.IsAlive);
    }

    // On its own, so that none of its variables holds the texture.
    [MethodImpl(MethodImplOptions.NoInlining)]
    WeakReference ShowAndLeave()
    {
        var art = DrawStripes();
        var shown = Show(1, 1, 6, 2, p => p.Texture = art);
        stage.RunFrame();
        shown.DestroyNow();
        stage.RunFrame();
        return new(art);
    }

    SceneObject Show(float x, float y, float width, float height, Action<Picture> author, SceneObject? parent = null)
    {
        // Anchors and pivot at zero make the position count from the parent's lower left corner
        // and the size offset the whole size. The author's changes come last and find the
        // rectangle in place.
        var made = new SceneObject("picture", parent ?? root);
        (made.Rect.AnchorMin, made.Rect.AnchorMax, made.Rect.Pivot) = (default, default, default);
        (made.Rect.AnchoredPosition, made.Rect.SizeOffset) = (new(x, y), new(width, height));
        made.Add(author);
        return made;
    }

    static Texture DrawStripes()
    {
        // Six stripes shown six pixels wide give one pixel each, so a blurred or shifted rendering
        // mixes red and green and changes the letters.
        var stripes = string.Concat(Enumerable.Range(0, 6).Select(i => $"<rect x='{i * 100}' width='100' height='300' fill='{(i % 2 == 0 ? "#f00" : "#0f0")}'/>"));
        return Texture.FromSvg(System.Text.Encoding.UTF8.GetBytes($"<svg xmlns='http://www.w3.org/2000/svg' width='600' height='300'>{stripes}</svg>"));
    }

    static Texture Paint(params string[] rows)
    {
        // Point filtering keeps the pixels hard when stretched; a smooth filter would blend
        // neighbours and blur the letters.
        var texture = new Texture(rows[0].Length, rows.Length) { Filter = TextureFilter.Point };
        for (var y = 0; y < rows.Length; y++)
            for (var x = 0; x < rows[y].Length; x++)
                texture.SetPixel(x, y, Color.FromHex(rows[y][x] switch { 'R' => "ff0000", 'G' => "00ff00", 'B' => "0000ff", _ => "ffffff" }));
        return texture;
    }

    // Rows from the bottom up; small letters are half as bright.
    void AssertSeen(params string[] rows)
    {
        stage.RunFrame();
        var seen = new Texture(1, 1);
        seen.Decode(stage.Host.TakePng());
        Assert.Equal(rows, Enumerable.Range(0, 6).Select(y => string.Concat(Enumerable.Range(0, 8).Select(x => Letter(seen.GetPixel(x, y))))));
    }

    static char Letter(Color c)
    {
        // Red and green together count as white whatever blue is. A channel counts from 0.3 and is
        // bright from 0.7, so red at half alpha over black, 0.5, reads as 'r'.
        var letter = c.R > 0.3f && c.G > 0.3f ? 'W' : c.R > 0.3f ? 'R' : c.G > 0.3f ? 'G' : c.B > 0.3f ? 'B' : '.';
        return MathF.Max(c.R, MathF.Max(c.G, c.B)) < 0.7f ? char.ToLowerInvariant(letter) : letter;
    }
}
