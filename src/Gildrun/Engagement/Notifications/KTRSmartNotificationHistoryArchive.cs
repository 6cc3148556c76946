/*
 * Keeps two records of the player's habits, a priority modifier for each tag and daily counts for
 * each timeslot, and saves both as one text. The scheduler feeds them when a reminder is opened, a
 * feature is used or the game pauses, and lets tags decay on resume. When it plans, it first calls
 * CleanOutOldData, then adds GetModifier to the normal priority of a tag and ranks times by
 * MakeTimeslotPriorityModData. That order matters, because the slot totals sum up whatever days
 * are still stored.
 */
using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>What the smart scheduler has learned: which reminders the player likes, and at what time of the day they play.</summary>
public sealed class KTRSmartNotificationHistoryArchive : KTRISaveable
{
    /// <summary>
    /// Engagement concerns tags and PlayTime slots, while OpenNotification feeds both.
    /// </summary>
    public enum PriorityBoostType { OpenNotification, Engagement, PlayTime }

    const string KEY_HISTORY_DATA = "SMART_DATA";
    const float MAXIMUM_TAG_PRIORITY_MODIFIER = 8;
    const int DaysKept = 28;
    const int SlotsPerRank = 3;

    sealed class History
    {
        public List<TagRecord> tagHistory = [];
        public List<SlotRecord> timeHistory = [];
    }

    // Dates are 0 as long as there is none.
    sealed class TagRecord
    {
        public KTRSmartNotificationTag tag;
        public float priorityModifer;
        public long lastTimeIncrementedByEngagement;
        public long lastTimeIncrementedByOpenNotification;
        public long lastTimeDecayed;

        /// <summary>
        /// Compared as dates because ToBinary packs the Kind into the upper bits, so the raw
        /// numbers need not sort by time. An unset 0 becomes the year 1 and loses to any real date.
        /// </summary>
        public DateTime LastChange => new[] { lastTimeIncrementedByEngagement, lastTimeIncrementedByOpenNotification, lastTimeDecayed }.Max(DateTime.FromBinary);
    }

    sealed class SlotRecord
    {
        public int slotId;
        public List<DayRecord> perDayData = [];

        public int Launches => perDayData.Sum(static day => day.modLaunchCounter);
        public int Opened => perDayData.Sum(static day => day.modOpenNotificationCounter);
    }

    sealed class DayRecord
    {
        public long rawDate;
        public int modLaunchCounter;
        public int modOpenNotificationCounter;
    }

    History history = new();

    public float GetModifier(KTRSmartNotificationTag tag) => Find(tag)?.priorityModifer ?? 0;

    /// <summary>Raises the priority of a family; once a day for each reason.</summary>
    public void IncrementHistoryForTag(PriorityBoostType type, KTRSmartNotificationTag tag, float boost)
    {
        var now = KTRDateTime.Now;
        // The day is compared for the given reason alone: after an engagement at 9:00 another at
        // 18:00 changes nothing, but an opened reminder still adds its boost.
        if (Find(tag) is not { } record) history.tagHistory.Add(record = new() { tag = tag, priorityModifer = boost });
        else if (DateTime.FromBinary(LastTime()).Date == now.Date) return;
        else record.priorityModifer = MathF.Min(MAXIMUM_TAG_PRIORITY_MODIFIER, record.priorityModifer + boost);
        LastTime() = now.ToBinary();

        // Returns the field itself, so that the check reads and the stamp writes the same one.
        ref long LastTime() => ref type == PriorityBoostType.Engagement ? ref record.lastTimeIncrementedByEngagement : ref record.lastTimeIncrementedByOpenNotification;
    }

    /// <summary>Counts a reminder that was opened, or a time of play.</summary>
    public void IncrementHistoryForTimeslot(PriorityBoostType type, int slotId)
    {
        // Midnight serves as the key of the day, so all counts of one date meet in one record.
        var today = KTRDateTime.Today.ToBinary();
        if (history.timeHistory.Find(slot => slot.slotId == slotId) is not { } slot) history.timeHistory.Add(slot = new() { slotId = slotId });
        if (slot.perDayData.Find(day => day.rawDate == today) is not { } day) slot.perDayData.Add(day = new() { rawDate = today });
        if (type == PriorityBoostType.PlayTime) day.modLaunchCounter++;
        else day.modOpenNotificationCounter++;
    }

    /// <summary>What the player has not touched for some days counts less and less.</summary>
    public void CheckForDecay(IEnumerable<KTRSmartNotificationSystemConfiguration.Tag> tags)
    {
        foreach (var tag in tags)
        {
            // One call takes off one step, however long the absence. With dayDecay 3 and modDecay
            // 0.5, nine days away turn 2 into 1.5, and the new stamp puts the next step three days
            // off.
            if (Find(tag.tag) is not { } record || (KTRDateTime.Now - record.LastChange).TotalDays < tag.dayDecay) continue;

            record.priorityModifer = MathF.Max(0, record.priorityModifer - tag.modDecay);
            record.lastTimeDecayed = KTRDateTime.Now.ToBinary();
        }
    }

    /// <summary>What the times in which the player opens reminders or plays most are worth, by their ids.</summary>
    public Dictionary<int, float> MakeTimeslotPriorityModData()
    {
        const float mostOpened = 3, mostPlayed = 2, nextPlayed = 1;
        // Needs unique slot ids, which IncrementHistoryForTimeslot keeps by searching before it
        // adds. Each slot starts at 0 so that Raise can add to it.
        var modifiers = history.timeHistory.ToDictionary(static slot => slot.slotId, static _ => 0f);
        var played = history.timeHistory.Where(static slot => slot.Launches > 0).OrderByDescending(static slot => slot.Launches).ToList();
        Raise(history.timeHistory.Where(static slot => slot.Opened > 0).OrderByDescending(static slot => slot.Opened), mostOpened);
        Raise(played, mostPlayed);
        // Skips the three most played, so ranks four to six get 1. A slot among the first three in
        // both lists reaches 3 + 2 = 5.
        Raise(played.Skip(SlotsPerRank), nextPlayed);
        return modifiers;

        void Raise(IEnumerable<SlotRecord> slots, float worth)
        {
            foreach (var slot in slots.Take(SlotsPerRank)) modifiers[slot.slotId] += worth;
        }
    }

    public void CleanOutOldData()
    {
        var oldest = KTRDateTime.Today.AddDays(-DaysKept);
        // Emptied slots stay in the list; their sums are 0, so they earn nothing.
        foreach (var slot in history.timeHistory) slot.perDayData.RemoveAll(day => DateTime.FromBinary(day.rawDate).Date < oldest);
    }

    public void LoadMyData(KTRIStorageReader reader) =>
        history = reader.GetString(KEY_HISTORY_DATA, "") is { Length: > 0 } text ? RecordText.Read<History>(text)! : new();

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetString(KEY_HISTORY_DATA, RecordText.Write(history));

    TagRecord? Find(KTRSmartNotificationTag tag) => history.tagHistory.Find(record => record.tag == tag);
}
