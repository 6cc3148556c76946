/*
 * Checks that a sheet's text becomes one map per row, keyed by the names in the first line.
 */
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class SheetTests
{
    /// <summary>
    /// Quotes enclose a cell in CSV but are plain text in TSV. Blank lines give no row, and cells
    /// missing at a row's end give no key.
    /// </summary>
    [Theory]
    [InlineData(SheetFormat.CSV, "name, text\r\na,\"one, \"\"two\"\"\nthree\"\r\n\r\nb", "name=a text=one, \"two\"\nthree | name=b")]
    [InlineData(SheetFormat.TSV, "name\ttext\tmore\r\n\tsecond\r\n \nb\t\"c\"", "name= text=second | name=b text=\"c\"")]
    [InlineData(SheetFormat.CSV, "only,names", "")]
    public void Each_row_is_a_map_from_names_to_cells(SheetFormat format, string sheet, string expected)
    {
        var rows = new QVCoreGoogleSheetParser(QVCoreGoogleSheetParser.GetDelimiter(format), QVCoreGoogleSheetParser.NEWLINE_DELIMITER).Parse(sheet);
        Assert.Equal(expected, string.Join(" | ", rows.Select(static row => string.Join(' ', row.Select(static cell => $"{cell.Key}={cell.Value}")))));
    }
}
