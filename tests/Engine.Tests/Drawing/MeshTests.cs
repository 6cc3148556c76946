/*
 * Checks how meshes, materials and textures reach the screen: which side of a triangle is drawn,
 * what renderers share, and how texture coordinates and colours are applied. The tests use
 * pictures of few pixels, mostly with point filtering where single texels count, and compare the
 * letters in Rows, whose first row is the lowest. Card makes the two-sided mesh for the test of
 * turned faces.
 */
namespace Engine.Tests.Drawing;

public sealed class MeshTests
{
    [Theory]
    [InlineData(0, 0, 0, "R.", "GG")]
    [InlineData(0, 0, 90, "GR", "G.")]
    [InlineData(0, 180, 0, "B.", "WW")]
    [InlineData(0, 180, 90, ".W", "BW")]
    [InlineData(180, 0, 0, "WW", ".B")]
    [InlineData(180, 180, 0, "GG", ".R")]
    public void A_card_shows_the_face_that_is_turned_to_the_viewer(float x, float y, float z, string lower, string upper)
    {
        var picture = new Picture(2, 2);
        var card = Card();
        card.Transform.LocalAngles = new(x, y, z);
        Assert.Equal([lower, upper], picture.Rows);

        // The colours of a wipe take the way of plain triangles, which must look the same.
        card.OwnMesh.Colors = [Color.White, Color.White, Color.White, Color.White, Color.White, Color.White, Color.White, new(1, 1, 1, 0.999f)];
        Assert.Equal([lower, upper], picture.Rows);
    }

    [Fact]
    public void A_frame_leaves_its_middle_free()
    {
        var picture = new Picture(4, 4);
        var frame = Picture.Show("Frame", new(1, 0, 0), 0, 0, 0);
        Vector2[] corners = [new(0, 4), new(1, 3), new(0, 0), new(1, 1), new(4, 0), new(3, 1), new(4, 4), new(3, 3)];
        frame.Mesh = new()
        {
            Vertices = [.. corners.Select(c => new Vector3(c, 0))],
            Coordinates = [.. corners.Select(c => c / 4)],
            // Both windings of every triangle: only one may be drawn.
            Triangles =
            [
                0, 1, 2, 1, 3, 2, 2, 3, 5, 2, 5, 4, 4, 5, 7, 4, 7, 6, 0, 6, 1, 7, 1, 6,
                0, 2, 1, 1, 2, 3, 5, 3, 2, 5, 2, 4, 7, 5, 6, 6, 5, 4, 0, 7, 6, 0, 1, 7,
            ],
        };
        // Half transparent, so that a pixel drawn twice would show: two layers cover 0.75 instead
        // of 0.5 and would not give the same half red.
        frame.Material!.Color = new(1, 0, 0, 0.5f);

        Assert.Equal(["rrrr", "r..r", "r..r", "rrrr"], picture.Rows);
    }

    [Fact]
    public void An_own_mesh_and_material_leave_the_shared_ones_alone()
    {
        var picture = new Picture(2, 1);
        var one = Picture.Show("One", new(1, 0, 0), 0, 0, 0);
        var other = Picture.Show("Other", new(0, 0, 0), 1, 0, 0);
        (other.Mesh, other.Material) = (one.Mesh, one.Material);

        // Material gives the shared one, so the black neighbour turns green as well.
        one.Material!.Color = new(0, 1, 0);
        Assert.Equal(["GG"], picture.Rows);

        other.OwnMaterial.Color = new(0, 0, 1);
        // Half green times the green material gives g. Were the mesh still shared, these colours
        // would turn the blue neighbour black.
        one.OwnMesh.Colors = [.. Enumerable.Repeat(new Color(0, 0.5f, 0), 4)];
        Assert.Equal(["gB"], picture.Rows);
    }

    [Fact]
    public void A_card_that_is_seen_from_its_side_shows_nothing_of_its_neighbours()
    {
        // 24 texels are squeezed into one pixel across, but upwards they lie one to one. Shrinking
        // the texture equally in both directions would mix in the blue part, which begins 8 texels
        // above the red.
        var picture = new Picture(1, 24);
        var atlas = new Texture(64, 64);
        for (var i = 0; i < 24 * 24; i++) atlas.SetPixel(i % 24, i / 24, new(1, 0, 0));
        for (var i = 0; i < 24 * 24; i++) atlas.SetPixel(i % 24, 32 + i / 24, new(0, 0, 1));
        var card = Picture.Show("Card", Color.White, 0, 0, 0, height: 24);
        card.Material!.Texture = atlas;
        card.Material.Scale = new(24 / 64f, 24 / 64f);
        Assert.All(picture.Rows[1..^1], static row => Assert.Equal("R", row));
    }

