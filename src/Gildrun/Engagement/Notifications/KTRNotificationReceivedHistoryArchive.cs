using System.Globalization;
using System.Text;
using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>
/// Remembers what was planned last, so that the next start can report which reminders came while the player was away. For games
/// that ask for it; this one doesn't.
/// </summary>
public sealed class KTRNotificationReceivedHistoryArchive : KTRISaveable
{
    const string KEY_SESSION_SCHEDULE = "SESSION_SCHEDULE";
    const int MAX_RECORDED_NOTIFICATIONS = 5;

    sealed class Reminder
    {
        public long binaryTime;
        public int requestCode;
    }

    sealed class Schedule
    {
        public List<Reminder> scheduled = [];
    }

    List<Reminder> sessionSchedule = [];
    List<Reminder> lastSessionSchedule = [];

    public void OnDidScheduleLocalNotifications(IEnumerable<KTRNotification> reminders) => sessionSchedule =
        [.. reminders.Select(static reminder => new Reminder { binaryTime = reminder.fireDate.ToBinary(), requestCode = (int)reminder.requestCode })];

    /// <summary>Adds the latest that have come, if any.</summary>
    public void AddOnStartParameters(IDictionary<string, string> parameters)
    {
        var text = new StringBuilder();
        var received = lastSessionSchedule.Select(static reminder => (Time: DateTime.FromBinary(reminder.binaryTime), reminder.requestCode))
            .Where(static reminder => reminder.Time <= KTRDateTime.Now).OrderByDescending(static reminder => reminder.Time);
        foreach (var (time, code) in received.Take(MAX_RECORDED_NOTIFICATIONS))
            text.Append(CultureInfo.InvariantCulture, $"{code}: {time:yyyy-MM-dd HH:mm:ss zz},");
        if (text.Length > 0) parameters["notification_received"] = text.ToString();
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        var text = reader.GetString(KEY_SESSION_SCHEDULE, "");
        sessionSchedule = lastSessionSchedule = string.IsNullOrEmpty(text) ? [] : RecordText.Read<Schedule>(text)!.scheduled;
    }

    public void SaveMyData(KTRIStorageWriter writer) =>
        writer.SetString(KEY_SESSION_SCHEDULE, RecordText.Write(new Schedule { scheduled = sessionSchedule }));
}
