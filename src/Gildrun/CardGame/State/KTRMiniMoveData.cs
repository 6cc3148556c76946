using System.Globalization;

namespace Gildrun.CardGame;

/// <summary>A move in the short form in which solutions travel. The letters are the names in the text.</summary>
public sealed class KTRMiniMoveData
{
    internal const char Undo = 't';

    public int f, o, c, t;
    public char u = 'f';

    /// <summary>Seconds with two decimals.</summary>
    public string s = "";

    public KTRMiniMoveData() { }

    public KTRMiniMoveData(KTRMoveData move)
    {
        (f, o, c, t) = (move.fromStackIdx, move.toStackIdx, move.numCards, move.type);
        if (move.isUndo) u = Undo;
        s = move.gameplayTimestamp.ToString("F2", CultureInfo.InvariantCulture);
    }

    public static string ConvertListToJson(List<KTRMiniMoveData> moves) => RecordText.Write(moves);
}
