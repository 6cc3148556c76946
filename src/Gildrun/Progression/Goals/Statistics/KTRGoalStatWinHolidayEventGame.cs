using Gildrun.CardGame;

namespace Gildrun.Progression;

/// <summary>A won game of the holiday event.</summary>
public sealed class KTRGoalStatWinHolidayEventGame() : KTRGoalStatWinEventGame(KTRDealBase.Type.HolidayEvent)
{
    /// <summary>The event sets this; it gives null while there is none.</summary>
    public static Func<int?> CurrentWeek { get; set; } = static () => null;

    protected override int? Week => CurrentWeek();
}
