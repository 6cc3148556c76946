namespace Gildrun.Core;

/// <summary>What stands between the cells of a table that a spreadsheet has written.</summary>
public enum SheetFormat { TSV = 0, CSV = 1 }
