using System.Text.Json;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>What the player has won without a name. It stands on the boards here, and is told to nobody until there is one.</summary>
sealed class NamelessWins : KTRISaveable
{
    const string Key = "DailyChallengeNamelessWins";

    // One for each day of some years. All of them are in each save.
    const int MostWins = 1000;

    List<Win> wins = [];

    public sealed class Win
    {
        public int deal, score, time, moves, undosUsed, hintsUsed;
        public bool wasReplay;

        public KTRGameWonResult Result => new(wasReplay, score, time, moves, undosUsed, hintsUsed, false, false, false);
    }

    /// <summary>The oldest first.</summary>
    public IReadOnlyList<Win> All => wins;

    public void Add(int deal, KTRGameWonResult won)
    {
        wins.Add(new()
        {
            deal = deal, score = won.score, time = won.time, moves = won.moves, undosUsed = won.undosUsed, hintsUsed = won.hintsUsed, wasReplay = won.wasReplay,
        });
        if (wins.Count > MostWins) wins.RemoveAt(0);
    }

    public void Remove(Win win) => wins.Remove(win);
    public void Clear() => wins.Clear();

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(Key, RecordText.Write(wins));

    public void LoadMyData(KTRIStorageReader reader)
    {
        wins = [];
        if (reader.GetString(Key, "") is not { Length: > 0 } text) return;

        try
        {
            wins = RecordText.Read<List<Win>>(text) ?? [];
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
        }
    }
}
