using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRDealBase
{
    /// <summary>A card in the order of a deal. Its code has two characters, the rank and the number of the suit: T4 is the Ten of Hearts.</summary>
    public readonly record struct CardRankSuit(Rank rank, Suit suit)
    {
        const string RankCharacters = "?123456789TJQK";

        public CardRankSuit(KTRCard card) : this(card.rank, card.suit) { }

        public CardRankSuit(char encodedRank, char encodedSuit)
            : this(GetRankForEncodedCharacter(encodedRank), GetSuitForEncodedCharacter(encodedSuit)) { }

        public static Rank GetRankForEncodedCharacter(char encodedRank) =>
            encodedRank == 'A' ? Rank.Ace : (Rank)Math.Max(0, RankCharacters.IndexOf(encodedRank));

        public static Suit GetSuitForEncodedCharacter(char encodedSuit) =>
            char.IsAsciiDigit(encodedSuit) ? (Suit)(encodedSuit - '0') : Suit.None;

        public string ToEncodedString()
        {
            var isValid = rank is >= Rank.Ace and <= Rank.King && suit is >= Suit.Spades and <= Suit.Hearts;
            if (!isValid) KTRLogger.LogError($"Attempting to encoded a CardRankSuit without valid suit and/or rank. Rank= {rank}, Suit= {suit}");
            return $"{(rank is >= Rank.Ace and <= Rank.King ? RankCharacters[(int)rank] : '1')}{(int)suit}";
        }
    }
}
