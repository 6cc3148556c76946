using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>A player who ignores an event three times, or says so, is asked about it no more.</summary>
public sealed class KTREventPopupSuppression
{
    public const string eventIgnoredCounterBaseKey = "EventIgnoredCounterKey";
    const string NoPromptsKey = "eventPopupNotificationFlagEnabled";
    const int timesToIgnoreForEventSuppression = 3;
    const int DaysBetweenInvitations = 7;

    DateTime lastInvitation;

    public int eventIgnoredCounter { get; private set; }
    public bool doNotShowEventPromptsChecked { get; private set; }

    /// <summary>The player was asked in the last days whether to play the event. Once a week is enough, whichever occurrence it is.</summary>
    public bool WasInvitedLately => (KTRDateTime.Today - lastInvitation).Duration() < TimeSpan.FromDays(DaysBetweenInvitations);

    /// <summary>What reports say of the player's choice.</summary>
    public string settingForReports => !KTRUserSettings.Current.eventsEnabled ? "Null" : doNotShowEventPromptsChecked ? "Off" : "On";

    public void NoteInvitation() => lastInvitation = KTRDateTime.Today;
    public bool IsEventSuppressed() => eventIgnoredCounter >= timesToIgnoreForEventSuppression || doNotShowEventPromptsChecked;
    public void IncrementEventIgnoredCounter() => eventIgnoredCounter++;
    public void ResetEventIgnoredCounter() => eventIgnoredCounter = 0;
    public void SetDoNotShowEventPromptsChecked(bool isChecked) => doNotShowEventPromptsChecked = isChecked;

    /// <summary>The player likes the event after all, whatever was answered before. When the last invitation came still counts.</summary>
    public void ForgetRefusals() => (eventIgnoredCounter, doNotShowEventPromptsChecked) = (0, false);

    public void SaveMyData(KTRIStorageWriter writer, string prefix) => Keep(new(writer), prefix);
    public void LoadMyData(KTRIStorageReader reader, string prefix) => Keep(new(reader), prefix);

    /// <summary>Events ignored on any device count together.</summary>
    public void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud, string prefix)
    {
        if (!newDataFromCloud.HasKey(prefix + eventIgnoredCounterBaseKey)) return;

        var merge = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud);
        eventIgnoredCounter = Math.Max(0, merge.GetMergedInt(MergeStrategy.Delta, eventIgnoredCounter, prefix + eventIgnoredCounterBaseKey, 0));
        doNotShowEventPromptsChecked = merge.GetMergedBool(doNotShowEventPromptsChecked, prefix + NoPromptsKey, false);
    }

    void Keep(KeptValues kept, string prefix)
    {
        eventIgnoredCounter = kept.Keep(prefix + eventIgnoredCounterBaseKey, eventIgnoredCounter);
        doNotShowEventPromptsChecked = kept.Keep(prefix + NoPromptsKey, doNotShowEventPromptsChecked);
        lastInvitation = kept.Keep(prefix + "LastInvitation", lastInvitation).CalendarDay();
    }
}
