using Engine.Objects;

namespace Engine.Interface;

/// <summary>A component that takes part in the layout: it measures from the innermost out, then arranges the other way.</summary>
interface IArranger
{
    /// <summary>Whether a size it went by has changed since it last arranged.</summary>
    bool IsOutgrown { get; }

    void Measure(Axis axis);
    void Arrange(Axis axis);
}
