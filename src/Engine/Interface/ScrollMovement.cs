namespace Engine.Interface;

/// <summary>What happens when the content of a scroll view is moved beyond its end.</summary>
public enum ScrollMovement
{
    /// <summary>It stays there.</summary>
    Free,

    /// <summary>It resists, and comes back when let go. Where all of it fits, it stays.</summary>
    Elastic,

    /// <summary>It can't be.</summary>
    Clamped,
}
