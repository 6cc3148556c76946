namespace Gildrun.Core;

/// <summary>Fills a list from the rows of a sheet.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class QVCoreGoogleSheetListAttribute(string sheetName, Type? exportType = null) : Attribute
{
    public string sheetName { get; } = sheetName;

    /// <summary>A <see cref="QVCoreIGoogleSheetRowExporter"/>.</summary>
    public Type? exportType { get; } = exportType;
}
