namespace Gildrun.CardGame;

/// <summary>A game as somebody has played it, for others to play against. Servers know the fields by their names.</summary>
public sealed class KTRMultiplayerGhostMatch
{
    /// <summary>By what the server knows the match; below 0 it wants no report.</summary>
    public int matchId;

    /// <summary>Above 1 the moves come slower than they were made.</summary>
    public float timeScale = 1;
    public string gameOptions = "";
    public string opponentDisplayName = "";
    public string deckString = "";

    /// <summary>In seconds.</summary>
    public float playTime;
    public string source = "";
    public string platform = "";
    public List<KTRMiniMoveData> opponentMiniMoves = [];
    public KTRMultiplayerPlayerState matchResult;

    List<KTRMoveData>? _opponentMoves;

    public IReadOnlyList<KTRMoveData> opponentMoves => _opponentMoves ??= KTRMoveData.FromMiniMoveData(opponentMiniMoves) ?? [];
}
