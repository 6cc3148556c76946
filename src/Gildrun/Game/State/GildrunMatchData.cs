/*
 * Holds one match in a form that can be saved. It can be made from the cards themselves,
 * SerializeToString writes it as two or four numbers, and DeserializeFromString reads them back.
 * Throughout, suit 0 in the second pair stands for no second card.
 */
using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>The cards that left the table together, by their numbers; a King goes alone and leaves the second pair 0.</summary>
public sealed record GildrunMatchData(int card1Suit, int card1Rank, int card2Suit = 0, int card2Rank = 0)
{
    /// <summary>
    /// Must differ from the comma that GildrunGameLogicState puts between matches.
    /// </summary>
    const char SERIALIZE_DELIM = ' ';

    public GildrunMatchData(KTRCard? first, KTRCard? second)
        : this((int)(first?.suit ?? 0), (int)(first?.rank ?? 0), (int)(second?.suit ?? 0), (int)(second?.rank ?? 0)) { }

    public IEnumerable<(Suit Suit, Rank Rank)> Cards
    {
        get
        {
            yield return ((Suit)card1Suit, (Rank)card1Rank);
            if (card2Suit != 0) yield return ((Suit)card2Suit, (Rank)card2Rank);
        }
    }

    public string SerializeToString() =>
        string.Join<int>(SERIALIZE_DELIM, card2Suit == 0 ? [card1Suit, card1Rank] : [card1Suit, card1Rank, card2Suit, card2Rank]);

    /// <summary>Null when the text is damaged.</summary>
    public static GildrunMatchData? DeserializeFromString(string text)
    {
        try
        {
            var numbers = Array.ConvertAll(text.Split(SERIALIZE_DELIM), static part => int.Parse(part, CultureInfo.InvariantCulture));
            // Anything but four numbers counts as a lone card: of three the last is dropped, and a
            // single one fails on numbers[1], which is caught below.
            return numbers.Length == 4 ? new(numbers[0], numbers[1], numbers[2], numbers[3]) : new(numbers[0], numbers[1]);
        }
        catch (Exception exception) when (exception is FormatException or OverflowException or IndexOutOfRangeException)
        {
            KTRLogger.LogErrorFormat("GildrunMatchData - Unable to deserialize tokens in string: {0} Reason: {1}", text, exception.Message);
            return null;
        }
    }
}
