/*
 * Sends events through the base class, at once or by way of a queue. QueueEvent stores each call
 * as an action, and DoUpdate, which GameManager runs after the tweens, takes them out in the order
 * they came.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Game;

/// <summary>Reports the events of this game. Those that come while cards fly wait until they have landed.</summary>
public sealed partial class GildrunAnalyticsManager : KTRAnalyticsManager
{
    readonly Queue<Action> eventQueue = [];

    public static GildrunAnalyticsManager gameInstance => (GildrunAnalyticsManager)instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        conversionAnalytics.AddValuesToEvent(KTRConversionEventType.InterstitialImpression, 35, 46, 56, 65, 73, 81, 88);
        conversionAnalytics.AddValuesToEvent(KTRConversionEventType.GamesWon, 7, 9, 13, 15, 21, 22, 34, 56);
        conversionAnalytics.AddValuesToEvent(KTRConversionEventType.Sessions, 9, 12, 16, 21, 24, 29, 42, 64);
        conversionAnalytics.AddValuesToEvent(KTRConversionEventType.LevelUp, 2, 3, 4, 5, 6, 7, 8, 9, 10, 15, 20, 25, 35, 50, 75, 100);
    }

    /// <summary>
    /// The dictionary is kept by reference and read only when the event is sent, so a caller must
    /// not change it after queueing.
    /// </summary>
    public void QueueEvent(AnalyticsServices servicesToLogTo, string eventName, IReadOnlyDictionary<string, string>? parameters = null) =>
        eventQueue.Enqueue(() => LogEvent(servicesToLogTo, eventName, parameters));

    public override void ReportFirebaseUserProperties() => KTRABTestManager.instance.OrNull()?.ReportFirebaseUserProperties();

    /// <summary>One event in a frame, so that none takes long.</summary>
    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // Three waiting events need at least three frames. Each leaves the queue before it runs,
        // so one that throws is not tried again.
        if (eventQueue.Count > 0 && !KTRTweenManager.instance.AreBlockFrameRateTweenersActive()) eventQueue.Dequeue()();
    }
}
