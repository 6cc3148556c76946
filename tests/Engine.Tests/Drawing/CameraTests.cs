/*
 * Checks what a camera draws, in which order, and how it converts between screen and world. The
 * drawing tests put cards into the scene with Picture.Show and compare Rows, which starts at the
 * bottom and has a letter for the colour of a pixel, small for half strength, and a dot for
 * nothing. Rows follows changes made between two readings. The perspective tests share a set-up in
 * which one unit at z 0 is one pixel.
 */
namespace Engine.Tests.Drawing;

public sealed class CameraTests
{
    [Fact]
    public void Smaller_z_lies_in_front_and_order_numbers_go_before_that()
    {
        var picture = new Picture(3, 1);
        Picture.Show("Near", new(1, 0, 0), 0, 0, 0.99f, width: 2);
        Picture.Show("Far", new(0, 1, 0), 0, 0, 1, width: 3);
        Assert.Equal(["RRG"], picture.Rows);

        // Both lie at z 0, in front of the green card, so the tree decides between them and the
        // later one wins.
        Picture.Show("First in the tree", new(0, 0, 1), 2, 0, 0);
        Picture.Show("Last in the tree", new(1, 1, 1), 2, 0, 0);
        Assert.Equal(["RRW"], picture.Rows);

        // At z 50 it is the farthest of all, so nothing but its order number can bring it to the
        // front.
        Picture.Show("Above all", new(0, 0, 1), 0, 0, 50).Order = 1;
        Assert.Equal(["BRW"], picture.Rows);
    }

    [Fact]
    public void A_shadow_at_the_depth_of_its_card_lies_below_it_and_above_the_card_behind()
    {
        var picture = new Picture(3, 1);
        var card = Picture.Show("Card", new(1, 0, 0), 0, 0, 1);
        // As a child at depth 0 it shares the card's z of 1. The bias makes that 1.005, between
        // the card and the one behind at 1.01.
        Picture.Show("Shadow", new(0, 0, 1), 0, 0, 0, width: 2, parent: card.Object).DepthBias = 0.005f;
        Picture.Show("Card behind", new(0, 1, 0), 0, 0, 1.01f, width: 3);

        Assert.Equal(["RBG"], picture.Rows);
    }

    [Fact]
    public void Cameras_see_their_layers_within_their_range()
    {
        var picture = new Picture(4, 1);
        picture.Camera.Near = 10;
        picture.Camera.Far = 200;
        picture.Camera.Layers = Layers.Mask("Default");
        Picture.Show("Seen", new(1, 0, 0), 0, 0, 0);
        Picture.Show("Other layer", new(0, 1, 0), 1, 0, 0).Object.Layer = Layers.Add("Drawing test");
        // Distances count from the camera, not from z 0. With one standing at -100, this card is 5
        // away, nearer than 10, and the next one 201, farther than 200.
        Picture.Show("Too near", new(0, 1, 0), 2, 0, -95);
        Picture.Show("Too far", new(0, 1, 0), 3, 0, 101);

        Assert.Equal(["R..."], picture.Rows);
    }

    [Fact]
    public void Moving_frames_leave_no_garbage()
    {
        var picture = new Picture(100, 100);
        var card = Picture.Show("Card", Color.White, 50, 50, 0, 20, 30);
        var shadow = Picture.Show("Shadow", Color.Black, 50, 50, 0, 20, 30, card.Object);
        var sparks = new SceneObject("Sparks").Add<Particles>(p => p.Rate = 50);
        sparks.Object.Add<ParticleRenderer>();
        sparks.Play();
        sparks.Advance(2);

        Assert.Equal(0, Garbage.Of(frame =>
        {
            card.Transform.LocalPosition = new(frame % 200, 50, 0);
            card.Transform.LocalAngles = new(0, frame, frame / 50 * 45);
            // The bias changes from frame to frame, so the order of card and shadow can't simply
            // be kept.
            shadow.DepthBias = frame % 2;
            card.OwnMesh.Colors = card.OwnMesh.Colors;
            card.OwnMesh.Coordinates = card.OwnMesh.Coordinates;
            sparks.Advance(0.01f);
            picture.Camera.RenderNow();
        }));
    }

    [Fact]
    public void Points_of_screen_and_world_are_converted_both_ways_also_while_the_camera_is_off()
    {
        var picture = new Picture(200, 100);
        picture.Camera.Object.Active = false;
        // 200 units on 100 pixels make 2 units a pixel. The lower left corner is 100 pixels left
        // of and 50 below the middle, so it lies at 5 - 200 and 5 - 100.
        picture.Camera.HalfHeight = 100;
        picture.Camera.Transform.Position = new(5, 5, -10);

        Assert.Equal(new(-195, -95, -10), picture.Camera.ScreenToWorld(new Vector2(0, 0)));
        Assert.Equal(new(5, 5, 2), picture.Camera.ScreenToWorld(new Vector3(100, 50, 12)));
        Assert.Equal(new(100, 50, 12), picture.Camera.WorldToScreen(new(5, 5, 2)));

        // The shift counts in halves of the picture: 0.5 of 100 pixels to the left and 0.5 of 50
        // upwards lead from (100, 50) to (50, 75).
        picture.Camera.LensShift = new(0.5f, -0.5f);
        Assert.Equal(new(50, 75, 12), picture.Camera.WorldToScreen(new(5, 5, 2)));
        Assert.Equal(new(5, 5, 2), picture.Camera.ScreenToWorld(new Vector3(50, 75, 12)));
    }

