using Gildrun.Core;

namespace Gildrun.Events;

// The way of the pieces: a win puts them into the box, they come out of it beside the board, and from there into their places.
public sealed partial class KTRJigsawEventInstance
{
    public const int HOLDING_AREA_CAPACITY = 6;
    public const int NoPiece = -1;

    /// <summary>Pieces of the present picture that lie beside the board, by their places there.</summary>
    public int[] holdingAreaPieces { get; } = [.. Enumerable.Repeat(NoPiece, HOLDING_AREA_CAPACITY)];

    public IEnumerable<int> GetPiecesInHoldingArea() => holdingAreaPieces.Where(static piece => piece != NoPiece);

    public int GetTotalNumberOfPieces() => puzzleData.Sum(static puzzle => puzzle.GetNumberOfPieces());
    public int GetTotalCompletedPieces() => puzzleData.Sum(static puzzle => puzzle.completedPieceList.Count);
    public int GetTotalPendingAwardedPieces() => puzzleData.Sum(static puzzle => puzzle.pendingAwardedPieces.Count);
    public int GetNumPiecesNotPlaced() => GetTotalPendingAwardedPieces() + GetPiecesInHoldingArea().Count();
    public int GetTotalNumPiecesAwarded() => GetTotalCompletedPieces() + GetNumPiecesNotPlaced();
    public int GetTotalNumPiecesLeft() => GetTotalNumberOfPieces() - GetTotalNumPiecesAwarded();

    public int GetNumPiecesAwardedForPuzzleIndex(int index)
    {
        var puzzle = puzzleData[index];
        return puzzle.completedPieceList.Count + puzzle.pendingAwardedPieces.Count + (index == currentPuzzleIndex ? GetPiecesInHoldingArea().Count() : 0);
    }

    /// <summary>Puts pieces into the box. What the present picture doesn't need is for the next ones.</summary>
    /// <returns>What was given, as far as there was any left.</returns>
    public List<(int Puzzle, int Piece)> AwardNewPieces(int count)
    {
        var given = new List<(int, int)>();
        for (var puzzle = currentPuzzleIndex; puzzle < puzzleData.Count && given.Count < count; puzzle++)
            while (given.Count < count && AwardNewPiece(puzzle) is var piece and not NoPiece) given.Add((puzzle, piece));
        return given;
    }

    /// <summary>Takes pieces out of the box, the latest first, as many as there is room for beside the board.</summary>
    /// <returns>The places where they lie now.</returns>
    public List<int> TransferPiecesToHoldingArea()
    {
        var (box, filled) = (GetCurrentPuzzleData().pendingAwardedPieces, new List<int>());
        for (var slot = 0; slot < holdingAreaPieces.Length && box.Count > 0; slot++)
        {
            if (holdingAreaPieces[slot] != NoPiece) continue;

            holdingAreaPieces[slot] = box[^1];
            box.RemoveAt(box.Count - 1);
            filled.Add(slot);
        }
        return filled;
    }

    /// <summary>Puts a piece that lies beside the board into its place; false when it doesn't lie there.</summary>
    public bool PlacePieceByPuzzleIndex(int piece)
    {
        var slot = Array.IndexOf(holdingAreaPieces, piece);
        if (piece == NoPiece || slot < 0) return false;

        holdingAreaPieces[slot] = NoPiece;
        Place(piece);
        return true;
    }

    /// <summary>Puts all pieces of the present picture that are in the box into their places, and says which.</summary>
    public int[] PlacePendingPieces()
    {
        int[] pieces = [.. GetCurrentPuzzleData().pendingAwardedPieces];
        GetCurrentPuzzleData().pendingAwardedPieces.Clear();
        foreach (var piece in pieces) Place(piece);
        return pieces;
    }

    void Place(int piece)
    {
        GetCurrentPuzzleData().completedPieceList.Add(piece);
        UpdateEventProgress();
        KTRJigsawEventsManager.instance.OnPiecePlaced(this);
    }

    int AwardNewPiece(int index)
    {
        var puzzle = puzzleData[index];
        var open = Enumerable.Range(0, puzzle.GetNumberOfPieces()).Except(puzzle.completedPieceList).Except(puzzle.pendingAwardedPieces);
        if (index == currentPuzzleIndex) open = open.Except(holdingAreaPieces);
        // The first one is from the middle, which tells most of a picture.
        if (GetNumPiecesAwardedForPuzzleIndex(index) == 0) open = open.Where(puzzle.shape.IsInterior);
        var choice = open.ToArray();
        if (choice.Length == 0) return NoPiece;

        var piece = choice.SelectRandom();
        puzzle.pendingAwardedPieces.Add(piece);
        return piece;
    }
}
