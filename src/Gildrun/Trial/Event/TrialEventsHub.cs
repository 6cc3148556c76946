using Gildrun.Events;

namespace Gildrun.Trial;

/// <summary>Shows events from the first day on, when a trial plays one of them.</summary>
sealed class TrialEventsHub : KTREventsHubManager
{
    protected override int defaultFirebaseEventsSuppressionDays => 0;
}
