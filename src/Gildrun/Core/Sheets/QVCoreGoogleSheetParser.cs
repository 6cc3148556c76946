using System.Text;

namespace Gildrun.Core;

/// <summary>Reads tables as spreadsheets write them. With commas between the cells, a cell in quotes may hold commas and line breaks.</summary>
public class QVCoreGoogleSheetParser(char argColumnDelimiter, char argRowDelimiter)
{
    public const char CSV_DELIMITER = ',';
    public const char TSV_DELIMITER = '\t';
    public const char NEWLINE_DELIMITER = '\n';

    public char columnDelimiter { get; } = argColumnDelimiter;
    public char rowDelimiter { get; } = argRowDelimiter;

    public static char GetDelimiter(SheetFormat format) => format == SheetFormat.CSV ? CSV_DELIMITER : TSV_DELIMITER;

    /// <summary>A map for each row, from the names in the first row to the cells below them. Blank rows are left out.</summary>
    public virtual List<Dictionary<string, string>> Parse(string sheetText)
    {
        var rows = SplitRows(sheetText);
        if (rows.Count < 2) return [];

        var names = SplitCells(rows[0]);
        return [.. rows.Skip(1).Where(static row => !string.IsNullOrWhiteSpace(row)).Select(row => ToMap(names, SplitCells(row)))];
    }

    bool HasQuotes => columnDelimiter == CSV_DELIMITER;

    static Dictionary<string, string> ToMap(List<string> names, List<string> cells)
    {
        Dictionary<string, string> map = [];
        foreach (var (name, cell) in names.Zip(cells)) map[name.Trim()] = cell.Trim();
        return map;
    }

    List<string> SplitRows(string text)
    {
        if (!HasQuotes) return [.. text.Split(rowDelimiter)];

        List<string> rows = [];
        var (start, isQuoted) = (0, false);
        for (var i = 0; i < text.Length; i++)
        {
            isQuoted ^= text[i] == '"';
            if (isQuoted || text[i] != rowDelimiter) continue;

            rows.Add(text[start..i].TrimEnd('\r'));
            start = i + 1;
        }
        if (start < text.Length) rows.Add(text[start..]);
        return rows;
    }

    // The row itself is not trimmed: between tabs, an empty first cell would be lost.
    List<string> SplitCells(string row)
    {
        if (!HasQuotes) return [.. row.Split(columnDelimiter)];

        List<string> cells = [];
        StringBuilder cell = new();
        var isQuoted = false;
        for (var i = 0; i < row.Length; i++)
        {
            if (isQuoted && row[i] == '"' && i + 1 < row.Length && row[i + 1] == '"') cell.Append(row[++i]);
            else if (row[i] == '"') isQuoted = !isQuoted;
            else if (row[i] != columnDelimiter || isQuoted) cell.Append(row[i]);
            else
            {
                cells.Add(cell.ToString());
                cell.Clear();
            }
        }
        cells.Add(cell.ToString());
        return cells;
    }
}
