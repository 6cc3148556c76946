using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;

namespace Gildrun.Game;

/// <summary>The statistics of this game: each record for all games, for those in the standard mode and for those in the hard mode.</summary>
public sealed partial class GildrunStatistics() : KTRStatistics(
[
    .. from mode in (string[])["", StandardMode, HardMode] from kind in kinds select kind.Create(kind.Name + mode),
    new CumulativeRecord(CurrencySpent),
    new CumulativeRecord(CurrencyEarned),
])
{
    const string StandardMode = "_standard";
    const string HardMode = "_clear_all";

    // Coins of the expeditions.
    const string CurrencySpent = "lifetimeCurrencySpent";
    const string CurrencyEarned = "lifetimeCurrencyEarned";

    /// <summary>The player's best in the mode of the present game.</summary>
    public int GetBestScoreForCurrentMode() => BestForCurrentMode(BestScore);
    public int GetBestTimeForCurrentMode() => BestForCurrentMode(BestTime);
    public int GetBestMovesForCurrentMode() => BestForCurrentMode(BestMoves);

    /// <summary>Without the deals of journeys.</summary>
    public int GetNonEventGamesEverWon() => numGamesEverWon
        - (KTRHolidayEventsManager.instance.OrNull()?.GetNumDealsCompleted() ?? 0)
        - (KTRTravelEventsManager.instance.OrNull()?.GetNumDealsCompleted() ?? 0);

    /// <summary>An average in the mode that the player has chosen for the next deals.</summary>
    public AverageRecord GetAverage(string name) =>
        GetRecord<AverageRecord>(name + (GameManager.instance.gameSettings.hardModeOption ? HardMode : StandardMode))!;

    protected override void ClearBestGames() => GameManager.instance.OrNull()?.localLeaderboards.ClearAllEntries();
    protected override void MergeBestGames(KTRIStorageReader newData) => GameManager.instance.OrNull()?.localLeaderboards.MergeNewDataFromCloud(newData);

    /// <summary>Counts a game that was given up.</summary>
    public void UpdateGameLostStatistics(GildrunGameLogicState state)
    {
        if (!IsCounted(state)) return;

        numGamesEverLost++;
        Update(state, Losses, 1);
        Update(state, CurrentStreak, 0);
        var game = new FinishedGame(state, score: 0);
        foreach (var kind in kinds)
            if (kind.CountsLostGames) Update(state, kind.Name, kind.Value!(game));
    }

    /// <summary>Counts a won game, and tells what was better than ever before in its mode.</summary>
    public KTRGameWonResult UpdateGameWonStatistics(GildrunGameLogicState state, int score)
    {
        var game = new FinishedGame(state, score);
        var improved = new HashSet<string>();
        if (state.currDeal is { isExpeditionDeal: false })
        {
            numGamesEverWon++;
            if (state.isCurrGameReplay) numGamesReplayed++;
        }
        if (IsCounted(state))
        {
            // The first win has nothing to be better than.
            var isFirst = !GetRecord<Record>(BestScore + ModeOf(state))!.hasValidData;
            foreach (var kind in kinds)
                if (kind.Value is { } value && Update(state, kind.Name, value(game)) && !isFirst) improved.Add(kind.Name);
            LengthenStreak("");
            LengthenStreak(ModeOf(state));
        }
        return new(state.isCurrGameReplay, score, game.Time, game.Moves, game.Undos, game.Hints,
            improved.Contains(BestScore), improved.Contains(BestTime), improved.Contains(BestMoves));
    }

    /// <summary>Expeditions and events keep counts of their own; a match counts for itself alone.</summary>
    static bool IsCounted(GildrunGameLogicState state) => state.currDeal is { kind.IsCounted: true };

    static string ModeOf(GildrunGameLogicState state) => state.hardModeCurrGame ? HardMode : StandardMode;

    int BestForCurrentMode(string name) => ValueOf(name, ModeOf(GameManager.instance.gameLogic.logicState));
    int ValueOf(string name, string mode) => GetRecord<SingleIntRecord>(name + mode)!.value;

    /// <summary>Returns what became of the mode's own record.</summary>
    bool Update(GildrunGameLogicState state, string name, int value)
    {
        GetRecord<Record>(name)!.Update(value);
        return GetRecord<Record>(name + ModeOf(state))!.Update(value);
    }

    void LengthenStreak(string mode)
    {
        var streak = GetRecord<IntRecord>(CurrentStreak + mode)!;
        streak.Update(streak.value + 1);
        GetRecord<Record>(BestStreak + mode)!.Update(streak.value);
    }
}
