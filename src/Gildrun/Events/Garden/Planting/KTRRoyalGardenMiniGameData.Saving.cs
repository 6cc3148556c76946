/*
 * Writes a garden under numbered keys and reads it back, dropping records that can't be used.
 * Loading calls Begin with the saved size first, since both the check of the pieces and the length
 * test in SetData depend on the size of revealedSpots.
 */
using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.Events;

public sealed partial class KTRRoyalGardenMiniGameData : KTRISaveable
{
    const string GRID_WIDTH_KEY = "gridWidth";
    const string GRID_HEIGHT_KEY = "gridHeight";
    const string BOARD_PIECE_KEY = "boardPiece";
    const string BOARD_DECORATION_KEY = "boardDecoration";
    const string REVEALED_SPOTS_KEY = "revealedSpots";
    const string REWARD_COLLECTED_KEY = "RewardCollected";

    public void SaveMyData(KTRIStorageWriter writer)
    {
        // An unplanted garden writes nothing, and where no width is stored, loading takes it as 0
        // and leaves the garden unplanted.
        if (gridWidth == 0) return;

        writer.SetInt(GRID_WIDTH_KEY, gridWidth);
        writer.SetInt(GRID_HEIGHT_KEY, gridHeight);
        for (var i = 0; i < boardPieces.Count; i++) writer.SetString(BOARD_PIECE_KEY + i, RecordText.Write(boardPieces[i]));
        for (var i = 0; i < boardDecorations.Count; i++) writer.SetString(BOARD_DECORATION_KEY + i, RecordText.Write(boardDecorations[i]));
        writer.SetString(REVEALED_SPOTS_KEY, KTRUtil.SerializeBoolArrayToString(revealedSpots.GetData()));
        writer.SetBool(REWARD_COLLECTED_KEY, rewardCollected);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        var (width, height) = (reader.GetInt(GRID_WIDTH_KEY, 0), reader.GetInt(GRID_HEIGHT_KEY, 0));
        // A side below 1 or above MaxSide counts as no garden at all, and nothing more is read.
        var isPlanted = width is >= 1 and <= MaxSide && height is >= 1 and <= MaxSide;
        Begin(isPlanted ? width : 0, isPlanted ? height : 0);
        if (!isPlanted) return;

        // What doesn't lie within the garden could never be found.
        boardPieces.AddRange(Read<KTRRoyalGardenMiniGamePiece>(reader, BOARD_PIECE_KEY, "piece")
            .Where(piece => piece.positions.Count > 0 && piece.positions.TrueForAll(revealedSpots.Contains)));
        boardDecorations.AddRange(Read<KTRRoyalGardenMiniGameDecoration>(reader, BOARD_DECORATION_KEY, "decoration"));
        // SetData ignores a wrong number of spots, and the garden then keeps those it had after
        // Begin.
        revealedSpots.SetData(KTRUtil.DeserializeStringToBoolArray(reader.GetString(REVEALED_SPOTS_KEY, "")));
        rewardCollected = reader.GetBool(REWARD_COLLECTED_KEY, false);
    }

    static IEnumerable<T> Read<T>(KTRIStorageReader reader, string key, string kind) where T : class
    {
        // Ends at the first missing number, so saving has to count from 0 without gaps. A broken
        // record is logged and skipped, and those after it are still read.
        for (var i = 0; reader.HasKey(key + i); i++)
        {
            var text = reader.GetString(key + i, "") ?? "";
            if (Parse<T>(text) is { } record) yield return record;
            else KTRLogger.LogErrorFormat("Unable to deserialize board {0} from json string {1}", kind, text);
        }
    }

    /// <summary>
    /// Separate from Read because yield return may not stand in a try block that has a catch.
    /// </summary>
    static T? Parse<T>(string text) where T : class
    {
        try
        {
            return RecordText.Read<T>(text);
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
