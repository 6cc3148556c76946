namespace Gildrun.Events;

/// <summary>One occurrence of an event with a board.</summary>
public interface IBoardEventInstance : KTRIEventInstance
{
    /// <summary>The player came because of the question that announced it.</summary>
    bool engagedWithEventStartedPrompt { get; set; }

    /// <summary>What is still on its way into the event's button counts as not there.</summary>
    int badgeNumberOffset { get; set; }

    void MarkEventStartedPopupSeen();
}
