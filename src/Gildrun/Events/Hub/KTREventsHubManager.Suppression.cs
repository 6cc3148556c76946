/*
 * Holds events back from new players until a date, and prompts until that date or the first
 * attempt at an event. LoadMyData restores the dates and flags, UpdateSuppressionRemoteConfigValue
 * counts the end date anew from the install date, and a cloud merge can just bring it forward.
 * Cloud saving and merging are also passed on to the event managers that support them.
 */
using Gildrun.Core;

namespace Gildrun.Events;

// New players are left alone with events for some days, or until they try one.
public partial class KTREventsHubManager : KTRICloudSaveable
{
    const string SUPPRESS_FEATURES_INSTALL_DATE_KEY = "eventSuppressInstallDate";
    const string SUPPRESS_FEATURES_DATE_KEY = "suppressFeaturesDate";
    const string USE_SUPPRESS_FEATURES_DATE_KEY = "useSuppressFeaturesDate";
    const string HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY = "hasEventEverBeenAttempted";
    const string FIREBASE_EVENT_SUPPRESSION_DAYS = "eventSuppressionDays";
    const int LongestSuppression = 30;
    /// <summary>
    /// Compared with fractions of a day: exactly 30 days are not enough, 30.1 are.
    /// </summary>
    const int DaysUntilReducedPopups = 30;

    DateTime eventSuppressFeatureInstallDate;
    bool useSuppressFeaturesDate;
    int firebaseEventsSuppressionDays;

    public DateTime suppressFeaturesDate { get; private set; }
    public bool hasEventEverBeenAttempted { get; private set; }

    protected virtual int defaultFirebaseEventsSuppressionDays => 7;

    static KTRGameManagerBase Game => KTRGameManagerBase.instance;

    public bool AreFeaturesSuppressedByDate() => useSuppressFeaturesDate && KTRDateTime.Now < suppressFeaturesDate;
    /// <summary>
    /// Narrower than AreFeaturesSuppressedByDate: one attempt ends the silence for prompts, while
    /// the date still holds for the rest.
    /// </summary>
    public bool ShouldSuppressEventPromptsForNewUsers() => AreFeaturesSuppressedByDate() && !hasEventEverBeenAttempted;
    public virtual bool ShouldSuppressAllEventPopups() => ShouldSuppressEventPromptsForNewUsers() || !KTRUserSettings.Current.eventsEnabled;

    /// <summary>A player who has played for a month is asked less.</summary>
    public bool AreReducedPopupEnabled() => (KTRDateTime.Now - Game.freshInstallDateTime).TotalDays > DaysUntilReducedPopups;

    public void MarkFirstEventEverHasBeenAttempted() => hasEventEverBeenAttempted = true;

    public void RemoveEventLockoutForNewUsers()
    {
        // Can just shorten the wait; a date already past stays.
        if (suppressFeaturesDate > KTRDateTime.Now) suppressFeaturesDate = KTRDateTime.Now;
        hasEventEverBeenAttempted = true;
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        eventSuppressFeatureInstallDate = reader.GetDateTime(SUPPRESS_FEATURES_INSTALL_DATE_KEY, KTRDateTime.Now);
        // The clock was ahead at the first start, and nobody waits for events until then.
        if (eventSuppressFeatureInstallDate > KTRDateTime.Now) eventSuppressFeatureInstallDate = KTRDateTime.Now;
        // Without a saved date the end is counted from the install date: 1 March gives 8 March
        // with the default of 7 days.
        suppressFeaturesDate = reader.GetDateTime(SUPPRESS_FEATURES_DATE_KEY, eventSuppressFeatureInstallDate.AddDays(defaultFirebaseEventsSuppressionDays));
        // The && binds first: without a saved flag, suppression applies to a fresh install, or to
        // an existing user whose storage has an end date.
        useSuppressFeaturesDate = reader.GetBool(USE_SUPPRESS_FEATURES_DATE_KEY,
            Game.isFreshInstall || Game.isExistingUser && reader.HasKey(SUPPRESS_FEATURES_DATE_KEY));
        hasEventEverBeenAttempted = reader.GetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, false);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(SUPPRESS_FEATURES_INSTALL_DATE_KEY, eventSuppressFeatureInstallDate);
        writer.SetDateTime(SUPPRESS_FEATURES_DATE_KEY, suppressFeaturesDate);
        writer.SetBool(USE_SUPPRESS_FEATURES_DATE_KEY, useSuppressFeaturesDate);
        writer.SetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, hasEventEverBeenAttempted);
    }

    /// <summary>A player who has tried an event on any device knows events.</summary>
    public virtual void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        // Falls back on the local date, so a missing key changes nothing. The earlier date wins: 8
        // March here and 5 March in the cloud give 5 March.
        var cloudDate = newDataFromCloud.GetDateTime(SUPPRESS_FEATURES_DATE_KEY, suppressFeaturesDate);
        if (cloudDate < suppressFeaturesDate) suppressFeaturesDate = cloudDate;
        hasEventEverBeenAttempted |= newDataFromCloud.GetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, false);
        foreach (var manager in eventManagers.OfType<KTRICloudSaveable>()) manager.MergeNewDataFromCloud(newDataFromCloud, prevDataFromCloud);
        // Comes after the managers have merged, since the pick of the event rests on what they
        // say.
        UpdatePlayfieldButton();
    }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer)
    {
        // Writes the two values that MergeNewDataFromCloud reads back; the install date and the
        // switch for suppression are left out.
        writer.SetDateTime(SUPPRESS_FEATURES_DATE_KEY, suppressFeaturesDate);
        writer.SetBool(HAS_EVENT_EVER_BEEN_ATTEMPTED_KEY, hasEventEverBeenAttempted);
        foreach (var manager in eventManagers.OfType<KTRICloudSaveable>()) manager.SaveFreeToTamskCloudData(writer);
    }

    public virtual void ResetPlayerAccountData()
    {
        eventSuppressFeatureInstallDate = KTRDateTime.Now;
        suppressFeaturesDate = eventSuppressFeatureInstallDate.AddDays(firebaseEventsSuppressionDays);
        (hasEventEverBeenAttempted, useSuppressFeaturesDate) = (false, true);
        UpdatePlayfieldButton();
    }

    void UpdateSuppressionRemoteConfigValue()
    {
        var days = Game.firebaseRemoteConfig.GetRemoteConfigValueInt(FIREBASE_EVENT_SUPPRESSION_DAYS, defaultFirebaseEventsSuppressionDays);
        // Values from 0 to 30 are taken as they are, while -1 or 45 give the default. With 0 the
        // end date is the install date itself.
        firebaseEventsSuppressionDays = days is < 0 or > LongestSuppression ? defaultFirebaseEventsSuppressionDays : days;
        suppressFeaturesDate = eventSuppressFeatureInstallDate.AddDays(firebaseEventsSuppressionDays);
    }
}
