using System.Globalization;
using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>
/// A deal to begin with, for those who try the game: "--layout 9" names the layout, "--deal 12" the number, and "--last-pair"
/// leaves but one move to the win. "--day 2026-12-24" asks for the deal of a day.
/// </summary>
readonly record struct TrialDeal(GildrunPlayfield.Layouts Layout, int Seed)
{
    public static bool IsNearlyWon => App.Arguments["last-pair"] is not null;

    public static DateTime? Day =>
        DateTime.TryParseExact(App.Arguments["day"], "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    public static TrialDeal? Wanted
    {
        get
        {
            var isLayout = Enum.TryParse<GildrunPlayfield.Layouts>(App.Arguments["layout"], out var layout) && Enum.IsDefined(layout);
            var isNumber = int.TryParse(App.Arguments["deal"], out var seed);
            return Day is null && (isLayout || isNumber || IsNearlyWon) ? new(isLayout ? layout : GildrunPlayfield.Layouts.Gildrun, seed) : null;
        }
    }
}
