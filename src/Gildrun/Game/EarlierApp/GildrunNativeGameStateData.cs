
namespace Gildrun.Game;

/// <summary>The game in progress of the earlier app.</summary>
sealed record GildrunNativeGameStateData
{
    const int CardCount = 52;

    public GildrunNativeGameStateData(NativeFileReader file)
    {
        gameTime = file.ReadNumber();
        gameMoveCount = file.ReadNumber();
        gameScore = file.ReadNumber();
        deckCycle = file.ReadNumber();
        isEasyModeOn = file.ReadFlag();
        isRelaxedModeOn = file.ReadFlag();
        for (var i = 0; i < cards.Length; i++)
        {
            file.SkipPadding();
            cards[i] = new(file);
        }
    }

    /// <summary>The piles of this file.</summary>
    public enum Pile { Tableau = 0, Foundation = 1, StockAndFirstWaste = 2, SecondWaste = 3 }

    /// <summary>In seconds.</summary>
    public int gameTime { get; }
    public int gameMoveCount { get; }
    public int gameScore { get; }

    /// <summary>Passes through the stock.</summary>
    public int deckCycle { get; }
    public bool isEasyModeOn { get; }
    public bool isRelaxedModeOn { get; }

    /// <summary>In the order of the deal.</summary>
    public CardPosStruct[] cards { get; } = new CardPosStruct[CardCount];

    /// <summary>A damaged file may hold anything else, too; and a table without cards is won.</summary>
    public bool IsGame => cards.Select(static card => (card.rank, card.suit)).Distinct().Count() == CardCount
        && Array.TrueForAll(cards, static card => card is { rank: >= Rank.Ace and <= Rank.King, suit: >= Suit.Spades and <= Suit.Hearts, IsPlaced: true })
        && Array.Exists(cards, static card => card.stack == Pile.Tableau);

    /// <summary>A card and its place.</summary>
    public readonly record struct CardPosStruct
    {
        const int Rows = 7;

        public CardPosStruct(NativeFileReader file)
        {
            rank = (Rank)file.ReadNumber();
            suit = (Suit)file.ReadNumber();
            stack = (Pile)file.ReadNumber();
            index = file.ReadNumber();
            tRank = file.ReadNumber();
            isBackShowing = file.ReadFlag();
            isMoveable = file.ReadFlag();
        }

        public Rank rank { get; }
        public Suit suit { get; }
        public Pile stack { get; }

        /// <summary>In its pile; in the layout, its row from the top.</summary>
        public int index { get; }

        /// <summary>The place in that row.</summary>
        public int tRank { get; }
        public bool isBackShowing { get; }
        public bool isMoveable { get; }

        public bool IsPlaced => stack == Pile.Tableau ? index < Rows && tRank <= index : stack <= Pile.SecondWaste;
    }
}