    [Fact]
    public void Texture_coordinates_can_run_beyond_the_texture()
    {
        var picture = new Picture(4, 1);
        var stripes = new Texture(2, 1) { Filter = TextureFilter.Point };
        stripes.SetPixel(0, 0, new(1, 0, 0));
        stripes.SetPixel(1, 0, new(0, 1, 0));
        var strip = Picture.Show("Strip", Color.White, 0, 0, 0, width: 4);
        strip.Material!.Texture = stripes;
        // The pixel centres fall on 0.25, 0.75, 1.25 and 1.75; beyond 1 the stripes start again.
        strip.Material.Scale = new(2, 1);
        Assert.Equal(["RGRG"], picture.Rows);

        // Now they run from 1.75 to 3.25. Repeated, that begins in the green half; clamped, all of
        // them lie past the end and take the last texel, green.
        strip.Material.Offset = new(1.5f, 0);
        Assert.Equal(["GRGR"], picture.Rows);

        stripes.Wrap = TextureWrap.Clamp;
        Assert.Equal(["GGGG"], picture.Rows);
    }

    [Fact]
    public void A_flash_brightens_the_picture_within_its_outline()
    {
        var picture = new Picture(2, 1);
        var art = new Texture(2, 1) { Filter = TextureFilter.Point };
        // The second texel stays empty and must remain so whatever colour is added.
        art.SetPixel(0, 0, new(1, 0, 0));
        var flashing = Picture.Show("Picture", Color.White, 0, 0, 0, width: 2);
        flashing.Material = new(ShaderProgram.Flash) { Texture = art };
        Assert.Equal(["R."], picture.Rows);

        // Red plus green and blue gives white.
        flashing.Material.Set("_ColorAdd", new Color(0, 1, 1));
        Assert.Equal(["W."], picture.Rows);

        flashing.Material.Set("_ColorTint", new Color(0, 0, 0));
        // The black tint takes the red away and leaves the added blue. Its alpha of 0 must not
        // make the picture transparent.
        flashing.Material.Set("_ColorAdd", new Color(0, 0, 1, 0));
        Assert.Equal(["B."], picture.Rows);
    }

    /// <summary>Two by two pixels: red, nothing and green on its front; blue, nothing and white on its back.</summary>
    static MeshRenderer Card()
    {
        var art = new Texture(4, 2) { Filter = TextureFilter.Point };
        Color red = new(1, 0, 0), green = new(0, 1, 0), blue = new(0, 0, 1);
        // The lower row comes first. The left half of the texture is the front, the right half the
        // back.
        Color[] pixels = [red, Color.Clear, blue, Color.Clear, green, green, Color.White, Color.White];
        for (var i = 0; i < pixels.Length; i++) art.SetPixel(i % 4, i / 4, pixels[i]);

        var card = Picture.Show("Card", Color.White, 1, 1, 0);
        card.Material!.Texture = art;
        // The first four corners run clockwise as seen from the front, the last four the other way
        // round, so one face is drawn from either side. The back's coordinates start at the right
        // edge, which is on the left once the card is turned.
        card.Mesh = new()
        {
            Vertices = [new(-1, -1, 0), new(-1, 1, 0), new(1, 1, 0), new(1, -1, 0), new(1, -1, 0), new(1, 1, 0), new(-1, 1, 0), new(-1, -1, 0)],
            Coordinates = [new(0, 0), new(0, 1), new(0.5f, 1), new(0.5f, 0), new(0.5f, 0), new(0.5f, 1), new(1, 1), new(1, 0)],
            Triangles = [0, 1, 2, 0, 2, 3, 4, 5, 6, 4, 6, 7],
        };
        return card;
    }

    [Fact]
    public void A_mesh_without_a_picture_has_its_materials_colour_once()
    {
        var picture = new Picture(1, 1);
        // Applied twice, 0.5 would become 0.25 and no longer read as half white.
        Picture.Show("Plain", new(0.5f, 0.5f, 0.5f), 0, 0, 0).Material = new(ShaderProgram.Picture) { Color = new(0.5f, 0.5f, 0.5f) };
        Assert.Equal(["w"], picture.Rows);
    }
}
