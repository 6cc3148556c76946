using Engine.Objects;

namespace Engine.Interface;

/// <summary>Puts its children side by side, from left to right.</summary>
public sealed class HorizontalGroup() : LineGroup(Axis.Horizontal);
