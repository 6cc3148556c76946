namespace Gildrun.Engagement;

/// <summary>A feature that may want to remind the player of something.</summary>
public interface KTRINotificationProvider
{
    /// <summary>All that it wants from now on, by the present state of things.</summary>
    IReadOnlyList<KTRNotification> GetLocalNotificationsToSchedule();
}
