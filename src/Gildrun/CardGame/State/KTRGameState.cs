using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A table as it was left: where each card lies, and the moves that led there. Damaged texts set <see cref="loadingError"/>.</summary>
public abstract class KTRGameState : KTRISaveable
{
    protected const string MOVES_KEY = "GameStateUndos";

    const string CARDS_KEY = "GameStateCards";
    const string TOTAL_MOVES_KEY = "GameStateTotalMoves";
    const string LAYOUT_ID_KEY = "GameStateLayoutId";
    const int NumbersInCard = 4;

    public GameStateCard[] cards = [];

    /// <summary>What can still be taken back, the oldest first.</summary>
    public KTRMoveData[] movesStack = [];

    /// <summary>All that was done, undos too, the oldest first.</summary>
    public KTRMoveData[] totalMovesStack = [];
    public int layoutId = -1;

    public bool loadingError { get; protected set; }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (cards.Length == 0) return;

        writer.SetString(CARDS_KEY, KTRUtil.SerializeIntArrayToString(
            cards.SelectMany(static card => (int[])[card.rank, card.suit, card.stackIndex, card.indexInStack])));
        writer.SetString(TOTAL_MOVES_KEY, RecordText.Write(new MovesList { moveData = totalMovesStack }));
        SaveUndoStack(writer);
        writer.SetInt(LAYOUT_ID_KEY, layoutId);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        layoutId = reader.GetInt(LAYOUT_ID_KEY, -1);
        loadingError = layoutId == -1 || !LoadCards(reader) || !LoadUndoStack(reader);
        if (!loadingError) LoadTotalMovesList(reader);
    }

    protected abstract void SaveUndoStack(KTRIStorageWriter writer);

    /// <summary>False when the text is damaged.</summary>
    protected abstract bool LoadUndoStack(KTRIStorageReader reader);

    bool LoadCards(KTRIStorageReader reader)
    {
        var text = reader.GetString(CARDS_KEY, null) ?? "";
        cards = [.. KTRUtil.ParseListOfIntArraysFromString(text, NumbersInCard)
            .Select(static card => new GameStateCard(card[0], card[1], card[2], card[3]))];
        if (cards.Length > 0) return true;

        KTRLogger.LogError("Error loading GameState\nCards = " + text);
        return false;
    }

    /// <summary>Only reports need these moves, so that a damaged list costs no game.</summary>
    void LoadTotalMovesList(KTRIStorageReader reader)
    {
        var text = reader.GetString(TOTAL_MOVES_KEY, null) ?? "";
        try
        {
            totalMovesStack = text.Length == 0 ? [] : RecordText.Read<MovesList>(text)?.moveData ?? [];
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
        }
        if (totalMovesStack.Length == 0 || totalMovesStack.Contains(null)) totalMovesStack = [.. movesStack];
    }

    /// <summary>A card and its place. A card without rank and suit is an empty entry or a wildcard.</summary>
    public readonly record struct GameStateCard(int rank, int suit, int stackIndex, int indexInStack);

    sealed class MovesList
    {
        public KTRMoveData[] moveData = [];
    }
}
