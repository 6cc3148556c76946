namespace Gildrun.Core;

/// <summary>For tools that edit fields: this one can be changed only while another is set.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConditionalDisableAttribute(string conditionalSourceField) : Attribute
{
    public string ConditionalSourceField { get; } = conditionalSourceField;
}
