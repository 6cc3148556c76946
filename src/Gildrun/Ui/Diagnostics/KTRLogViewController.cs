using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Shows what the program reports, as whoever owns it hands it over, and sends it by mail.</summary>
public sealed class KTRLogViewController : LinesUI<KTRLogViewElements>
{
    const int LongestMail = 32760;

    // Reports of events are long; what they are about is in the first letters, or where they name their session.
    const string EventReport = "Treasure Data event", Session = "td_session_event";
    const int LongestReport = 100;

    static readonly Template<KTRLogViewElements> view = Template.For<KTRLogViewElements>("Log", static log => log.AddPage(
        page => log.searchInputField = page.AddTextField("Search"),
        buttons =>
        {
            log.clearButton = buttons.AddButton(ButtonStyle.Ivory, "Clear", Icons.Bin);
            log.emailButton = buttons.AddButton(ButtonStyle.Ivory, "Mail", Icons.Mail);
        }));

    // From the newest to the oldest.
    readonly LinkedList<string> logStatements = [];

    public int LineCount => logStatements.Count;

    protected override IReadOnlyList<Template<KTRLogViewElements>> layoutPrefabs => [view];

    /// <summary>Only while it is shown: it begins empty.</summary>
    public void PushLogMessage(string argMessage, string? argRichMessage = null)
    {
        logStatements.AddFirst(argMessage);
        ForEachLayout(log => log.AddEntry(argRichMessage ?? argMessage));
    }

    /// <summary>Takes the oldest line away.</summary>
    public void PopLogMessage()
    {
        if (logStatements.Count == 0) return;

        logStatements.RemoveLast();
        ForEachLayout(static log => log.RemoveOldestEntry());
    }

    /// <summary>Leaves only the lines that hold this text.</summary>
    public void InputSearch(string text) => ForEachLayout(log =>
    {
        log.searchInputField.SetSilently(text);
        log.SearchEntries();
    });

    public override void ViewWillBeShown() => Clear();

    protected override void Connect(KTRLogViewElements log)
    {
        base.Connect(log);
        log.searchInputField.Changed.Add(InputSearch);
        log.clearButton.Clicked.Add(Clear);
        log.emailButton.Clicked.Add(() => KTRUtil.OpenEmail("", "", MailOf(logStatements)));
    }

    internal static string MailOf(IEnumerable<string> newestFirst)
    {
        var body = $"(Sorted by newest first):\n\n{string.Concat(newestFirst.Select(static entry => $"{Shortened(entry)}\n\n"))}";
        return body[..Math.Min(body.Length, LongestMail)];
    }

    static string Shortened(string entry)
    {
        if (!entry.StartsWith(EventReport, StringComparison.Ordinal) || entry.Length <= LongestReport) return entry;

        var start = entry[..LongestReport] + "...";
        if (start.Contains(Session) || entry.Split('(').FirstOrDefault(static part => part.Contains(Session)) is not { } session) return start;

        return $"{start[..Math.Max(0, LongestReport - 5 - session.Length)]}... ({session}...";
    }

    void Clear()
    {
        logStatements.Clear();
        ForEachLayout(static log => log.Clear());
    }
}
