using Engine.Objects;

namespace Engine.Interface;

/// <summary>Puts its children one below the other, from the top down.</summary>
public sealed class VerticalGroup() : LineGroup(Axis.Vertical);
