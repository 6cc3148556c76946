namespace Gildrun.Game;

/// <summary>The cameras of the game, from the farthest to the nearest. Each sees the layer that has its name.</summary>
static class Cameras
{
    public const string Table = "Table";
    public const string BehindViews = "Behind views";
    public const string Views = "Views";

    // Objects lie between 5 in front of the origin and 300 behind it.
    const float Place = -100;
    const float Reach = 500;

    static readonly string[] fromFarthest = [Table, BehindViews, Views];

    public static Camera Add(SceneObject root, string name, string layer)
    {
        var holder = new SceneObject(name, root) { Layer = Layers.Add(layer) };
        holder.Transform.LocalPosition = new(0, 0, Place);
        return holder.Add<Camera>(camera =>
        {
            camera.Depth = Array.IndexOf(fromFarthest, layer) - fromFarthest.Length;
            camera.Clear = layer == Table ? CameraClear.Color : CameraClear.Depth;
            camera.Layers = Layers.Mask(layer);
            camera.HalfHeight = Screen.Height / 2f;
            camera.Near = 0;
            camera.Far = Reach;
        });
    }
}
