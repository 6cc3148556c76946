namespace Gildrun.Core;

/// <summary>Fills a field from the column whose name fits the pattern, once its validator agrees.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class QVCoreGoogleSheetFieldAttribute(string columnNamePattern, Type? validatorType = null) : Attribute
{
    public string columnNamePattern { get; } = columnNamePattern;

    /// <summary>A <see cref="QVCoreIGoogleSheetFieldValidator"/>.</summary>
    public Type? validatorType { get; } = validatorType;
}
