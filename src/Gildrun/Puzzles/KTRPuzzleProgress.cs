using Gildrun.Core;

namespace Gildrun.Puzzles;

/// <summary>A picture, and the pieces of it that the player has.</summary>
public sealed class KTRPuzzleProgress : KTRISaveable
{
    const string PUZZLE_DESCRIPTOR_ID_KEY = "puzzleDescriptorIdKey";
    const string COMPLETED_PIECE_LIST_KEY = "completedPieceListKey";
    // The middle tells most of a picture: some of it comes at once, and some is worth waiting for.
    const int NUM_INNER_PIECES_TO_UNLOCK_FIRST = 2;
    const int NUM_INNER_PIECES_TO_LEAVE_FOR_LAST = 2;

    readonly List<int> pieces = [];

    public KTRPuzzleDescriptor puzzleDescriptor { get; private set; } = null!;
    public KTRPuzzleShape puzzleShape => puzzleDescriptor.puzzleShape;

    /// <summary>In the order in which they came.</summary>
    public IReadOnlyList<int> completedPieceList => pieces;

    public int GetNumPiecesCompleted() => pieces.Count;
    public bool IsCompleted() => pieces.Count >= puzzleShape.numPieces;

    /// <summary>Begins a picture, or shows a whole one.</summary>
    public void InitWithPuzzleDescriptor(KTRPuzzleDescriptor descriptor, bool setAllPiecesCompleted)
    {
        puzzleDescriptor = descriptor;
        pieces.Clear();
        if (setAllPiecesCompleted) pieces.AddRange(Enumerable.Range(0, puzzleShape.numPieces));
    }

    /// <summary>Adds a piece and returns its number. There must be one left.</summary>
    public int AwardNewPiece()
    {
        var open = Enumerable.Range(0, puzzleShape.numPieces).Except(pieces).ToArray();
        var (inner, edge) = (Array.FindAll(open, puzzleShape.IsInterior), Array.FindAll(open, piece => !puzzleShape.IsInterior(piece)));
        var choice = pieces.Count < Math.Min(inner.Length, NUM_INNER_PIECES_TO_UNLOCK_FIRST) || edge.Length == 0 ? inner
            : inner.Length <= NUM_INNER_PIECES_TO_LEAVE_FOR_LAST ? edge
            : open;
        var piece = choice.SelectRandom();
        pieces.Add(piece);
        return piece;
    }

    /// <summary>Takes those of the same picture that came elsewhere.</summary>
    public void AddPiecesOf(KTRPuzzleProgress? other)
    {
        if (other?.puzzleDescriptor == puzzleDescriptor) pieces.AddRange(other.pieces.Except(pieces).ToArray());
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(PUZZLE_DESCRIPTOR_ID_KEY, puzzleDescriptor.uniqueId);
        writer.SetString(COMPLETED_PIECE_LIST_KEY, KTRUtil.SerializeIntArrayToString(pieces));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        InitWithPuzzleDescriptor(KTRPuzzleManager.instance.GetPuzzleDescriptorFromPuzzleId(reader.GetInt(PUZZLE_DESCRIPTOR_ID_KEY, 0)), setAllPiecesCompleted: false);
        pieces.AddRange(puzzleShape.ReadPieces(reader.GetString(COMPLETED_PIECE_LIST_KEY, "")).Distinct());
    }
}
