/*
 * Checks that KTRWinDealParser reads the same deal from a property list and from plain elements,
 * and returns null for text that holds no complete deal. The constants are fragments that the
 * cases put together in good and broken documents.
 */
using Gildrun.Daily;

namespace Gildrun.Tests.Daily;

public sealed class DealParserTests
{
    /// <summary>
    /// The spaces around A1 must be trimmed, and the id 0 is a valid one.
    /// </summary>
    const string Pairs = "<key>id</key><integer>0</integer><key>deck</key><string> A1 </string><key>layout</key><integer>7</integer><key>maxNumberOfScores</key><string>25</string>";
    /// <summary>
    /// A row in this dialect goes by position: name, score, moves, time. The other dialect names
    /// its fields, so their order is free and unknown ones are skipped.
    /// </summary>
    const string Board = "<key>scores</key><array><array><string>Ada</string><integer>900</integer><integer>40</integer><integer>70</integer></array></array>";

    const string Deal = "<deal><id>1</id><deck>A1</deck><solution>[]</solution></deal>";

    [Theory]
    [InlineData($"<plist><dict>{Pairs}{Board}<key>solution</key><string>[]</string></dict></plist>")]
    [InlineData("<?xml version='1.0'?><!DOCTYPE a><a><deal><id>0</id><deck>A1</deck><layout>7</layout><maxNumberOfScores>25</maxNumberOfScores><solution>[]</solution>" +
        "<scores><i><moves>40</moves><other/><time>70</time><score>900</score><alias>Ada</alias></i></scores></deal></a>")]
    public void Both_dialects_tell_the_same(string text)
    {
        var deal = KTRWinDealParser.ParseXml(text)!;
        Assert.Equal((0, "A1", 7, "[]", "25"), (deal.gameId, deal.deck, deal.layout, deal.solution, deal.extraKeyValues["maxNumberOfScores"]));
        Assert.Equal(("Ada", 900, 70, 40), deal.scoreLeaderboard.entries.Select(static entry => (entry.name, entry.score, entry.time, entry.moves)).Single());
    }

    /// <summary>
    /// Refusal means null, not an exception. In the last case each entity repeats the one before
    /// many times, so a short text would expand into a long deck.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("busy")]
    [InlineData($"<dict>{Pairs}</dict>")] // no solution
    [InlineData($"<a><a><a><a><a><a><a><a><a><a><a><a><a><a><a><a>{Deal}</a></a></a></a></a></a></a></a></a></a></a></a></a></a></a></a>")] // too deep
    [InlineData("<!DOCTYPE a [<!ENTITY a 'aaaaaaaaaaaaaaaa'><!ENTITY b '&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;&a;'>" +
        "<!ENTITY c '&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;&b;'>]><deal><id>1</id><deck>&c;</deck><solution>[]</solution></deal>")]
    public void What_is_no_whole_deal_is_refused(string text) => Assert.Null(KTRWinDealParser.ParseXml(text));
}
