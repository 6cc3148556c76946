namespace Gildrun.Engagement;

/// <summary>Which reminders a game leaves to the smart scheduler, and how much room each day has for them.</summary>
public sealed record KTRSmartNotificationSystemConfiguration
{
    /// <summary>How the date that a feature asks for binds the day.</summary>
    public enum DateSetting { Any, Same, Min, Max, Ignore }

    /// <param name="modPriority">Decides between reminders of equal priority.</param>
    public sealed record Item(
        KTRSmartNotificationTag tag, KTRNotificationManager.KTRRequestCodes id, DateSetting date = DateSetting.Any, float modPriority = 0);

    /// <param name="normal">The priority before anything is known of the player.</param>
    /// <param name="modEngage">Added when the player uses the feature.</param>
    /// <param name="modNotify">Added when the player opens a reminder.</param>
    /// <param name="modDecay">Taken away when neither has happened for some days.</param>
    /// <param name="dayZero">Whether such a reminder may come today.</param>
    public sealed record Tag(
        KTRSmartNotificationTag tag, float normal = 1, float modEngage = 1, float modNotify = 2, float dayDecay = 3, float modDecay = 1, bool dayZero = false);

    /// <summary>A time of the day, both ends included, and how much it counts on weekdays and weekends.</summary>
    public sealed record Timeslot(int id, TimeOnly startTime, TimeOnly endTime, float weekday = 1, float weekend = 1)
    {
        public bool Contains(TimeOnly time) => time >= startTime && time <= endTime;
    }

    /// <summary>The most reminders that today has room for, if it is no later than this.</summary>
    public readonly record struct TodayLimit(TimeOnly Until, int Limit);

    public IReadOnlyList<Item> items { get; init; } = [];
    public IReadOnlyList<Tag> smartTags { get; init; } = [];
    public IReadOnlyList<Timeslot> timeslots { get; init; } = [];

    /// <summary>The first that holds counts; after the last there is no room.</summary>
    public IReadOnlyList<TodayLimit> today { get; init; } = [];

    /// <summary>Hours between today's reminders.</summary>
    public int dayZeroHourOffset { get; init; } = 2;

    /// <summary>The most reminders for each of the next days.</summary>
    public IReadOnlyList<int> days { get; init; } = [];

    public Item? GetItemForRequestCode(KTRNotificationManager.KTRRequestCodes code) => items.LastOrDefault(item => item.id == code);
    public Tag? FindTag(KTRSmartNotificationTag tag) => smartTags.FirstOrDefault(other => other.tag == tag);
    public Timeslot? FindTimeSlotForTime(DateTime time) => timeslots.FirstOrDefault(slot => slot.Contains(MinuteOf(time)));

    internal static TimeOnly MinuteOf(DateTime time) => new(time.Hour, time.Minute);
}
