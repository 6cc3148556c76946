using System.Globalization;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A move, as undo, saved games and solutions know it. It names piles by their index on the layout on which it was made.</summary>
public sealed class KTRMoveData
{
    // Saved games know the fields by these names.
    public int fromStackIdx;

    /// <summary>-1 when the cards went nowhere.</summary>
    public int toStackIdx;
    public int numCards;

    /// <summary>What this game calls the kind of move; -1 when nobody said.</summary>
    public int type = -1;

    /// <summary>The record tells that an earlier move was taken back.</summary>
    public bool isUndo;

    /// <summary>Seconds played until then.</summary>
    public float gameplayTimestamp;

    public KTRMoveData() { }

    public KTRMoveData(KTRCardStack fromStack, KTRCardStack toStack, int numCards, float gameplayTimestamp, int type, bool isUndo)
        : this(fromStack.stackIndex, toStack.stackIndex, numCards, gameplayTimestamp, type, isUndo) { }

    public KTRMoveData(int fromStackIdx, int toStackIdx, int numCards, float gameplayTimestamp, int type, bool isUndo)
    {
        this.fromStackIdx = fromStackIdx;
        this.toStackIdx = toStackIdx;
        this.numCards = numCards;
        this.gameplayTimestamp = gameplayTimestamp;
        this.type = type;
        this.isUndo = isUndo;
    }

    public KTRMoveData(KTRMiniMoveData mini)
        : this(mini.f, mini.o, mini.c, mini.s.ToFloat(0), mini.t, mini.u == KTRMiniMoveData.Undo) { }

    public static List<KTRMiniMoveData>? ToMiniMoveData(IEnumerable<KTRMoveData>? moves) =>
        moves?.Select(static move => new KTRMiniMoveData(move)).ToList();

    public static List<KTRMoveData>? FromMiniMoveData(IEnumerable<KTRMiniMoveData>? moves) =>
        moves?.Select(static move => new KTRMoveData(move)).ToList();

    public override string ToString() => string.Create(CultureInfo.InvariantCulture,
        $"[KTRMoveData: fromStackIdx={fromStackIdx}, toStackIdx={toStackIdx}, numCards={numCards}, " +
        $"type={type} timestamp={gameplayTimestamp} isUndo={isUndo}]");
}
