namespace Gildrun.Core;

/// <summary>How many seconds one update covers: for animation, which never jumps, and in truth.</summary>
public readonly record struct KTRTimeVals(float deltaGameTime, float deltaRealTime)
{
    public static readonly KTRTimeVals ZERO = new(0, 0);
    public static readonly KTRTimeVals ONE = new(1, 1);

    public static KTRTimeVals operator *(KTRTimeVals a, KTRTimeVals b) =>
        new(a.deltaGameTime * b.deltaGameTime, a.deltaRealTime * b.deltaRealTime);
}
