/*
 * Puts suits and ranks into words, symbols and rich text. The static methods work on bare values
 * and need no card; the instance methods hand them the card's own rank and suit. Labels are built
 * from three parts, the rank's text, the sprite name and the colour, so a change to one part shows
 * in several labels. Ranks are looked up in two arrays by their number, with IsReal as the guard
 * before each lookup.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

public partial class KTRCard
{
    /// <summary>
    /// Indexed by the number of the rank. The empty first entry stands for None, so that Ace = 1
    /// finds "A" and King = 13 finds "K".
    /// </summary>
    static readonly string[] rankTexts = ["", "A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

    /// <summary>
    /// Must keep the order of Rank, as rankTexts does: index 11 is the Jack in both.
    /// </summary>
    static readonly LocKey.KTR[] rankKeys =
    [
        LocKey.KTR.INVALID_KEY, LocKey.KTR.ACE, LocKey.KTR.RANK_2, LocKey.KTR.RANK_3, LocKey.KTR.RANK_4, LocKey.KTR.RANK_5, LocKey.KTR.RANK_6,
        LocKey.KTR.RANK_7, LocKey.KTR.RANK_8, LocKey.KTR.RANK_9, LocKey.KTR.RANK_10, LocKey.KTR.JACK, LocKey.KTR.QUEEN, LocKey.KTR.KING,
    ];

    public static LocKey.KTR GetLocKeyForCardSuit(Suit suitToConvert) => suitToConvert switch
    {
        Suit.Spades => LocKey.KTR.CARD_SUIT_SPADES,
        Suit.Diamonds => LocKey.KTR.CARD_SUIT_DIAMONDS,
        Suit.Clubs => LocKey.KTR.CARD_SUIT_CLUBS,
        Suit.Hearts => LocKey.KTR.CARD_SUIT_HEARTS,
        _ => LocKey.KTR.INVALID_KEY,
    };

    /// <summary>
    /// A rank outside Ace to King gives INVALID_KEY without a log entry; GetCardRankName is the one
    /// that warns.
    /// </summary>
    public static LocKey.KTR GetLocKeyForCardRank(Rank rankToConvert) => IsReal(rankToConvert) ? rankKeys[(int)rankToConvert] : LocKey.KTR.INVALID_KEY;

    public static string GetCardSuitName(Suit suit) => KTRLocalization.GetTranslatedValue(GetLocKeyForCardSuit(suit));

    public static string GetCardRankName(Rank rank)
    {
        if (IsReal(rank)) return KTRLocalization.GetTranslatedValue(GetLocKeyForCardRank(rank));

        KTRLogger.LogWarning("Unable to convert card rank to localized key: " + rank);
        // Falls back to the bare number, so that a label still shows something: Total gives "14".
        return ((int)rank).ToString();
    }

    /// <summary>
    /// Whatever is not Diamonds or Hearts counts as black, None included; suitColor therefore tests
    /// for None before it asks here.
    /// </summary>
    public static SuitColor GetStandardColorForSuit(Suit suit) => suit is Suit.Diamonds or Suit.Hearts ? SuitColor.Red : SuitColor.Black;

    public static string GetCardRankCardText(Rank rank) => IsReal(rank) ? rankTexts[(int)rank] : "";

    public static string GetCardSuitSymbol(Suit suit) => suit switch
    {
        Suit.Spades => "♠",
        Suit.Diamonds => "♦",
        Suit.Clubs => "♣",
        Suit.Hearts => "♥",
        _ => "",
    };

    /// <summary>The name of the suit's picture in rich text.</summary>
    public static string GetCardSuitTMPSpriteName(Suit suit) => suit is > Suit.None and < Suit.Total ? suit.ToString() : "";

    public static string GetCardSuitColorTMPColor(SuitColor color) => color == SuitColor.Red ? "#FF0016" : "#050606";

    /// <summary>Rank and suit as rich text.</summary>
    public static string FormatCardToTMPLabel(Suit suit, Rank rank, bool colorize = true)
    {
        var sprite = GetCardSuitTMPSpriteName(suit);
        if (!colorize) return $"{GetCardRankCardText(rank)}<sprite name=\"{sprite}\">";

        var color = GetCardSuitColorTMPColor(GetStandardColorForSuit(suit));
        // The colour is written twice, once around the whole for the rank and once on the sprite
        // for the suit. The Ten of Hearts is "10" and the sprite Hearts, both in #FF0016.
        return $"<color={color}>{GetCardRankCardText(rank)}<sprite name=\"{sprite}\" color={color}></color>";
    }

    /// <summary>
    /// A suit outside the four still gives a label, with an empty sprite name and the dark colour.
    /// </summary>
    public static string FormatSuitToTMPLabel(Suit suit) =>
        $"<sprite name=\"{GetCardSuitTMPSpriteName(suit)}\" color={GetCardSuitColorTMPColor(GetStandardColorForSuit(suit))}>";

    public static string FormatSuitToOutlinedTMPLabel(Suit suit) => $"<sprite=\"FontSuits2Color\" name=\"{GetCardSuitTMPSpriteName(suit)}\">";
    public static string FormatSuitToGoldTMPLabel(Suit suit) => $"<sprite=\"FontSuitsGold\" name=\"{GetCardSuitTMPSpriteName(suit)}\">";

    public string FormatToTMPLabel(bool colorize = true) => FormatCardToTMPLabel(suit, rank, colorize);

    /// <summary>The rank and the first letter of the suit.</summary>
    public string ToSimpleString() => GetCardRankCardText(rank) + GetCardSuitTMPSpriteName(suit).FirstOrDefault().ToString().TrimEnd('\0');

    /// <summary>
    /// Leaves out both ends, None and Total. The remaining 1 to 13 are the entries with a real text
    /// or key, so an index that passes here fits both arrays.
    /// </summary>
    static bool IsReal(Rank rank) => rank is > Rank.None and < Rank.Total;
}
