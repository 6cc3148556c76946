namespace Engine.Sounds;

/// <summary>Hands out a clip's samples piece by piece, and begins anew while it repeats. Read by the thread that mixes.</summary>
public sealed class Rounds(float[] samples, int silence = 0)
{
    static readonly float[] Silence = new float[4096];

    // Below 0 while it is still silent.
    volatile int next = -silence;
    volatile bool repeats;

    /// <summary>May change at any moment; the running round is then read to its end.</summary>
    public bool Repeats { get => repeats; set => repeats = value; }

    public bool IsOver => next == samples.Length && !repeats;

    /// <summary>How many samples the running round still has.</summary>
    public int Left => samples.Length - next;

    /// <summary>At most so many samples; none when it is over.</summary>
    public ReadOnlySpan<float> Take(int most)
    {
        if (next < 0)
        {
            var pause = Silence.AsSpan(0, Math.Min(Math.Min(most, -next), Silence.Length));
            next += pause.Length;
            return pause;
        }
        if (next == samples.Length && repeats) next = 0;
        var piece = samples.AsSpan(next, Math.Min(most, samples.Length - next));
        next += piece.Length;
        return piece;
    }
}
