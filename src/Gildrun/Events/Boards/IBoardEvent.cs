namespace Gildrun.Events;

/// <summary>An event with a board of its own. What the player needs there comes from wins, of whatever deal.</summary>
public interface IBoardEvent : KTRIEventManager
{
    /// <summary>Whether the player has ever come to see the board.</summary>
    bool HasViewedBoard { get; }

    /// <summary>What still flies into the event's button is not counted yet there.</summary>
    void SetBadgeNumberOffset(int offset);
}
