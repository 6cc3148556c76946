/*
 * Reads the earlier app's move log, one move after another until the file ends. Each move takes
 * seven bytes, and its pile codes are turned into this game's stack types.
 */
using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>The moves of that game. They name piles otherwise than its table does.</summary>
sealed record GildrunNativeMoveLogData
{
    /// <summary>
    /// The loop ends even on a damaged file, since each read moves on while bytes remain. Ten bytes
    /// give two moves: the second has its rank, suit and target pile, and the rest reads as 0.
    /// </summary>
    public GildrunNativeMoveLogData(NativeFileReader file)
    {
        while (file.HasMore) movesMade.Add(new(file));
    }

    public List<MoveLog> movesMade { get; } = [];

    /// <summary>
    /// Here 1 means the waste, whereas in the saved table 1 is the foundation, so the two codings
    /// must not be mixed. Unknown codes, and the 0 of a cut-off move, become DEFAULT.
    /// </summary>
    public static KTRCardStack.StackType GetStackTypeFromNative(byte code) => code switch
    {
        1 => KTRCardStack.StackType.WASTE,
        2 => KTRCardStack.StackType.STOCK,
        3 => KTRCardStack.StackType.TABLEAU,
        4 => KTRCardStack.StackType.FOUNDATION,
        _ => KTRCardStack.StackType.DEFAULT,
    };

    public sealed record MoveLog
    {
        public MoveLog(NativeFileReader file)
        {
            cardRank = (Rank)file.ReadByte();
            cardSuit = (Suit)file.ReadByte();
            addStack = GetStackTypeFromNative(file.ReadByte());
            removeStack = GetStackTypeFromNative(file.ReadByte());
            removeTableauRank = file.ReadByte();
            removeTableauLoc = file.ReadByte();
            flippedWsToSs = file.ReadFlag();
        }

        public Rank cardRank { get; }
        public Suit cardSuit { get; }
        public KTRCardStack.StackType addStack { get; }
        public KTRCardStack.StackType removeStack { get; }

        /// <summary>Its row in the layout, and the place there.</summary>
        public byte removeTableauRank { get; }
        public byte removeTableauLoc { get; }

        /// <summary>The waste became the stock again.</summary>
        public bool flippedWsToSs { get; }
    }
}
