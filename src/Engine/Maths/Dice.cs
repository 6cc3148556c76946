namespace Engine.Maths;

/// <summary>Uniform random numbers for what no one needs to repeat.</summary>
public static class Dice
{
    /// <summary>A whole number from the first up to, but without, the second.</summary>
    public static int Next(int from, int below) => below <= from ? from : Random.Shared.Next(from, below);

    /// <summary>A number between two, both included.</summary>
    public static float Next(float from, float to) => from + (to - from) * Value;

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => Random.Shared.Next(0, (1 << 24) + 1) / (float)(1 << 24);

    /// <summary>Any value of an enumeration.</summary>
    public static T Any<T>() where T : struct, Enum
    {
        var values = Enum.GetValues<T>();
        return values[Next(0, values.Length)];
    }
}
