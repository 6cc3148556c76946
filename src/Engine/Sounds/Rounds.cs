namespace Engine.Sounds;

/// <summary>Hands out a clip's samples piece by piece, and begins anew while it repeats. Read by the thread that mixes.</summary>
public sealed class Rounds(float[] samples)
{
    int next;
    volatile bool repeats;

    /// <summary>May change at any moment; the running round is then read to its end.</summary>
    public bool Repeats { get => repeats; set => repeats = value; }

    public bool IsOver => next == samples.Length && !repeats;

    /// <summary>At most so many samples; none when it is over.</summary>
    public ReadOnlySpan<float> Take(int most)
    {
        if (next == samples.Length && repeats) next = 0;
        var piece = samples.AsSpan(next, Math.Min(most, samples.Length - next));
        next += piece.Length;
        return piece;
    }
}
