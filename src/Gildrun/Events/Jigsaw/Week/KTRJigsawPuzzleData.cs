using Gildrun.Core;
using Gildrun.Puzzles;

namespace Gildrun.Events;

/// <summary>A picture of the week: how it is cut, which pieces lie in their places, and which still wait in the box.</summary>
public sealed class KTRJigsawPuzzleData : KTRISaveable
{
    const string PUZZLE_ROWS_KEY = "PuzzleEventRows";
    const string PUZZLE_COLS_KEY = "PuzzleEventCols";
    const string PUZZLE_LAYOUT_KEY = "PuzzleEventPieces";
    const string COMPLETED_PIECE_LIST_KEY = "completedPieceListKey";
    const string PENDING_AWARDED_PIECES_KEY = "PendingAwardedPieces";
    const string REWARD_COLLECTED_KEY = "RewardCollected";

    public const int MIN_PUZZLE_SIZE = 3, MAX_PUZZLE_SIZE = 9;

    /// <summary>To be loaded.</summary>
    public KTRJigsawPuzzleData() { }

    public KTRJigsawPuzzleData(KTRPuzzleShape shape) => this.shape = shape;

    public KTRPuzzleShape shape { get; private set; } = new(MIN_PUZZLE_SIZE, MIN_PUZZLE_SIZE);

    /// <summary>On the board.</summary>
    public HashSet<int> completedPieceList { get; } = [];

    /// <summary>Won, and not yet out of the box; the latest is the last one.</summary>
    public List<int> pendingAwardedPieces { get; } = [];

    /// <summary>The finished picture is in the player's collection.</summary>
    public bool rewardCollected { get; set; }

    public int GetNumberOfPieces() => shape.numPieces;
    public bool IsPuzzleCompleted() => completedPieceList.Count >= GetNumberOfPieces();

    /// <param name="missing">Pieces that don't count yet.</param>
    public float GetPuzzleProgress(int missing = 0) => (float)(completedPieceList.Count - missing) / GetNumberOfPieces();

    /// <summary>As if nothing had been won yet.</summary>
    public void Reset()
    {
        completedPieceList.Clear();
        pendingAwardedPieces.Clear();
        rewardCollected = false;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(PUZZLE_ROWS_KEY, shape.numPuzzlePieceRows);
        writer.SetInt(PUZZLE_COLS_KEY, shape.numPuzzlePieceCols);
        writer.SetString(PUZZLE_LAYOUT_KEY, KTRUtil.SerializeIntArrayToString(shape.pieceArray));
        writer.SetString(COMPLETED_PIECE_LIST_KEY, KTRUtil.SerializeIntArrayToString(completedPieceList));
        writer.SetString(PENDING_AWARDED_PIECES_KEY, KTRUtil.SerializeIntArrayToString(pendingAwardedPieces));
        writer.SetBool(REWARD_COLLECTED_KEY, rewardCollected);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        shape = new(ReadSide(PUZZLE_ROWS_KEY), ReadSide(PUZZLE_COLS_KEY), KTRUtil.DeserializeStringToIntArray(reader.GetString(PUZZLE_LAYOUT_KEY, "")));
        Reset();
        completedPieceList.UnionWith(shape.ReadPieces(reader.GetString(COMPLETED_PIECE_LIST_KEY, "")));
        pendingAwardedPieces.AddRange(shape.ReadPieces(reader.GetString(PENDING_AWARDED_PIECES_KEY, "")).Except(completedPieceList));
        rewardCollected = reader.GetBool(REWARD_COLLECTED_KEY, false);

        int ReadSide(string key) => Math.Clamp(reader.GetInt(key, 0), MIN_PUZZLE_SIZE, MAX_PUZZLE_SIZE);
    }
}
