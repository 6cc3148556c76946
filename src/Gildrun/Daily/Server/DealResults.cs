using System.Text;
using System.Text.Json;
using System.Xml;
using System.Xml.Linq;
using Gildrun.CardGame;
using static Gildrun.CardGame.KTRWinDealLeaderboard;

namespace Gildrun.Daily;

/// <summary>What players have reported to the server, and their names. The files are read for each question: these are rare.</summary>
sealed class DealResults(string folder)
{
    // One for all: whoever reads must not see a result before it is in both files.
    static readonly Lock gate = new();

    /// <summary>How somebody has won a deal.</summary>
    public sealed class Result
    {
        public int deal;
        public string player = "";
        public int score, time, moves;
        public bool isFirstPlay;
    }

    sealed class Book
    {
        public Dictionary<string, string> names = [];
        public List<Result> results = [];
    }

    /// <summary>Both hold the same, so that nothing is lost when one is damaged.</summary>
    public static string[] FilesIn(string folder) => [Path.Combine(folder, "deal-results.json"), Path.Combine(folder, "deal-results-copy.json")];

    public void Add(Result result) => Change(book => book.results.Add(result));

    /// <summary>Takes any name that can be shown.</summary>
    public bool TryName(string player, string name)
    {
        if (string.IsNullOrWhiteSpace(name) || name == "." || !IsText(name)) return false;

        Change(book => book.names[player] = name);
        return true;
    }

    /// <summary>From 1 on; 0 for a name that nobody has.</summary>
    public int NumberOf(string name)
    {
        lock (gate) return Read().names.Values.ToList().IndexOf(name) + 1;
    }

    /// <summary>The three boards of a deal, as its answer holds them.</summary>
    public IEnumerable<XElement> BoardsOf(int deal)
    {
        Book book;
        lock (gate) book = Read();
        var won = book.results.FindAll(result => result.deal == deal && book.names.ContainsKey(result.player));
        return
        [
            Board("scores", LeaderboardType.BestScore, won),
            Board("bestmoves", LeaderboardType.BestMoves, won),
            Board("firstplayscores", LeaderboardType.FirstPlay, won.FindAll(static result => result.isFirstPlay)),
        ];

        XElement Board(string key, LeaderboardType type, List<Result> results)
        {
            var board = new KTRWinDealLeaderboard(type);
            foreach (var result in results)
                board.UpdateWithResults(new(!result.isFirstPlay, result.score, result.time, result.moves, 0, 0, false, false, false), [result.player]);
            return new(key, board.entries.Select(entry => new XElement("i", new XElement("alias", book.names[entry.name]),
                new XElement("score", entry.score), new XElement("time", entry.time), new XElement("moves", entry.moves))));
        }
    }

    static bool IsText(string name)
    {
        try
        {
            XmlConvert.VerifyXmlChars(name);
            return true;
        }
        catch (XmlException)
        {
            return false;
        }
    }

    void Change(Action<Book> change)
    {
        lock (gate)
        {
            var book = Read();
            change(book);
            var text = Encoding.UTF8.GetBytes(RecordText.Write(book));
            SafeFile.WriteTogether(FilesIn(folder).ToDictionary(static file => file, _ => text));
        }
    }

    Book Read() => FilesIn(folder).Select(TryRead).FirstOrDefault(static book => book is not null) ?? new();

    /// <summary>Null when there is none, or when it is damaged.</summary>
    static Book? TryRead(string file)
    {
        if (!SafeFile.MayExist(file)) return null;

        try
        {
            return RecordText.Read<Book>(File.ReadAllText(file));
        }
        catch (JsonException exception)
        {
            Log.Exception(exception, $"\"{file}\" is damaged, so its results are passed over");
            return null;
        }
    }
}
