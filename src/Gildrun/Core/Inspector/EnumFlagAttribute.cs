namespace Gildrun.Core;

/// <summary>For tools that edit fields: this one holds any number of its type's values.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class EnumFlagAttribute : Attribute;
