namespace Gildrun.Core;

/// <summary>For tools that edit fields: whether this text must be given.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LocStringDisplayParamsAttribute(bool requireValue) : Attribute
{
    public bool requireValue { get; } = requireValue;
}
