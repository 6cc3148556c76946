using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Counts the player's games and keeps named records. A game says which records there are and what feeds them.</summary>
public abstract partial class KTRStatistics(IEnumerable<KTRStatistics.Record> records) : KTRISaveable, KTRICloudSaveable
{
    const string STAT_LIFETIME_RV_WATCHED = "LifetimeRVWatched";
    const string NUM_GAMES_EVER_STARTED_KEY = "NumGamesEverPlayed";
    const string NUM_GAMES_EVER_WON_KEY = "NumGamesEverWon";
    const string NUM_GAMES_EVER_LOST_KEY = "NumGamesEverLost";
    const string NUM_GAMES_REPLAYED = "NumGamesReplayed";

    // Of each kind. A server may name any number, and whoever had won fewer than none would find no goals, and no start.
    const int MostGames = 1_000_000_000;

    readonly Dictionary<string, Record> records =
        records.Append(new CumulativeRecord(STAT_LIFETIME_RV_WATCHED)).ToDictionary(static record => record.key);

    public int numGamesEverStarted { get; protected set; }
    public int numGamesEverWon { get; protected set; }
    public int numGamesEverLost { get; protected set; }

    /// <summary>Won deals that the player had had before.</summary>
    public long numGamesReplayed { get; protected set; }

    /// <summary>Null when there is no such record, or when it is of another kind.</summary>
    public T? GetRecord<T>(string key) where T : Record => records.GetValueOrDefault(key) as T;

    public void UpdateGameStartedStatistics() => numGamesEverStarted++;
    public void CountRewardedVideo() => GetRecord<CumulativeRecord>(STAT_LIFETIME_RV_WATCHED)!.Update(1);

    /// <summary>What reports say of the player.</summary>
    public virtual void AddPlayerStatsToDictionary(IDictionary<string, object> data) =>
        data["stat_RV_watched"] = GetRecord<CumulativeRecord>(STAT_LIFETIME_RV_WATCHED)!.value;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var record in records.Values) record.SaveMyData(writer);
        writer.SetInt(NUM_GAMES_EVER_STARTED_KEY, numGamesEverStarted);
        writer.SetInt(NUM_GAMES_EVER_WON_KEY, numGamesEverWon);
        writer.SetInt(NUM_GAMES_EVER_LOST_KEY, numGamesEverLost);
        writer.SetLong(NUM_GAMES_REPLAYED, numGamesReplayed);
        KeepResets(new(writer));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        foreach (var record in records.Values) record.LoadMyData(reader);
        numGamesEverStarted = reader.GetInt(NUM_GAMES_EVER_STARTED_KEY, 0);
        numGamesEverWon = Math.Max(0, reader.GetInt(NUM_GAMES_EVER_WON_KEY, 0));
        numGamesEverLost = reader.GetInt(NUM_GAMES_EVER_LOST_KEY, 0);
        numGamesReplayed = reader.GetLong(NUM_GAMES_REPLAYED, 0);
        KeepResets(new(reader));
    }
}
