using Engine.Objects;

namespace Engine.Interface;

/// <summary>Shows what lies below its object only within its rectangle.</summary>
public sealed class ClipArea : Component
{
    protected internal override void OnEnabled() => Canvas.Outdate();
    protected internal override void OnDisabled() => Canvas.Outdate();
}
