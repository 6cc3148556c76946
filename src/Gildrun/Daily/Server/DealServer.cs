using System.Collections.Specialized;
using System.Globalization;
using System.Web;
using System.Xml.Linq;
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Daily;

/// <summary>
/// The server of the daily deals, which is part of the program: it is asked like any other, but needs no network. For a date it
/// always gives the same deal, with the results of all who have reported one; here that is the player alone.
/// </summary>
/// <param name="folder">Where results and names are kept.</param>
public sealed class DealServer(string folder)
{
    public const string TimePath = "time";
    public const string DealPath = "deal";
    public const string ReportPath = "report";
    public const string NamePath = "name";
    public const string PlayerPath = "player";

    // A name that no network will ever know.
    const string Host = "deals.invalid";
    const string Refusal = "ERR B";

    // All deals that are known here lie on the usual table.
    const int Layout = (int)GildrunPlayfield.Layouts.Gildrun;

    /// <summary>The first deal of the file is that of this day, and each further one belongs to the day after.</summary>
    internal static readonly DateOnly FirstDay = new(2026, 1, 1);

    readonly DealResults results = new(folder);

    /// <summary>Where the game asks: here, unless the player's "servers.json" names another place.</summary>
    public static string Address => Servers.Find("deals")?.AbsoluteUri ?? $"http://{Host}/";

    public void Open() => InnerServers.Open(Host, Answer);

    /// <summary>Null says that there is no such page. For any thread.</summary>
    public string? Answer(Uri question)
    {
        var asked = HttpUtility.ParseQueryString(question.Query);
        return question.AbsolutePath.Trim('/') switch
        {
            TimePath => string.Create(CultureInfo.InvariantCulture, $"<string>{new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds()}</string>"),
            DealPath => asked["c"] is { } day ? DealOfDay(day) : DealOfNumber(asked),
            ReportPath => TakeReport(asked),
            NamePath => results.TryName(asked["u"] ?? "", asked["a"] ?? "") ? "OK" : Refusal,
            PlayerPath => results.NumberOf(asked["u"] ?? "") is > 0 and var number ? number.ToString(CultureInfo.InvariantCulture) : Refusal,
            _ => null,
        };
    }

    string? DealOfDay(string asked)
    {
        if (!DateOnly.TryParseExact(asked, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day)) return null;

        var lines = ReadDeals();
        // After the last day they begin anew, and clocks may be wrong by any number of years.
        var index = (day.DayNumber - FirstDay.DayNumber) % lines.Length;
        return Write(int.Parse(day.ToString("yyyyMMdd", CultureInfo.InvariantCulture), CultureInfo.InvariantCulture), lines[index < 0 ? index + lines.Length : index]);
    }

    /// <summary>The same deals have numbers from 1 on, which no day has as its own. 0 asks for any of them.</summary>
    string? DealOfNumber(NameValueCollection asked)
    {
        if (Number(asked, "l") != Layout) return null;

        var lines = ReadDeals();
        var number = Number(asked, "g") is not 0 and var wanted ? wanted : Dice.Next(1, lines.Length + 1);
        return number > 0 && number <= lines.Length ? Write(number, lines[number - 1]) : null;
    }

    /// <summary>How many deals have a number, from 1 on.</summary>
    internal static int CountDeals() => ReadDeals().Length;

    static string[] ReadDeals() => File.ReadAllLines(Path.Combine(Resources.Root, "Data/days.txt"));

    string Write(int id, string line)
    {
        var deal = new SolvedDeal(line);
        return new XElement("deal",
            new XElement("id", id),
            new XElement("deck", deal.Deck),
            new XElement("layout", Layout),
            new XElement("solution", KTRMiniMoveData.ConvertListToJson(deal.Moves)),
            results.BoardsOf(id)).ToString();
    }

    string TakeReport(NameValueCollection asked)
    {
        results.Add(new() { deal = Number(asked, "g"), player = asked["a"] ?? "", score = Number(asked, "s"), time = Number(asked, "t"), moves = Number(asked, "m"), isFirstPlay = Number(asked, "f") == 1 });
        return "OK";
    }

    static int Number(NameValueCollection asked, string key) =>
        int.TryParse(asked[key], NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var number) ? number : 0;
}
