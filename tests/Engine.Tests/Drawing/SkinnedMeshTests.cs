/*
 * Draws a limb of two bones and reads single pixels to see where skinning puts its corners. Join
 * makes one mesh of three colored squares from Piece: red follows the upper bone, green the lower
 * one, and blue hangs half on each. The test looks at the limb straight, bends it, and at last
 * checks that moving it leaves no garbage.
 */
namespace Engine.Tests.Drawing;

public sealed class SkinnedMeshTests
{
    [Fact]
    public void A_limb_bends_at_its_joint_and_what_hangs_on_both_bones_goes_half_of_the_way()
    {
        // At 90 degrees and a distance of 16, the camera sees 16 units up and down from the
        // middle. So a unit at depth 0 is still one pixel, but the world's origin is now in the
        // middle of the picture, hence the + 16 in At.
        var picture = new Picture(32, 32);
        (picture.Camera.AngleOfView, picture.Camera.Transform.Position) = (90, new(0, 0, -16));
        var upper = new SceneObject("Upper");
        var lower = new SceneObject("Lower", upper);
        lower.Transform.LocalPosition = new(0, -8, 0);
        upper.Add<SkinnedMeshRenderer>(limb =>
        {
            limb.Bones = [upper.Transform, lower.Transform];
            limb.Material = new(ShaderProgram.CutOut) { Texture = Texture.White };
            limb.Mesh = Join(
                [Piece(new(0, -4, 0), 8, new(1, 0, 0), new(0)), Piece(new(0, -12, 0), 8, new(0, 1, 0), new(1)), Piece(new(0, -12, -1), 4, new(0, 0, 1), new(0, 1, 0.5f))]);
        });
        Assert.Equal(("R", "G", "B"), (At(2, -3), At(2, -14), At(0, -12)));

        lower.Transform.LocalAngles = new(0, 0, 90);
        // The lower half points to the right now. Its middle was 4 below the joint, and would be as far beside it.
        Assert.Equal(("R", "G", ".", "B"), (At(-3, -2), At(7, -6), At(-2, -14), At(2, -10)));

        // The angle differs from frame to frame, so the pose is new whenever it is drawn.
        Assert.Equal(0, Garbage.Of(frame =>
        {
            lower.Transform.LocalAngles = new(0, frame, 90);
            picture.Camera.RenderNow();
        }));

        string At(int x, int y) => picture.Rows[y + 16][x + 16].ToString();
    }

    static (Vector3[] Corners, Color Color, BoneWeight Weight) Piece(Vector3 middle, float size, Color color, BoneWeight weight) =>
        ([.. Picture.Quad(size, size).Vertices.Select(corner => corner + middle - new Vector3(size, size, 0) / 2)], color, weight);

    /// <summary>
    /// Weights name bones by their index, so BindPoses must keep the order of limb.Bones. The
    /// second pose lifts the mesh by 8 because the lower joint lies at -8: a corner at -12 is at -4
    /// as that bone sees it. Piece 2 has corners 8 to 11.
    /// </summary>
    static Mesh Join((Vector3[] Corners, Color Color, BoneWeight Weight)[] pieces) => new()
    {
        Vertices = [.. pieces.SelectMany(static piece => piece.Corners)],
        Colors = [.. pieces.SelectMany(static piece => Enumerable.Repeat(piece.Color, 4))],
        Weights = [.. pieces.SelectMany(static piece => Enumerable.Repeat(piece.Weight, 4))],
        Coordinates = new Vector2[pieces.Length * 4],
        Triangles = [.. pieces.SelectMany(static (_, i) => new[] { 0, 1, 2, 0, 2, 3 }.Select(corner => (ushort)(i * 4 + corner)))],
        BindPoses = [Matrix4x4.Identity, Matrix4x4.CreateTranslation(0, 8, 0)],
    };
}
