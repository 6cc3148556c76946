using System.Collections.Specialized;
using System.Globalization;
using System.Text.Json;
using System.Web;
using Gildrun.CardGame;
using Gildrun.Daily;

namespace Gildrun.Trial;

/// <summary>
/// Gives players a game to play against: the one that they send, or else the one that was reported last. Who comes first meets a deal of
/// the days, played without haste.
/// </summary>
public sealed class MatchServer
{
    public const string MatchPath = "match";
    public const string ReportPath = "match-report";

    // A name that no network will ever know.
    const string Host = "matches.invalid";
    const float SecondsForMove = 4;

    KTRMultiplayerGhostMatch? reported;
    int lastId;

    public static string Address => $"http://{Host}/";

    public void Open() => InnerServers.Open(Host, Answer);

    /// <summary>Null says that there is no such page.</summary>
    public string? Answer(Uri question)
    {
        var asked = HttpUtility.ParseQueryString(question.Query);
        if (question.AbsolutePath.Trim('/') == MatchPath) return GiveMatch(Read(asked) ?? reported ?? PlayDay());
        if (question.AbsolutePath.Trim('/') != ReportPath) return null;

        reported = Read(asked);
        return reported is null ? "ERROR" : "OK";
    }

    string GiveMatch(KTRMultiplayerGhostMatch game)
    {
        game.matchId = Interlocked.Increment(ref lastId);
        return RecordText.Write(new KTRMultiplayerGhostMatches { matches = [game] });
    }

    /// <summary>Null when there is no game in it.</summary>
    static KTRMultiplayerGhostMatch? Read(NameValueCollection asked)
    {
        if (asked["d"] is not { Length: > 0 } deck) return null;

        try
        {
            return new()
            {
                deckString = deck, gameOptions = asked["go"] ?? "", source = asked["s"] ?? "", platform = "android",
                opponentDisplayName = $"Ghost of {asked["u"]}",
                playTime = float.TryParse(asked["pt"], CultureInfo.InvariantCulture, out var seconds) ? seconds : 0,
                opponentMiniMoves = RecordText.Read<List<KTRMiniMoveData>>(asked["m"] ?? "[]") ?? [],
            };
        }
        catch (JsonException)
        {
            return null;
        }
    }

    static KTRMultiplayerGhostMatch PlayDay()
    {
        var deal = new SolvedDeal(File.ReadLines(Path.Combine(Resources.Root, "Data/days.txt")).First());
        for (var i = 0; i < deal.Moves.Count; i++) deal.Moves[i].s = (i * SecondsForMove).ToString("F2", CultureInfo.InvariantCulture);
        return new() { deckString = deal.Deck, opponentMiniMoves = deal.Moves, playTime = deal.Moves.Count * SecondsForMove };
    }
}
