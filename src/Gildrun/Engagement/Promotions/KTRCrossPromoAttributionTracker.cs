/*
 * Keeps a list of promotions that were shown or clicked and, once an entry is more than five
 * minutes old, reports the game if it is installed by then. KTRCrossPromoManager queues the
 * entries, calls CheckForInstalls at each update, and saves and loads the list with its own data,
 * so waiting checks survive a restart.
 */
using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Looks some minutes after a promotion whether the player has got the game.</summary>
public sealed class KTRCrossPromoAttributionTracker : KTRISaveable
{
    const string SAVE_KEY = "CrossPromoAttributionTracker.InstallClickList";
    const float INSTALL_CHECK_INTERVAL = 5;
    /// <summary>
    /// Milliseconds, as are the time stamps: 300,000 is five minutes.
    /// </summary>
    const long ATTRIBUTION_WINDOW_TIME = 300_000;

    InstallCheckList installCheckList = new([]);
    float checkInstallTimer;

    public void QueueInstallCheck(string eventOrigin, string eventToSend, KTRCrossPromoData promotion)
    {
        // A game that is already there can't be won by this promotion.
        if (promotion.IsInstalled) return;

        var check = new InstallCheck(eventOrigin, eventToSend, promotion.AppId, KTRDateTime.UtcNow.MillisecondsSinceEpoch(), promotion.analyticsAppName);
        // An entry that differs only in its time is replaced, so a repeated event starts the five
        // minutes again. The origin counts as a difference: an impression and a click of the same
        // game wait side by side, though both send the same event.
        var known = installCheckList.items.FindIndex(other => other with { eventTimeStamp = check.eventTimeStamp } == check);
        if (known >= 0) installCheckList.items[known] = check;
        else installCheckList.items.Add(check);
    }

    public void CheckForInstalls(KTRTimeVals timeVals)
    {
        checkInstallTimer += timeVals.deltaGameTime;
        if (checkInstallTimer < INSTALL_CHECK_INTERVAL) return;

        checkInstallTimer = 0;
        CheckNow();
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(SAVE_KEY, JsonSerializer.Serialize(installCheckList));

    public void LoadMyData(KTRIStorageReader reader)
    {
        // Emptied first, so a missing or unreadable text leaves an empty list and not the former
        // one.
        installCheckList = new([]);
        if (reader.GetString(SAVE_KEY, "") is not { Length: > 0 } text) return;

        try
        {
            installCheckList = new([.. JsonSerializer.Deserialize<InstallCheckList>(text)?.items ?? []]);
        }
        catch (JsonException exception)
        {
            KTRLogger.LogException(exception);
        }
    }

    void CheckNow()
    {
        var end = KTRDateTime.UtcNow.MillisecondsSinceEpoch() - ATTRIBUTION_WINDOW_TIME;
        // Each entry is looked at once: when its time is over it is reported or not, and then
        // removed in either case.
        foreach (var check in installCheckList.items)
            if (check.eventTimeStamp < end && KTRUtil.ApplicationInstalled(check.androidBundleId))
                KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, check.eventToSend, "appName", check.analyticsAppName);
        installCheckList.items.RemoveAll(check => check.eventTimeStamp < end);
    }

    /// <summary>
    /// Both records are saved as JSON under their property names, so renaming one loses what is
    /// stored under the old name.
    /// </summary>
    sealed record InstallCheckList(List<InstallCheck> items);
    sealed record InstallCheck(string eventOrigin, string eventToSend, string androidBundleId, long eventTimeStamp, string analyticsAppName);
}
