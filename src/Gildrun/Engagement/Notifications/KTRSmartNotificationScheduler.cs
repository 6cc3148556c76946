using Gildrun.Core;
using static Gildrun.Engagement.KTRSmartNotificationHistoryArchive;
using static Gildrun.Engagement.KTRSmartNotificationSystemConfiguration;

namespace Gildrun.Engagement;

/// <summary>
/// Sends few reminders, those that the player cares for, at times at which they like to play. For games that leave the choice
/// to it; in this one each feature knows its time.
/// </summary>
public sealed class KTRSmartNotificationScheduler(KTRSmartNotificationSystemConfiguration configuration) : KTRISaveable
{
    const float SamePriority = 0.01f;
    const double LeastHoursBetween = 2;

    readonly KTRSmartNotificationHistoryArchive archive = new();
    DateTime? playtimeStart;

    /// <summary>One day, and what it holds already.</summary>
    sealed record Day(DateTime Start, int Offset, Dictionary<int, float> SlotModifiers)
    {
        public List<Timeslot> Slots { get; } = [];
        public HashSet<KTRSmartNotificationTag> Tags { get; } = [];
    }

    /// <summary>Chooses from what all features want, and gives what it chose its time. What it knows nothing of stays as it is.</summary>
    public List<KTRNotification> ScheduleNotificationsFromAvailable(IReadOnlyList<KTRNotification> available)
    {
        archive.CleanOutOldData();
        var now = KTRDateTime.Now;
        var choice = available.Where(reminder => !reminder.IsBadgeNotification() && ItemOf(reminder) is { date: not DateSetting.Ignore }).ToList();
        var scheduled = available.Except(choice).ToList();
        choice.RemoveAll(reminder => TagOf(reminder) is null);
        choice = [.. choice.OrderByDescending(PriorityOf)];

        Fill(now, 0, configuration.today.FirstOrDefault(part => MinuteOf(now) <= part.Until).Limit);
        for (var i = 0; i < configuration.days.Count; i++) Fill(now.Date.AddDays(i + 1), i + 1, configuration.days[i]);
        return scheduled;

        void Fill(DateTime start, int offset, int limit)
        {
            var day = new Day(start, offset, archive.MakeTimeslotPriorityModData());
            while (day.Slots.Count < limit && SelectNextNotification(choice, day) is { } next && FindTime(day) is { } slot)
            {
                next.fireDate = day.Start.Date + slot.startTime.ToTimeSpan() + TimeSpan.FromMinutes(Dice.Next(0, (int)(slot.endTime - slot.startTime).TotalMinutes + 1));
                day.Slots.Add(slot);
                day.Tags.Add(ItemOf(next)!.tag);
                choice.Remove(next);
                scheduled.Add(next);
            }
        }
    }

    /// <summary>The player uses a feature.</summary>
    public void IncrementHistoryForTag(KTRSmartNotificationTag tag)
    {
        if (configuration.FindTag(tag) is { } definition) archive.IncrementHistoryForTag(PriorityBoostType.Engagement, tag, definition.modEngage);
    }

    /// <summary>The player has opened a reminder with this code.</summary>
    public void OnNotificationOpened(KTRNotificationManager.KTRRequestCodes code)
    {
        if (configuration.FindTimeSlotForTime(KTRDateTime.Now) is { } slot) archive.IncrementHistoryForTimeslot(PriorityBoostType.OpenNotification, slot.id);
        if (configuration.GetItemForRequestCode(code) is { } item && configuration.FindTag(item.tag) is { } tag)
            archive.IncrementHistoryForTag(PriorityBoostType.OpenNotification, tag.tag, tag.modNotify);
    }

    public void OnAppResume()
    {
        playtimeStart = KTRDateTime.Now;
        archive.CheckForDecay(configuration.smartTags);
    }

