namespace Gildrun.Celebrations;

/// <summary>Says at each moment where the parts of a <see cref="Puppet"/> are. Each flows through its marks, and rests for a moment where it turns back.</summary>
/// <param name="beat">Seconds; the marks count in beats.</param>
sealed class Dance(string name, float beats, float beat)
{
    readonly Curve[][] curves = new Curve[(int)Part.Count][];

    public Dance Add(Part part, params (float Beat, float X, float Y, float Z)[] marks)
    {
        curves[(int)part] =
        [
            Curve.Through([.. marks.Select(mark => (mark.Beat * beat, mark.X))]),
            Curve.Through([.. marks.Select(mark => (mark.Beat * beat, mark.Y))]),
            Curve.Through([.. marks.Select(mark => (mark.Beat * beat, mark.Z))]),
        ];
        return this;
    }

    public Vector3 At(Part part, float time) =>
        curves[(int)part] is [var x, var y, var z] ? new(x.At(time), y.At(time), z.At(time)) : default;

    public Clip ToClip() => new Clip(name, beats * beat).Add("", (figure, time) => figure.Get<Puppet>()!.Pose(this, time));
}
