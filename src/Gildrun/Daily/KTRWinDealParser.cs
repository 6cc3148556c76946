using System.Xml;
using System.Xml.Linq;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>
/// Reads a deal as servers send it. They speak two dialects: a list of keys, each followed by its value, or an element for each key.
/// </summary>
public static class KTRWinDealParser
{
    // Several times what a hundred rows on each board take.
    const int MostCharacters = 1 << 18;

    // Three times what a board takes. Deeply nested nonsense would hold the game up for seconds.
    const int MostLevels = 16;
    const int MostCharactersFromEntities = 1 << 10;

    // A server may declare its kind of document, but can neither have anything fetched nor let a short text grow without end.
    static readonly XmlReaderSettings settings = new()
    {
        DtdProcessing = DtdProcessing.Parse, XmlResolver = null,
        MaxCharactersInDocument = MostCharacters, MaxCharactersFromEntities = MostCharactersFromEntities,
    };

    /// <summary>Null when this is no deal that can be played and shown.</summary>
    public static KTRWinDealParserResult? ParseXml(string text)
    {
        try
        {
            if (IsTooDeep(text)) return null;

            using var reader = Open(text);
            var root = XDocument.Load(reader).Descendants().FirstOrDefault(static element => element.Name.LocalName is "plist" or "dict" or "deal");
            var parsed = new KTRWinDealParserResult();
            if (root is { Name.LocalName: "deal" }) ReadElements(root, parsed);
            else if (root?.DescendantsAndSelf("dict").FirstOrDefault() is { } pairs) ReadPairs(pairs, parsed);
            return parsed is { gameId: >= 0, deck.Length: > 0, solution.Length: > 0 } ? parsed : null;
        }
        catch (XmlException)
        {
            return null;
        }
    }

    static XmlReader Open(string text) => XmlReader.Create(new StringReader(text.Trim()), settings);

    static bool IsTooDeep(string text)
    {
        using var reader = Open(text);
        while (reader.Read())
            if (reader.Depth > MostLevels) return true;
        return false;
    }

    static void ReadElements(XElement deal, KTRWinDealParserResult parsed)
    {
        foreach (var element in deal.Elements())
        {
            if (BoardFor(element.Name.LocalName, parsed) is { } board)
                board.entries.AddRange(element.Elements("i").Select(static entry => new KTRWinDealLeaderboardEntry(
                    (string?)entry.Element("alias") ?? "", Number(entry.Element("score")), Number(entry.Element("time")), Number(entry.Element("moves")))));
            else Keep(element.Name.LocalName, element.Value.Trim(), parsed);
        }
    }

    static void ReadPairs(XElement pairs, KTRWinDealParserResult parsed)
    {
        var key = "";
        foreach (var element in pairs.Elements())
        {
            if (element.Name.LocalName == "key") key = element.Value.Trim();
            else if (element.Name.LocalName is "integer" or "decimal" or "string") Keep(key, element.Value.Trim(), parsed);
            else if (element.Name.LocalName == "array") BoardFor(key, parsed)?.entries.AddRange(element.Elements("array").Select(ReadEntry));
        }
    }

    // Here the time comes last.
    static KTRWinDealLeaderboardEntry ReadEntry(XElement entry)
    {
        var values = entry.Elements().ToList();
        return new(values.GetIndexOrDefault(0)?.Value ?? "", Number(values.GetIndexOrDefault(1)), Number(values.GetIndexOrDefault(3)), Number(values.GetIndexOrDefault(2)));
    }

    static KTRWinDealLeaderboard? BoardFor(string key, KTRWinDealParserResult parsed) => key switch
    {
        "scores" => parsed.scoreLeaderboard,
        "bestmoves" => parsed.movesLeaderboard,
        "firstplayscores" => parsed.firstPlayLeaderboard,
        _ => null,
    };

    static void Keep(string key, string value, KTRWinDealParserResult parsed)
    {
        if (key == "id") parsed.gameId = value.ToInt32(0);
        else if (key == "deck") parsed.deck = value;
        else if (key == "layout") parsed.layout = value.ToInt32(0);
        else if (key == "solution") parsed.solution = value;
        else parsed.extraKeyValues[key] = value;
    }

    static int Number(XElement? element) => element?.Value.ToInt32(0) ?? 0;
}
