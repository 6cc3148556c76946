namespace Gildrun.Core;

/// <summary>The numbers behind every seeded deal. Saved games keep only the seed, so they must never change.</summary>
public sealed class KTRCardShuffleRandomGenerator(int seed)
{
    int randomSeed = seed;

    /// <summary>The next number from 0 to 32767.</summary>
    public int GetNext()
    {
        randomSeed = unchecked(randomSeed * 214013 + 2531011);
        return (randomSeed >> 16) & 0x7FFF;
    }
}
