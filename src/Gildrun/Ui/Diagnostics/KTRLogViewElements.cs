/*
 * Keeps the labels of the log in a queue, the oldest in front, so that the oldest can go without a
 * search. A new line is tested against the search text at once, and SearchEntries tests all of
 * them again after that text has changed.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The lines of the log, from the oldest to the newest, of which a search leaves some.</summary>
public sealed class KTRLogViewElements : KTRScrollViewElements
{
    public KTRTMPButton clearButton = null!, emailButton = null!;
    public TextField searchInputField = null!;

    readonly Queue<Label> entries = [];

    public void AddEntry(string argLogMessage)
    {
        var line = scrollViewLayout.AddText(Style.SecondText, argLogMessage);
        entries.Enqueue(line);
        ShowIfWanted(line);
    }

    public void RemoveOldestEntry()
    {
        if (entries.TryDequeue(out var oldest)) oldest.Object.Destroy();
    }

    public void Clear()
    {
        while (entries.Count > 0) RemoveOldestEntry();
    }

    public void SearchEntries()
    {
        foreach (var line in entries) ShowIfWanted(line);
    }

    /// <summary>
    /// Lines are hidden, not removed, so a wider search brings them back; an empty search text
    /// matches every line.
    /// </summary>
    void ShowIfWanted(Label line) => line.Object.Active = line.Text.Contains(searchInputField.Text, StringComparison.CurrentCultureIgnoreCase);
}
