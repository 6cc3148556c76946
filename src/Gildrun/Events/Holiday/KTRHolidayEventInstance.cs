using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>The event of one week, with its levels.</summary>
public class KTRHolidayEventInstance : KTREventInstance<KTRHolidayEventDefinition, KTREventRewards, BadgeRewardsStatus>
{
    const string EndingSoonKey = "HasShownEventEndingSoonPopup";
    const string LeftLevelKey = "LeftLevel";

    public KTRHolidayEventInstance(KTRHolidayEventDefinition definition) : base(definition) { }
    public KTRHolidayEventInstance(Func<int, KTRHolidayEventDefinition?> findDefinition) : base(findDefinition) { }

    public EventLevels levels { get; private set; } = new();

    /// <summary>The player was told that it ends soon.</summary>
    public bool hasSeenEventEndingSoonPopup { get; private set; }

    /// <summary>Its end has taken a half-played level off the table.</summary>
    public bool hasTakenLevel { get; set; }

    /// <summary>That level as it lay on the table, for the case that only the clock was wrong; empty without one.</summary>
    public string leftLevel { get; set; } = "";

    public override int GetNumberOfLevelsInEvent() => levels.numberOfNodes;

    public override (float Part, string Goal)? GetNextReward() =>
        levels.badgeLevels.Find(level => level > eventProgress) is > 0 and var next
            ? ((float)eventProgress / next, KTRLocalization.Get(LocKey.KTR.GENERAL_LEVEL_X, next)) : null;

    /// <summary>It has begun, with these levels.</summary>
    public void HandleEventStarted(EventLevels levelsOfEvent) => levels = levelsOfEvent;

    /// <summary>A question about it, with its badge and the time that is left.</summary>
    /// <param name="title">May name the event, as the text.</param>
    public EventPrompt MakePrompt(string name, LocKey.KTR title, LocKey.KTR text, PromptButton yes, PromptButton no)
    {
        var eventName = eventDefinition!.GetEventName().Get();
        var words = KTRLocalization.Get(text, eventName);
        if (hasTakenLevel) words += "\n" + KTRLocalization.Get(LocKey.KTR.EVENT_ENDED_LEVEL_GONE);
        return new(name, KTRLocalization.Get(title, eventName), words, yes, no)
        {
            Picture = GetEventPromptIcon(), Year = startTime.Year, Ends = IsEventExpired() ? null : endTime,
        };
    }

    public void MarkEventEndingSoonPopupSeen() => hasSeenEventEndingSoonPopup = true;

    /// <summary>What the player has seen elsewhere is not shown again.</summary>
    public void TakeFlags(KTRHolidayEventInstance other)
    {
        hasSeenEventStartedPopup |= other.hasSeenEventStartedPopup;
        hasSeenEventEndedPopup |= other.hasSeenEventEndedPopup;
        hasSeenEventEndingSoonPopup |= other.hasSeenEventEndingSoonPopup;
        hasEventBeenAttempted |= other.hasEventBeenAttempted;
    }

    public override void ResetEventProgress()
    {
        base.ResetEventProgress();
        hasSeenEventEndingSoonPopup = false;
        leftLevel = "";
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        levels.SaveMyData(writer);
        writer.SetBool(EndingSoonKey, hasSeenEventEndingSoonPopup);
        if (leftLevel != "") writer.SetString(LeftLevelKey, leftLevel);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        levels.LoadMyData(reader);
        hasSeenEventEndingSoonPopup = reader.GetBool(EndingSoonKey, false);
        leftLevel = reader.GetString(LeftLevelKey, null) ?? "";
    }

    protected override BadgeRewardsStatus CreateRewardsStatus() => new();
}
