using Gildrun.CardGame;

namespace Gildrun.Progression;

/// <summary>A won game of the weekly event.</summary>
public sealed class KTRGoalStatWinWeeklyEventGame() : KTRGoalStatWinEventGame(KTRDealBase.Type.WeeklyEvent)
{
    /// <summary>The event sets this; it gives null while there is none.</summary>
    public static Func<int?> CurrentWeek { get; set; } = static () => null;

    protected override int? Week => CurrentWeek();
}
