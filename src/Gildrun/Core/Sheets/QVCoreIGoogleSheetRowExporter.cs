using System.Collections;

namespace Gildrun.Core;

/// <summary>Writes a list as rows of a sheet.</summary>
public interface QVCoreIGoogleSheetRowExporter
{
    char columnDelimiter { get; }
    char rowDelimiter { get; }

    string ExportHeader(IList list, object? context);
    string ExportRow(object row, IList list, object? context);
    string ExportRows(IList list, object? context);
}
