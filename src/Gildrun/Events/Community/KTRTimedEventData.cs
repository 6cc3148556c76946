using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>What is known of one timed event and of the player in it.</summary>
public abstract class KTRTimedEventData : KTRISaveable
{
    /// <summary>Found anew after each start.</summary>
    public KTRTimedEventStatus currentEventStatus { get; private set; }

    /// <summary>Whether the player has joined.</summary>
    public bool hasParticipatedInEvent { get; set; }

    public bool isActiveEvent { get; set; }

    public abstract KTRTimedEventDefinition GetDefinition();

    /// <summary>Goes on to this status, whatever the calendar says. An earlier one changes nothing.</summary>
    public void SetTimedEventStatus(KTRTimedEventStatus status)
    {
        if (status > currentEventStatus) currentEventStatus = status;
    }

    /// <summary>Asks the calendar. A clock that was set back changes nothing.</summary>
    public void UpdateTimedEventStatus() => SetTimedEventStatus(GetDefinition().GetStatus(KTRDateTime.Today));

    /// <summary>The time until the event begins, then until it ends.</summary>
    public TimeSpan GetCountdownTimeSpan(DateTime now) => currentEventStatus switch
    {
        KTRTimedEventStatus.BeforePlayable => GetDefinition().startDate - now,
        KTRTimedEventStatus.Playable => GetDefinition().endDate - now,
        _ => TimeSpan.Zero,
    };

    public virtual void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public virtual void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        hasParticipatedInEvent = kept.Keep("HasPlayerParticipated", hasParticipatedInEvent);
        isActiveEvent = kept.Keep("IsActive", isActiveEvent);
    }
}
