using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using static Gildrun.Progression.KTRGoal;

namespace Gildrun.Events;

/// <summary>
/// Levels in a row, each a deal with a task. An event holds one: it says which levels there are and what a win of one counts, and
/// keeps what was reached.
/// </summary>
public abstract partial class Journey
{
    static readonly Dictionary<KTRDealBase.Type, Journey> journeys = [];

    readonly KTRDealBase.Type dealType;

    /// <param name="dealType">No other journey has deals of this type.</param>
    protected Journey(KTRDealBase.Type dealType) => journeys[this.dealType = dealType] = this;

    /// <summary>The one to which a deal belongs.</summary>
    public static Journey? Of(KTRDealBase? deal) => deal is null ? null : Of(deal.type);
    public static Journey? Of(KTRDealBase.Type dealType) => journeys.GetValueOrDefault(dealType);

    /// <summary>The one that is played now.</summary>
    public static Journey? Current => Logic.IsGameInProgress() && !Logic.IsGameBeingReplayed() ? Of(Logic.currDeal) : null;

    /// <summary>0 while there is no event.</summary>
    public int levels => Event?.GetNumberOfLevelsInEvent() ?? 0;
    public int levelsWon => Event?.GetEventProgress() ?? 0;

    /// <summary>Whether there is a level to be played now.</summary>
    public bool IsOpen => Event is { } active && active.IsEventInProgress() && !active.IsEventCompleted();

    /// <summary>The level that comes next, counted from 1. After the last one it lies beyond the end.</summary>
    public int highestUnlockedLevel => levels == 0 ? 0 : levelsWon + 1;

    /// <summary>The occurrence that runs now, if there is one.</summary>
    protected abstract KTRIEventInstance? Event { get; }

    /// <summary>Stands before the names under which the event's windows are reported.</summary>
    protected abstract string popupPrefix { get; }

    /// <summary>Under which a window is reported.</summary>
    protected virtual string NameOf(string window) => popupPrefix + window;

    /// <summary>The deal of the present task; null without one.</summary>
    public Deal? CreateDeal() => currentDealObjective is { dealNumber: var number } ? Deal.CreateEventDeal(dealType, number) : null;

    /// <summary>One of its deals is about to be dealt.</summary>
    public virtual void OnEventGameDealt() { }

    /// <summary>The cards of one of its deals are in their stacks.</summary>
    public virtual void OnCardsDealt() { }

    /// <summary>One of its deals was won.</summary>
    public void OnDealComplete()
    {
        CountWin();
        Goal?.currentGoalState = GoalState.Awarded;
    }

    /// <summary>Notes what the win of a level brings.</summary>
    protected abstract void CountWin();

    protected static GameLogic Logic => GameManager.instance.gameLogic;
    protected static UIManager Hud => UIManager.instance;
}
