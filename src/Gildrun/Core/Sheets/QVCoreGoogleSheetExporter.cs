/*
 * Answers each request for text with an empty string and puts tabs between cells and line feeds
 * between rows, so a derived class overrides only the parts it needs.
 */
using System.Collections;

namespace Gildrun.Core;

/// <summary>An exporter that leaves out whatever a derived one doesn't write.</summary>
public abstract class QVCoreGoogleSheetExporter : QVCoreIGoogleSheetRowExporter
{
    public virtual char columnDelimiter => QVCoreGoogleSheetParser.TSV_DELIMITER;
    public virtual char rowDelimiter => QVCoreGoogleSheetParser.NEWLINE_DELIMITER;

    public virtual string ExportHeader(IList list, object? context) => "";
    public virtual string ExportRow(object row, IList list, object? context) => "";
    public virtual string ExportRows(IList list, object? context) => "";
}
