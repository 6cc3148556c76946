using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRDealBase
{
    /// <summary>A card in the order of a deal. Its code has two characters, the rank and the number of the suit: T4 is the Ten of Hearts.</summary>
    public readonly record struct CardRankSuit(KTRCard.Rank rank, KTRCard.Suit suit)
    {
        const string RankCharacters = "?123456789TJQK";

        public CardRankSuit(KTRCard card) : this(card.rank, card.suit) { }

        public CardRankSuit(char encodedRank, char encodedSuit)
            : this(GetRankForEncodedCharacter(encodedRank), GetSuitForEncodedCharacter(encodedSuit)) { }

        public static KTRCard.Rank GetRankForEncodedCharacter(char encodedRank) =>
            encodedRank == 'A' ? KTRCard.Rank.Ace : (KTRCard.Rank)Math.Max(0, RankCharacters.IndexOf(encodedRank));

        public static KTRCard.Suit GetSuitForEncodedCharacter(char encodedSuit) =>
            char.IsAsciiDigit(encodedSuit) ? (KTRCard.Suit)(encodedSuit - '0') : KTRCard.Suit.None;

        public string ToEncodedString()
        {
            var isValid = rank is >= KTRCard.Rank.Ace and <= KTRCard.Rank.King && suit is >= KTRCard.Suit.Spades and <= KTRCard.Suit.Hearts;
            if (!isValid) KTRLogger.LogError($"Attempting to encoded a CardRankSuit without valid suit and/or rank. Rank= {rank}, Suit= {suit}");
            return $"{(rank is >= KTRCard.Rank.Ace and <= KTRCard.Rank.King ? RankCharacters[(int)rank] : '1')}{(int)suit}";
        }
    }
}
