/*
 * Reports an event when a count reaches one of the chosen numbers, and remembers the number so
 * that it isn't told again. Callers pass the current count to LogEvent, which checks it against
 * the table built in the constructor and sends the event through KTRAnalyticsManager. That manager
 * also loads and saves the numbers already told.
 */
using System.Globalization;
using Gildrun.Core;
using static Gildrun.Engagement.KTRConversionEventType;

namespace Gildrun.Engagement;

/// <summary>Tells of some numbers that the player has reached, each once: the tenth deal, the first badge.</summary>
public sealed class KTRConversionValueAnalytics : KTRISaveable
{
    readonly Dictionary<KTRConversionEventType, ConversionEvent> events;

    public KTRConversionValueAnalytics()
    {
        var impressions = UpTo(20);
        // An empty list means that nothing is told of this type until AddValuesToEvent brings
        // numbers.
        events = new()
        {
            [InterstitialImpression] = new("InterstitialImpression", "imp_{0}", impressions),
            // Numbers added to one of the two count for both.
            [PaidInterstitialAndRVImpression] = new("PaidInterstitialAndRVImpression", "paid_imp_{0}", impressions, IsForAllServices: true),
            [BonusCompleted] = new("BonusCompleted", "bonus_completed_{0}", UpTo(5)),
            [GoalCompleted] = new("GoalCompleted", "goal_completed_{0}", UpTo(10)),
            [DailyChallengeCompleted] = new("DailyChallengeCompleted", "dailychallenge_completed_{0}", UpTo(8)),
            [GamesDealt] = new("gamesDealt", "games_dealt_{0}", [.. UpTo(10), 12, 14, 16, 18, 20, 25, 30, 35, 40, 45, 50, 75, 100]),
            [LevelUp] = new("LevelUp", "Level_{0}", [], IsForAllServices: true),
            [LeaguesTierReached] = new("LeaguesTierReached", "LeaguesTier_{0}", []),
            [GamesWon] = new("GamesWon", "games_won_{0}", [], IsForAllServices: true),
            [Sessions] = new("Sessions", "sessions_{0}", []),
            [EventsBadgeEarned] = new("EventsBadgeEarned", "badge_collected_{0}", UpTo(30), IsForAllServices: true),
        };
    }

    public void AddValuesToEvent(KTRConversionEventType type, params IEnumerable<int> values) => events[type].Values.UnionWith(values);

    public void LogEvent(KTRConversionEventType type, int value)
    {
        var (_, name, values, isForAllServices) = events[type];
        // Only an exact hit counts. With GamesDealt, 12 is told as "games_dealt_12", 11 isn't in
        // the list, and a second 12 stops because Add returns false. A count that jumps from 11 to
        // 13 never tells of 12.
        if (!values.Contains(value) || !events[type].LoggedValues.Add(value)) return;

        var eventName = string.Format(CultureInfo.InvariantCulture, name, value);
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FirebaseAndAppsFlyer, eventName);
        if (isForAllServices) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, eventName);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var told in events.Values) writer.SetString(told.Key, KTRUtil.SerializeIntArrayToString(told.LoggedValues));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        foreach (var told in events.Values)
        {
            // The storage replaces what is in memory, so numbers told before the load are
            // forgotten and could be told again.
            told.LoggedValues.Clear();
            told.LoggedValues.UnionWith(KTRUtil.DeserializeStringToIntArray(reader.GetString(told.Key, "")));
        }
    }

    /// <summary>
    /// The second argument of Range is a count, which equals the last number only because the range
    /// starts at 1: UpTo(5) gives 1 to 5.
    /// </summary>
    static HashSet<int> UpTo(int last) => [.. Enumerable.Range(1, last)];

    sealed record ConversionEvent(string StoragePrefix, string NameFormat, HashSet<int> Values, bool IsForAllServices = false)
    {
        public HashSet<int> LoggedValues { get; } = [];
        /// <summary>
        /// Made from StoragePrefix and not from the event's name, as in
        /// "CVA_gamesDealt_LoggedValues". Changing a prefix loses the saved numbers, and their
        /// events would be told again.
        /// </summary>
        public string Key => $"CVA_{StoragePrefix}_LoggedValues";
    }
}
