/*
 * Queues analytics events with the service and uploads them on a timer, while keeping track of the
 * first, previous and current session. Until Initialize has run, LogEvent only stores events in
 * cachedEvents; Initialize then replays them through the same method. EachFrame counts
 * eventFlushTimer down and calls SendQueuedEvents, which winds it up again. LoadData should come
 * before Initialize, so that StartSession finds the stored first date.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>
/// Takes events on their way to the service: completes each with what is known of the player, and holds them back for as
/// long as that isn't known. They leave in quiet moments.
/// </summary>
public sealed class TreasureDataManager : Component, IEachFrame
{
    const float eventFlushInterval = 15;
    const float FirstFlushTime = 3;
    const string FirstSessionDateKey = "treasureDataFirstSessionDate";
    const string PreviousSessionDateKey = "treasureDataPreviousSessionDate";
    const string PreviousSessionIDKey = "treasureDataPreviousSessionID";

    /// <summary>
    /// Holds the callers' own dictionaries, not copies, so a caller must not reuse one after
    /// logging it.
    /// </summary>
    readonly List<Dictionary<string, object>> cachedEvents = [];
    QVESManager service = null!;
    Action<IDictionary<string, object>> populator = null!;
    float eventFlushTimer;
    string currentSessionID = "";
    DateTime currentSessionDate;

    public bool isInitialized { get; private set; }
    public DateTime firstSessionDate { get; private set; }
    public DateTime previousSessionDate { get; private set; }
    public string previousSessionID { get; private set; } = "";

    /// <summary>Only named in the events.</summary>
    public bool tdAnalyticsTrafficEnabledForSession { get; private set; }

    public void Initialize(QVESManager service, bool isTrafficEnabled, Action<IDictionary<string, object>> populator)
    {
        if (isInitialized) return;

        (this.service, this.populator, tdAnalyticsTrafficEnabledForSession) = (service, populator, isTrafficEnabled);
        // Must be set before the replay: otherwise LogEvent would add to cachedEvents while the
        // loop walks through it, and the loop would throw.
        isInitialized = true;
        StartSession();
        foreach (var columns in cachedEvents) LogEvent(columns);
        cachedEvents.Clear();
        SendQueuedEvents();
        // Has to follow SendQueuedEvents, which sets 15 seconds; this way the second upload comes
        // after 3.
        eventFlushTimer = FirstFlushTime;
    }

    /// <summary>The event's name stands under "td_session_event". A failure is reported, and never reaches what the event tells of.</summary>
    public void LogEvent(Dictionary<string, object> columns)
    {
        if (!isInitialized)
        {
            cachedEvents.Add(columns);
            return;
        }
        // Events are dropped here, not held back, and that includes cached ones during the replay.
        if (!service.analyticsEnabled) return;

        try
        {
            columns["qves_session_event"] = columns["td_session_event"];
            columns["td_qves_sync_id"] = Guid.NewGuid().ToString();
            columns["DataSource_Name"] = tdAnalyticsTrafficEnabledForSession ? "BOTH_TD_QVES_ON" : "QVES";
            populator(columns);
            service.AddEvent(columns);
        }
        catch (Exception exception)
        {
            KTRLogger.LogException("LogTreasureDataEventFailed", $"The event {columns["td_session_event"]} is lost", exception, true);
        }
    }

    public void StartSession()
    {
        // A repeated call within one session only renews its date. When A gives way to B, A
        // becomes the previous session; at the first start the ID is still empty, so the loaded
        // values stay.
        if (currentSessionID != service.sessionID && currentSessionID != "") (previousSessionID, previousSessionDate) = (currentSessionID, currentSessionDate);
        (currentSessionID, currentSessionDate) = (service.sessionID, KTRDateTime.Now);
        if (firstSessionDate == default) firstSessionDate = currentSessionDate;
    }

    public void SendQueuedEvents()
    {
        eventFlushTimer = eventFlushInterval;
        if (isInitialized) service.UploadEvents();
    }

    /// <summary>Never shortens the wait.</summary>
    public void ResetFlushTimeTo(float seconds) => eventFlushTimer = MathF.Max(eventFlushTimer, seconds);

    public void EachFrame()
    {
        // Zero or less means that no countdown runs, as before the first call that sets the timer.
        if (eventFlushTimer <= 0) return;

        eventFlushTimer -= Clock.Delta;
        if (eventFlushTimer <= 0) SendQueuedEvents();
    }

    public void LoadData()
    {
        firstSessionDate = ReadDate(FirstSessionDateKey, firstSessionDate);
        previousSessionDate = ReadDate(PreviousSessionDateKey, previousSessionDate);
        previousSessionID = Preferences.GetText(PreviousSessionIDKey)!;
    }

    /// <summary>The next start finds this session as the previous one.</summary>
    public void SaveData()
    {
        Preferences.Set(FirstSessionDateKey, firstSessionDate.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(PreviousSessionDateKey, currentSessionDate.Ticks.ToString(CultureInfo.InvariantCulture));
        Preferences.Set(PreviousSessionIDKey, currentSessionID);
    }

    /// <summary>
    /// Zero ticks give the default date, which StartSession takes as no first session yet. The
    /// range check keeps the DateTime constructor from throwing; text that is no number, or out of
    /// range, gives the fallback.
    /// </summary>
    static DateTime ReadDate(string key, DateTime fallback) =>
        long.TryParse(Preferences.GetText(key, "0"), CultureInfo.InvariantCulture, out var ticks) && ticks >= 0 && ticks <= DateTime.MaxValue.Ticks
            ? new(ticks)
            : fallback;
}