    [Fact]
    public void A_ray_finds_every_box_under_a_pixel_as_it_lies_now()
    {
        var picture = new Picture(100, 100);
        var boxes = Enumerable.Range(0, 3).Select(i => new SceneObject($"Box {i}").Add<HitBox>(b => b.Size = new(20, 10, 1))).ToArray();
        foreach (var box in boxes) box.Transform.Position = new(50, 50, 5);
        // Three boxes lie under the pixel, but the array has room for two, and the count stops
        // there.
        var found = new HitBox[2];

        Assert.Equal(2, HitBox.FindAt(new(59, 50), picture.Camera, found));

        // Upright, this box reaches from 45 to 55 and misses 59. The next one has no width left to
        // hit.
        boxes[0].Transform.LocalAngles = new(0, 0, 90);
        boxes[1].Transform.LocalScale = new(0, 1, 1);
        Assert.Equal(1, HitBox.FindAt(new(59, 50), picture.Camera, found));
        Assert.Same(boxes[2], found[0]);

        // A box without thickness can still be hit, as its face keeps its size.
        boxes[2].Transform.LocalScale = new(1, 1, 0);
        boxes[0].Object.Active = false;
        Assert.Equal(1, HitBox.FindAt(new(59, 50), picture.Camera, found));
        Assert.Equal(0, HitBox.FindAt(new(61, 50), picture.Camera, found));
    }

    [Fact]
    public void With_an_angle_of_view_things_shrink_with_distance_and_cover_what_leans_away_behind_them()
    {
        // At 90 degrees half the view is as wide as the distance. At z 0, 16 away, 4 units are 4
        // pixels; at z 16, 32 away, they are 2.
        var picture = new Picture(32, 32);
        (picture.Camera.AngleOfView, picture.Camera.Transform.Position) = (90, new(0, 0, -16));
        Show(new(1, 0, 0), new(-8, -12, 0), 4, 4);
        Show(new(0, 1, 0), new(-8, -12, 16), 4, 4);
        // Its middle is nearer than the small one, its far end is not.
        var leaning = Show(new(1, 1, 1), new(-4, -2, -8), 22, 22);
        leaning.Transform.LocalAngles = new(0, -45, 0);
        var small = Show(new(0, 0, 1), new(8, -1, 4), 3, 3);

        var rows = picture.Rows;
        Assert.Equal(("RRRR", "GG"), (rows[5].Trim('.'), rows[10].Trim('.')));
        // Here the leaning card has reached a z of about 6.6, behind the small one at 4, though
        // its middle is at about -0.2. Sorting whole cards by their middles would hide the blue.
        Assert.Equal('B', rows[16][23]);
        var there = small.Transform.Position;
        Assert.True(Vector3.Distance(there, picture.Camera.ScreenToWorld(picture.Camera.WorldToScreen(there))) < 0.001f);
    }

    [Fact]
    public void A_card_covers_another_one_though_it_begins_behind_it_and_each_lies_on_both_sides_of_the_other()
    {
        var picture = new Picture(32, 32);
        (picture.Camera.AngleOfView, picture.Camera.Transform.Position) = (90, new(0, 0, -16));
        // The left end starts at z 8, behind the blue card at 4, and the right end comes forward
        // to about -7.6. In the row tested, red has passed in front before it meets the blue.
        Show(new(1, 0, 0), new(-8, -2, 8), 22, 4).Transform.LocalAngles = new(40, 45, 0);
        Show(new(0, 0, 1), new(-2, -12, 4), 4, 24);
        Assert.Equal("RRRRRRRRRRRRRRRRRRR", picture.Rows[15].Trim('.'));
    }

    [Fact]
    public void A_card_in_space_that_is_smaller_than_its_picture_shows_all_of_its_texels()
    {
        var picture = new Picture(32, 32);
        (picture.Camera.AngleOfView, picture.Camera.Transform.Position) = (90, new(0, 0, -16));
        var stripes = new Texture(64, 64);
        // Columns repeat as white, black, black, white. The card shows 64 texels on 16 pixels, so
        // four fall on each, and their mean is half white. Reading just the nearest texels would
        // give plain black or white.
        for (var i = 0; i < 64 * 64; i++) stripes.SetPixel(i % 64, i / 64, (i + 1) / 2 % 2 == 0 ? Color.White : Color.Black);
        stripes.Upload();
        Picture.Show("Card", Color.White, -8, -8, 0, 16, 16).Material = new(ShaderProgram.CutOut) { Texture = stripes };

        // The card covers pixels 8 to 23; its two edge pixels are left out.
        Assert.Equal("wwwwwwwwwwwwww", picture.Rows[16][9..23]);
    }

    static MeshRenderer Show(Color color, Vector3 place, float width, float height)
    {
        var shown = Picture.Show("Card", color, place.X, place.Y, place.Z, width, height);
        shown.Material = new(ShaderProgram.Picture) { Texture = Texture.White, Color = color };
        return shown;
    }
}
