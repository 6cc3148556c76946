using Gildrun.Core;

namespace Gildrun.Customization;

// A table that can't be used offers nothing, but costs the player none of this.
public sealed partial class KTRThemeEvents : KTRICloudSaveable
{
    const string THEME_EVENTS_HANDLED_KEY_PREFIX = "KTRThemeEvents_Handled_";
    const string CUSTOMIZATION_REMINDER_SCHEDULED_DATE_KEY = "KTRCustomizationReminderScheduledDateKey";
    const string THEME_EVENTS_ENABLE_NEW_THEME_IN_GAME_NOTIFICIATION_KEY = "KTRThemeEvents_EnableInGameNotificationKey";

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        foreach (var period in eventPeriods)
            if (period.yearLastHandled > 0) writer.SetInt(THEME_EVENTS_HANDLED_KEY_PREFIX + period.title, period.yearLastHandled);
        writer.SetDateTime(CUSTOMIZATION_REMINDER_SCHEDULED_DATE_KEY, reminderScheduledTime);
        // A tick counts also when the window is closed instead of the box.
        writer.SetBool(THEME_EVENTS_ENABLE_NEW_THEME_IN_GAME_NOTIFICIATION_KEY, inGameNotificationsEnabled && !(offer.Exists() && offer.IsChecked));
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        foreach (var period in eventPeriods) period.yearLastHandled = reader.GetInt(THEME_EVENTS_HANDLED_KEY_PREFIX + period.title, 0);
        reminderScheduledTime = reader.GetDateTime(CUSTOMIZATION_REMINDER_SCHEDULED_DATE_KEY, never);
        inGameNotificationsEnabled = reader.GetBool(THEME_EVENTS_ENABLE_NEW_THEME_IN_GAME_NOTIFICIATION_KEY, true);
    }

    /// <summary>Whoever wants no such offers on one device wants none on the others.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud) =>
        inGameNotificationsEnabled &= newDataFromCloud.GetBool(THEME_EVENTS_ENABLE_NEW_THEME_IN_GAME_NOTIFICIATION_KEY, false);

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void ResetPlayerAccountData()
    {
        foreach (var period in eventPeriods) period.yearLastHandled = 0;
        inGameNotificationsEnabled = true;
        UnscheduleCustomizationReminder();
    }
}
