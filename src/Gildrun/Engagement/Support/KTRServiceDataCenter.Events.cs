/*
 * Adds the facts about running events to the support data. EventInformation is empty while the
 * events hub is unavailable; otherwise it passes each event manager, or null where there is none,
 * to Describe, which yields the lines for it.
 */
using Gildrun.Events;

namespace Gildrun.Engagement;

public abstract partial class KTRServiceDataCenter
{
    /// <summary>An event that can tell of its badges is one more line here.</summary>
    static IEnumerable<KTRServiceData> EventInformation => !KTREventsHubManager.IsFeatureAvailable() ? [] :
    [
        .. Describe("Holiday", KTRHolidayEventsManager.instance.OrNull()),
        .. Describe("Travel", KTRTravelEventsManager.instance.OrNull(), hasDeals: true),
        .. Describe("Brain Training", KTRBrainTrainingEventsManager.instance.OrNull(), hasDeals: true, static days => days.activeEvent?.DescribeProgress()),
        .. Describe("Jigsaw", KTRJigsawEventsManager.instance.OrNull()),
        .. KTRJigsawEventsManager.IsFeatureAvailable() ? (KTRServiceData[])[new("Jigsaw Events Num Puzzles Completed", KTRJigsawEventsManager.instance.GetNumPuzzlesCompleted())] : [],
    ];

    /// <param name="hasDeals">Also says which deal of the event lies on the table, so that support can play it.</param>
    static IEnumerable<KTRServiceData> Describe<T>(string name, T? manager, bool hasDeals = false, Func<T, string?>? describeProgress = null)
        where T : class, KTRIEventManager
    {
        // A missing manager reads as "Off", like a disabled one, and this is then its only line.
        yield return new($"{name} Events Enabled", manager?.IsFeatureEnabled() == true);
        if (manager?.IsFeatureEnabled() != true) yield break;

        var active = manager.GetActiveEvents().FirstOrDefault();
        // Null here, when no event is active, is read as "N/A" by support, so the title remains.
        yield return new($"{name} Event", active?.GetDefinition() is { } definition ? $"{definition.GetEventName().GetEnglish()}, ID:{definition.definitionId}" : null);
        // A describer's own text comes first; without one, or when it returns null, the line is
        // levels done and total, such as "3/10".
        yield return new($"{name} Event Progress", active is null ? null : describeProgress?.Invoke(manager) ?? $"{active.GetEventProgress()}/{active.GetNumberOfLevelsInEvent()}");
        // The seed belongs to the deal on the table, so it is given only while that deal counts
        // for this event.
        if (hasDeals) yield return new($"Current {name} Event Deal Seed", active is not null && manager.IsPlayingEventDeal() ? Logic.currDeal?.randomSeed : null);
        yield return new($"{name} Events Num Badges", manager.GetNumRewardsEarned());
    }
}
