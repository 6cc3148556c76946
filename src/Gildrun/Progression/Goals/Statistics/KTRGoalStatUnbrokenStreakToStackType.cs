using Gildrun.CardGame;

namespace Gildrun.Progression;

/// <summary>Cards of one suit that come to piles of one type, one after another.</summary>
public sealed class KTRGoalStatUnbrokenStreakToStackType : KTRGoalStatUnbrokenStreak
{
    public KTRGoalStatUnbrokenStreakToStackType() => matchSpecificSuit = true;

    protected override int PileOf(KTRMoveData move) => move.toStackIdx;
}
