namespace Engine.Objects;

/// <summary>Named groups of objects, by which cameras choose what they draw. At most 32.</summary>
public static class Layers
{
    public const int Unknown = -1;
    public const uint All = uint.MaxValue;

    static readonly List<string> names = ["Default"];

    public static int Add(string name)
    {
        var known = Find(name);
        if (known != Unknown) return known;
        if (names.Count == 32) throw new InvalidOperationException($"No room for the layer \"{name}\": there are 32 already");

        names.Add(name);
        return names.Count - 1;
    }

    /// <summary>The layer's number, or <see cref="Unknown"/>.</summary>
    public static int Find(string name) => names.IndexOf(name);

    public static uint Mask(params ReadOnlySpan<string> layers)
    {
        var mask = 0u;
        foreach (var name in layers)
        {
            var layer = Find(name);
            if (layer != Unknown) mask |= 1u << layer;
        }
        return mask;
    }
}
