namespace Gildrun.Events;

/// <summary>How a flower may be mirrored within its garden.</summary>
[Flags]
public enum GardenSymmetryTypes
{
    None = 0,
    /// <summary>Left to right.</summary>
    Vertical = 1,
    /// <summary>Top to bottom.</summary>
    Horizontal = 2,
    /// <summary>Both at once: a half turn.</summary>
    VerticalAndHorizontal = 4,
    Any = Vertical | Horizontal | VerticalAndHorizontal,
}