    /// <summary>Counts all times of the day that the player has spent here, and the one after them.</summary>
    public void OnAppPause()
    {
        if (playtimeStart is not { } start) return;

        playtimeStart = null;
        var slots = configuration.timeslots.ToList();
        var first = Math.Max(0, slots.FindIndex(slot => slot.Contains(MinuteOf(start))));
        var last = slots.FindIndex(slot => slot.Contains(MinuteOf(KTRDateTime.Now)));
        var end = last < 0 ? slots.Count : Math.Min(last + 2, slots.Count);
        for (var i = first; i < end; i++) archive.IncrementHistoryForTimeslot(PriorityBoostType.PlayTime, slots[i].id);
    }

    public void LoadMyData(KTRIStorageReader reader) => archive.LoadMyData(reader);
    public void SaveMyData(KTRIStorageWriter writer) => archive.SaveMyData(writer);

    Item? ItemOf(KTRNotification reminder) => configuration.GetItemForRequestCode(reminder.requestCode);
    Tag? TagOf(KTRNotification reminder) => ItemOf(reminder) is { } item ? configuration.FindTag(item.tag) : null;
    float PriorityOf(KTRNotification reminder) => TagOf(reminder)!.normal + archive.GetModifier(TagOf(reminder)!.tag);

    /// <param name="choice">The highest priority first.</param>
    KTRNotification? SelectNextNotification(List<KTRNotification> choice, Day day)
    {
        var best = Leading(choice.Where(reminder => MayCome(reminder, day)), PriorityOf);
        var highest = best.Max(reminder => ItemOf(reminder)?.modPriority);
        return AnyOf(best.FindAll(reminder => ItemOf(reminder)!.modPriority == highest));
    }

    bool MayCome(KTRNotification reminder, Day day)
    {
        var (item, wanted, date) = (ItemOf(reminder)!, reminder.fireDate.Date, day.Start.Date);
        return !day.Tags.Contains(item.tag) && (day.Offset > 0 || TagOf(reminder)!.dayZero) && item.date switch
        {
            DateSetting.Same => date == wanted,
            DateSetting.Max => date <= wanted,
            DateSetting.Min => date >= wanted,
            _ => true,
        };
    }

    Timeslot? FindTime(Day day) => day.Offset == 0
        ? configuration.FindTimeSlotForTime(day.Start.AddHours(configuration.dayZeroHourOffset * (day.Slots.Count + 1)))
        : RollForNextTime(day);

    /// <summary>Of the times that suit the player best, one that lies far from the other reminders of the day.</summary>
    Timeslot? RollForNextTime(Day day)
    {
        var free = configuration.timeslots.Where(slot => HoursToNext(slot) >= LeastHoursBetween).OrderByDescending(Priority);
        var best = Leading(free, Priority);
        return AnyOf(best.FindAll(slot => HoursToNext(slot) == best.Max(HoursToNext)));

        double HoursToNext(Timeslot slot) => day.Slots.Count == 0 ? double.PositiveInfinity
            : day.Slots.Min(used => Math.Abs((used.startTime.ToTimeSpan() - slot.startTime.ToTimeSpan()).TotalHours));

        float Priority(Timeslot slot) => day.SlotModifiers.GetValueOrDefault(slot.id) +
            (day.Offset == 1 && slot.Contains(MinuteOf(KTRGameManagerBase.instance.gameBootDateTime)) ? 1
            : day.Start.DayOfWeek is DayOfWeek.Saturday or DayOfWeek.Sunday ? slot.weekend
            : slot.weekday);
    }

    /// <summary>The first ones, as long as each has about the priority of the one before.</summary>
    static List<T> Leading<T>(IEnumerable<T> sorted, Func<T, float> priority)
    {
        var leading = new List<T>();
        foreach (var next in sorted)
        {
            if (leading.Count > 0 && priority(leading[^1]) - priority(next) > SamePriority) break;
            leading.Add(next);
        }
        return leading;
    }

    static T? AnyOf<T>(List<T> choice) where T : class => choice.Count == 0 ? null : choice[Dice.Next(0, choice.Count)];
}
