/*
 * Saves and loads the state of a week: its pictures, the present one, the pieces beside the board
 * and what a win brings. Loading goes from the pictures to the index and then to the holding area,
 * as each step is checked against the one before. Values out of range are clamped or dropped.
 */
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRJigsawEventInstance
{
    const string PUZZLE_INDEX_KEY = "PuzzleIndex";
    const string NUM_PUZZLES_IN_EVENT_KEY = "NumPuzzlesInEvent";
    const string PUZZLE_INDEX_PREFIX_KEY = "PuzzleEventPuzzle{0}.";
    const string HOLDING_AREA_PIECES_KEY = "HoldingAreaPieces";
    const string PIECES_TO_AWARD_KEY = "PiecesToAward";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        writer.SetInt(PUZZLE_INDEX_KEY, currentPuzzleIndex);
        writer.SetInt(NUM_PUZZLES_IN_EVENT_KEY, puzzleData.Count);
        // The prefix keeps the pictures apart, since each writes the same keys: the first one's
        // begin with "PuzzleEventPuzzle0.".
        for (var i = 0; i < puzzleData.Count; i++) writer.SaveMyDataWithPrefix(puzzleData[i], string.Format(PUZZLE_INDEX_PREFIX_KEY, i));
        writer.SetString(HOLDING_AREA_PIECES_KEY, KTRUtil.SerializeIntArrayToString(holdingAreaPieces));
        writer.SetInt(PIECES_TO_AWARD_KEY, numPiecesToAward);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        var pictures = eventDefinition?.jigsawPuzzleAssets.Count ?? 0;
        // No more pictures than the definition has: 5 saved with 3 defined gives 3, and without a
        // definition there are none.
        puzzleData = [.. Enumerable.Range(0, Math.Clamp(reader.GetInt(NUM_PUZZLES_IN_EVENT_KEY, 0), 0, pictures))
            .Select(i => Load(reader, string.Format(PUZZLE_INDEX_PREFIX_KEY, i)))];
        // A week had one picture once, whose keys stood beside the others.
        if (puzzleData.Count == 0 && pictures > 0 && reader.GetInt("PuzzleEventRows", 0) > 0) puzzleData = [Load(reader, "")];
        // Math.Max keeps the upper bound at 0 when there are no pictures; Math.Clamp throws if it
        // is below the lower one.
        currentPuzzleIndex = Math.Clamp(reader.GetInt(PUZZLE_INDEX_KEY, 0), 0, Math.Max(0, puzzleData.Count - 1));
        // Only now, because the pieces are checked against the picture at currentPuzzleIndex.
        LoadHoldingArea(KTRUtil.DeserializeStringToIntArray(reader.GetString(HOLDING_AREA_PIECES_KEY, "")));
        numPiecesToAward = reader.GetInt(PIECES_TO_AWARD_KEY, 1);
    }

    static KTRJigsawPuzzleData Load(KTRIStorageReader reader, string prefix)
    {
        var puzzle = new KTRJigsawPuzzleData();
        reader.LoadMyDataWithPrefix(puzzle, prefix);
        return puzzle;
    }

    // Only what is nowhere else, and can be put into a place.
    void LoadHoldingArea(int[] pieces)
    {
        // Whatever is refused below leaves its slot empty.
        Array.Fill(holdingAreaPieces, NoPiece);
        if (puzzleData.Count == 0) return;

        var puzzle = GetCurrentPuzzleData();
        // Pieces keep their slots: for nine pieces, all still open, a saved 4, 4, 12 leaves 4 in
        // the first slot and the others empty.
        for (var slot = 0; slot < Math.Min(pieces.Length, HOLDING_AREA_CAPACITY); slot++)
            if (pieces[slot] >= 0 && pieces[slot] < puzzle.GetNumberOfPieces() && !holdingAreaPieces.Contains(pieces[slot])
                && !puzzle.completedPieceList.Contains(pieces[slot]) && !puzzle.pendingAwardedPieces.Contains(pieces[slot]))
                holdingAreaPieces[slot] = pieces[slot];
    }
}
