using Engine.Objects;

namespace Engine.Interface;

/// <summary>A component that knows how much room its object needs.</summary>
public interface ILayoutElement
{
    /// <summary>The highest one that has an answer decides; among equals the greatest answer does.</summary>
    int Priority => 0;

    LayoutSize GetLayoutSize(Axis axis);
}
