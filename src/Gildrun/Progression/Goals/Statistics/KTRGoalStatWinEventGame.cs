using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>
/// A won game of an event that begins anew every week. A player who has had the goal in a week doesn't get it again before the next. What it
/// remembers for that belongs to the template, since that is the one that is asked.
/// </summary>
public abstract class KTRGoalStatWinEventGame(KTRDealBase.Type dealType) : KTRGoalStatWonGame
{
    const int MediumSlot = 1;

    int? weekOfGoal;
    bool wasGiven, isOfEarlierWeek;

    /// <summary>Null while there is no event.</summary>
    protected abstract int? Week { get; }

    public override bool EvaluateGameWin(GameLogic game) => game.currDeal?.type == dealType;
    public override KTRDealDescription? GetRequiredDealDescription() => new(dealType);

    public override bool RequirementsForAllowingGoalMet()
    {
        if (Week is not { } week)
        {
            (weekOfGoal, wasGiven) = (null, false);
            return false;
        }
        var isActive = KTRGoalsManager.instance.GetActiveGoalAtIndex(MediumSlot)?.stats[0].GetType() == GetType();
        if (week != weekOfGoal)
        {
            isOfEarlierWeek |= isActive && weekOfGoal is not null;
            (weekOfGoal, wasGiven) = (week, false);
            return true;
        }
        if (isActive && !isOfEarlierWeek) wasGiven = true;
        else isOfEarlierWeek = false;
        return !wasGiven;
    }
}
