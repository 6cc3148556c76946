/*
 * Checks the arithmetic of placement: angles, parents, scales and the rectangles of the interface.
 * World values are always worked out within the call that asks for them, so no test runs a frame.
 * The constructor makes a stage and keeps no reference to it. Comparisons after turns allow a
 * small error, the others are exact.
 */
namespace Engine.Tests.Objects;

public sealed class TransformTests
{
    public TransformTests() => _ = new Stage();

    [Theory]
    [InlineData(0, 180, 0)]
    [InlineData(0, 180, 345)]
    [InlineData(30, 40, 50)]
    [InlineData(0, 0, 270)]
    [InlineData(90, 0, 0)]
    public void Angles_read_back_as_they_were_set(float x, float y, float z)
    {
        var thing = new SceneObject("Thing").Transform;
        thing.LocalAngles = new(x, y, z);
        Assert.True(Vector3.Distance(new(x, y, z), thing.LocalAngles) < 0.001f, thing.LocalAngles.ToString());
    }

    [Fact]
    public void Turning_about_z_is_anticlockwise()
    {
        var thing = new SceneObject("Thing").Transform;
        thing.LocalAngles = new(0, 0, 90);
        Assert.True(thing.ToWorld(Vector3.UnitX).IsNear(Vector3.UnitY));
    }

    [Fact]
    public void A_new_parent_can_leave_the_placement_in_the_world_as_it_was()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalPosition = new(10, 20, 30);
        parent.Transform.LocalAngles = new(0, 0, 90);
        parent.Transform.LocalScale = new(2, 4, 1);
        var thing = new SceneObject("Thing");
        thing.Transform.LocalPosition = new(1, 2, 3);
        thing.Transform.LocalScale = new(3, 5, 7);

        // The parent is turned a quarter, so its y scale of 4 works along the thing's x. To keep
        // the world scale, the local one becomes 3/4 and 5/2, not 3/2 and 5/4.
        thing.SetParent(parent, keepWorld: true);

        Assert.True(Vector3.Distance(new(1, 2, 3), thing.Transform.Position) < 0.0001f);
        Assert.True(Vector3.Distance(new(3, 5, 7), thing.Transform.WorldScale) < 0.0001f);
        // One step along x is 3 units long and not turned: from 1 to 4.
        Assert.True(thing.Transform.ToWorld(Vector3.UnitX).IsNear(new(4, 2, 3)));
    }

    [Fact]
    public void Nothing_turns_into_no_number_below_a_scale_of_zero()
    {
        var parent = new SceneObject("Parent");
        parent.Transform.LocalScale = new(0, 1, 1);
        var thing = new SceneObject("Thing");
        thing.Transform.LocalPosition = new(1, 2, 3);

        thing.SetParent(parent, keepWorld: true);
        // Below an x scale of 0 no local x can lead to the world's 1, so the local one stays as it
        // was, and in the world x becomes 0. ToLocal gives 0 there instead of dividing.
        Assert.Equal(new(1, 2, 3), thing.Transform.LocalPosition);
        Assert.Equal(new(0, 5, 6), parent.Transform.ToLocal(new(4, 5, 6)));
        Assert.Equal(new(0, 2, 3), thing.Transform.Position);
    }

    [Fact]
    public void Children_follow_within_the_same_call()
    {
        var parent = new SceneObject("Parent");
        var child = new SceneObject("Child", parent).Transform;
        // Read once before the parent moves, so that a value kept from this reading would be found
        // out below.
        Assert.Equal(Vector3.Zero, child.Position);

        parent.Transform.LocalPosition = new(1, 0, 0);

        Assert.Equal(new(1, 0, 0), child.Position);
    }

    [Fact]
    public void Anchors_and_offsets_of_a_rectangle_follow_each_other()
    {
        var outer = SceneObject.ForInterface("Outer").Rect;
        outer.SizeOffset = new(200, 100);
        var inner = SceneObject.ForInterface("Inner", outer.Object).Rect;

        inner.Fill(left: 10, bottom: 20, right: 30, top: 40);
        // 200 less 10 and 30, and 100 less 20 and 40. The rectangle spans -90 to 70 and -30 to 10,
        // with its middle at (-10, -10).
        Assert.Equal(new(160, 40), inner.Size);
        Assert.Equal(new(-10, -10, 0), inner.Position);

        outer.SetSize(Axis.Horizontal, 300);
        // The distances to the edges stay, so the inner one takes on all of the added 100.
        Assert.Equal(new(260, 40), inner.Size);

        // The outer right edge is at 150, so the rectangle now spans 95 to 145 and hangs on that
        // edge. The corner with index 2 is the upper right one.
        inner.SetInset(Edge.Right, 5, 50);
        Assert.Equal(50, inner.Size.X);
        var corners = new Vector3[4];
        inner.GetWorldCorners(corners);
        Assert.Equal(new(145, 10, 0), corners[2]);

        inner.Pivot = Vector2.Zero;
        // The anchored position stays (-30, -10) while the point it counts from moves with the
        // pivot. Across, both anchors are at the right edge: 150 - 30 = 120 as before. Upwards the
        // anchors span the outer height, so the point drops from its middle, 0, to its lower edge,
        // -50, which gives -60.
        Assert.Equal(new(120, -60, 0), inner.Position);
    }
}
