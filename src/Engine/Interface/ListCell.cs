using Engine.Objects;

namespace Engine.Interface;

/// <summary>A part of a <see cref="RecyclingList"/>, which shows one thing after another.</summary>
public class ListCell : Component
{
    public int DataIndex { get; internal set; } = -1;

    internal Template? Source { get; set; }

    /// <summary>Shows anew what may have changed.</summary>
    public virtual void Refresh() { }
}
