namespace Engine.Objects;

/// <summary>How far a component has come.</summary>
enum LifeStage
{
    /// <summary>Its object is still being built, or is a prototype that never lives.</summary>
    Building,
    Created,
    Ended,
}
