namespace Engine.Tests.Drawing;

/// <summary>A small camera picture whose pixels can be read: one unit of the world is one pixel, the origin is its lower left corner.</summary>
sealed class Picture
{
    readonly RenderTexture target;

    public Picture(int width, int height)
    {
        _ = new Stage();
        target = new(width, height);
        Camera = new SceneObject("Camera").Add<Camera>(c =>
        {
            c.Target = target;
            c.HalfHeight = height / 2f;
            c.ClearColor = Color.Black;
        });
        Camera.Transform.Position = new(width / 2f, height / 2f, -100);
    }

    public Camera Camera { get; }

    /// <summary>The pixels from the lower left, one letter each; see <see cref="Letter"/>.</summary>
    public string[] Rows => RowsOf(Take());

    public static string[] RowsOf(Texture pixels) =>
        [.. Enumerable.Range(0, pixels.Height).Select(y => string.Concat(Enumerable.Range(0, pixels.Width).Select(x => Letter(pixels.GetPixel(x, y)))))];

    public Texture Take()
    {
        Camera.RenderNow();
        var pixels = new Texture(1, 1);
        pixels.CopyFrom(target);
        return pixels;
    }

    /// <summary>An upright picture with its lower left corner here.</summary>
    public static MeshRenderer Show(string name, Color color, float x, float y, float z, float width = 1, float height = 1, SceneObject? parent = null) =>
        new SceneObject(name, parent).Add<MeshRenderer>(r =>
        {
            r.Transform.LocalPosition = new(x, y, z);
            r.Mesh = Quad(width, height);
            r.Material = new(ShaderProgram.CutOut) { Texture = Texture.White, Color = color };
        });

    public static Mesh Quad(float width, float height) => new()
    {
        Vertices = [new(0, 0, 0), new(0, height, 0), new(width, height, 0), new(width, 0, 0)],
        Coordinates = [new(0, 0), new(0, 1), new(1, 1), new(1, 0)],
        Triangles = [0, 1, 2, 0, 2, 3],
    };

    static char Letter(Color color) => (MathF.Round(color.R * 2), MathF.Round(color.G * 2), MathF.Round(color.B * 2)) switch
    {
        (0, 0, 0) => '.',
        (2, 0, 0) => 'R',
        (0, 2, 0) => 'G',
        (0, 0, 2) => 'B',
        (2, 2, 2) => 'W',
        (1, 0, 0) => 'r',
        (0, 1, 0) => 'g',
        (0, 0, 1) => 'b',
        (1, 1, 1) => 'w',
        _ => '?',
    };
}
