namespace Engine.Interface;

/// <summary>What something wants along one axis: at least, if there is room, and as its share of what is left over.</summary>
public readonly record struct LayoutSize(float Min, float Preferred, float Flexible)
{
    /// <summary>Leaves the answer to the other components of the object.</summary>
    public const float Unset = -1;
}
