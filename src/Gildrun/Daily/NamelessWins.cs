using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Daily;

/// <summary>What the player has won without a name. It stands on the boards here, and is told to nobody until there is one.</summary>
sealed class NamelessWins : KTRISaveable
{
    const string Key = "DailyChallengeNamelessWins";

    List<Win> wins = [];

    sealed class Win
    {
        public int deal, score, time, moves, undosUsed, hintsUsed;
        public bool wasReplay;

        public KTRGameWonResult Result => new(wasReplay, score, time, moves, undosUsed, hintsUsed, false, false, false);
    }

    public IEnumerable<(int Deal, KTRGameWonResult Result)> All => wins.Select(static win => (win.deal, win.Result));

    public void Add(int deal, KTRGameWonResult won) => wins.Add(new()
    {
        deal = deal, score = won.score, time = won.time, moves = won.moves, undosUsed = won.undosUsed, hintsUsed = won.hintsUsed, wasReplay = won.wasReplay,
    });

    public void Clear() => wins.Clear();

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(Key, RecordText.Write(wins));
    public void LoadMyData(KTRIStorageReader reader) => wins = reader.GetString(Key, "") is { Length: > 0 } text ? RecordText.Read<List<Win>>(text)! : [];
}
