namespace Gildrun.Core;

/// <summary>For tools that edit fields: another one says whether this one can be seen, with a heading above it.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ConditionalHideAttribute(string conditionalSourceField, bool hideIfTrue = false, string header = "") : Attribute
{
    public string ConditionalSourceField { get; } = conditionalSourceField;
    public bool HideIfTrue { get; } = hideIfTrue;
    public string Header { get; } = header;
}
