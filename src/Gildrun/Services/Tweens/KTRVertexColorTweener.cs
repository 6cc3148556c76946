/*
 * Gives all corners of a mesh the current colour through one array that is kept between frames.
 */
namespace Gildrun.Services;

/// <summary>Recolours all corners of a mesh.</summary>
public sealed class KTRVertexColorTweener(Color from, Color to, Mesh? target, TweenTiming timing)
    : TargetColorTweener<Mesh>(from, to, target, timing)
{
    Color[] vertexColors = [];

    protected override void Apply(Mesh target, Color value)
    {
        // A new array is needed only when the number of corners has changed.
        if (vertexColors.Length != target.Vertices.Length) vertexColors = new Color[target.Vertices.Length];
        Array.Fill(vertexColors, value);
        target.Colors = vertexColors;
    }
}
