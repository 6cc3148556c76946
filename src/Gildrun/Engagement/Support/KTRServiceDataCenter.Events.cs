using Gildrun.Events;

namespace Gildrun.Engagement;

public abstract partial class KTRServiceDataCenter
{
    /// <summary>An event that can tell of its badges is one more line here.</summary>
    static IEnumerable<KTRServiceData> EventInformation => !KTREventsHubManager.IsFeatureAvailable() ? [] :
    [
        .. Describe("Holiday", KTRHolidayEventsManager.IsFeatureAvailable(), static () => KTRHolidayEventsManager.instance.activeEvent, static () => KTRHolidayEventsManager.instance.GetNumRewardsEarned()),
        .. Describe("Travel", KTRTravelEventsManager.IsFeatureAvailable(), static () => KTRTravelEventsManager.instance.activeEvent, static () => KTRTravelEventsManager.instance.GetNumRewardsEarned()),
        .. Describe("Brain Training", KTRBrainTrainingEventsManager.IsFeatureAvailable(), static () => KTRBrainTrainingEventsManager.instance.activeEvent,
            static () => KTRBrainTrainingEventsManager.instance.GetNumRewardsEarned(), static () => KTRBrainTrainingEventsManager.instance.activeEvent?.DescribeProgress()),
        .. Describe("Jigsaw", KTRJigsawEventsManager.IsFeatureAvailable(), static () => KTRJigsawEventsManager.instance.activeEvent, static () => KTRJigsawEventsManager.instance.GetNumRewardsEarned()),
        .. KTRJigsawEventsManager.IsFeatureAvailable() ? (KTRServiceData[])[new("Jigsaw Events Num Puzzles Completed", KTRJigsawEventsManager.instance.GetNumPuzzlesCompleted())] : [],
    ];

    static IEnumerable<KTRServiceData> Describe(string name, bool isAvailable, Func<KTRIEventInstance?> getActiveEvent, Func<int> countBadges, Func<string?>? describeProgress = null)
    {
        yield return new($"{name} Events Enabled", isAvailable);
        if (!isAvailable) yield break;

        var active = getActiveEvent();
        yield return new($"{name} Event", active?.GetDefinition() is { } definition ? $"{definition.GetEventName().GetEnglish()}, ID:{definition.definitionId}" : null);
        yield return new($"{name} Event Progress", active is null ? null : describeProgress?.Invoke() ?? $"{active.GetEventProgress()}/{active.GetNumberOfLevelsInEvent()}");
        yield return new($"{name} Events Num Badges", countBadges());
    }
}
