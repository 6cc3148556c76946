using Gildrun.Core;

namespace Gildrun.Engagement;

// Some days after the installation are told as events of their own, each once: the player is still here.
public partial class KTRAnalyticsManager
{
    static readonly (int Day, string Name)[] retentionEvents =
    [
        (1, "FirstDay"), (3, "ThirdDay"), (5, "FifthDay"), (7, "SeventhDay"), (10, "TenthDay"), (14, "FourteenthDay"), (30, "ThirtyDay"),
    ];

    readonly HashSet<string> firedRetentionEvents = [];

    public void FireDailyAnalyticsEvents(KTRTimeSpan sinceInstall)
    {
        foreach (var (day, name) in retentionEvents)
            if (day == sinceInstall.spanBetweenDates.Days && firedRetentionEvents.Add(name))
                LogEvent(AnalyticsServices.FirebaseAndAppsFlyer, name);
    }

    static string KeyOf(string retentionEvent) => "KOCHAVA_RETENTION_" + retentionEvent;
}
