using Gildrun.CardGame;

namespace Gildrun.Progression;

/// <summary>Cards that leave piles of one type, one after another.</summary>
public sealed class KTRGoalStatUnbrokenStreakFromStackType : KTRGoalStatUnbrokenStreak
{
    protected override int PileOf(KTRMoveData move) => move.fromStackIdx;
}
