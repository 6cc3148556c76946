using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Shows the player what can be done: when asked, and after a while by itself.</summary>
public abstract class KTRHintManager : KTRIUpdatable
{
    /// <summary>How many moves would bring the player on now.</summary>
    public abstract int numUsefulMoves { get; }

    public abstract void DoFirstUpdate();
    public virtual void DoUpdate(KTRTimeVals timeVals) { }

    /// <summary>For the hint button.</summary>
    public virtual void PerformHints() { }

    /// <summary>Removes whatever is shown.</summary>
    public abstract void ClearHints();

    /// <summary>A touch ends the hints that are shown, but for those that it asks for.</summary>
    public virtual void ScheduleCancelHints() { }
    public virtual void ScheduleAutoHints() { }

    /// <summary>Fits hint cards that fly to a new size of the table, and to other pictures.</summary>
    public virtual void UpdateHintCardDimensions() { }
    public virtual void UpdateHintCardVisuals(KTRCardLoader loader, CardArt art) { }

    public void ClearCardHighlights() { }
}
