namespace Gildrun.Celebrations;

/// <summary>Where the joints of a body lie when it stands upright and lets its arms hang, in metres. It looks at the viewer.</summary>
sealed record Physique
{
    public float Hips { get; init; } = 0.93f;
    public float Waist { get; init; } = 1.06f;
    public float Neck { get; init; } = 1.38f;
    public Vector2 Shoulder { get; init; } = new(0.15f, 1.33f);
    public float Elbow { get; init; } = 1.07f;
    public float Wrist { get; init; } = 0.83f;
    public Vector2 Thigh { get; init; } = new(0.08f, 0.9f);
    public float Knee { get; init; } = 0.49f;
    public float Ankle { get; init; } = 0.07f;

    /// <summary>The skirt hangs from a ring of this radius in as many parts, which can be lifted.</summary>
    public int SkirtParts { get; init; } = 16;
    public float SkirtRadius { get; init; } = 0.1f;
    public float SkirtHeight { get; init; } = 1.02f;

    public Vector3[] GetJoints() =>
    [
        new(0, Hips, 0), new(0, Waist, 0), new(0, Neck, 0),
        new(-Shoulder.X, Shoulder.Y, 0), new(-Shoulder.X, Elbow, 0), new(-Shoulder.X, Wrist, 0),
        new(Shoulder, 0), new(Shoulder.X, Elbow, 0), new(Shoulder.X, Wrist, 0),
        new(-Thigh.X, Thigh.Y, 0), new(-Thigh.X, Knee, 0), new(-Thigh.X, Ankle, 0),
        new(Thigh, 0), new(Thigh.X, Knee, 0), new(Thigh.X, Ankle, 0),
        .. Enumerable.Range(0, SkirtParts).Select(part => SkirtDirection(part) * SkirtRadius + new Vector3(0, SkirtHeight, 0)),
    ];

    /// <summary>Away from the body; the first one towards the viewer.</summary>
    public Vector3 SkirtDirection(int part)
    {
        var (sine, cosine) = MathF.SinCos(MathF.Tau * part / SkirtParts);
        return new(sine, 0, -cosine);
    }
}
