using System.Globalization;
using Gildrun.Daily;
using Gildrun.Game;

namespace Gildrun.Trial;

/// <summary>
/// A deal to begin with, for those who try the game: "--layout 9" names the layout, "--deal 12" the number, and "--last-pair"
/// leaves but one move to the win of this and all that follow. "--day 2026-12-24" asks for the deal of a day, "--show solvable" for one that is known to be winnable.
/// </summary>
readonly record struct TrialDeal(GildrunPlayfield.Layouts Layout, int Seed)
{
    public const string Solvable = "solvable";

    public static string LayoutNumbers => string.Join(", ", Enum.GetValues<GildrunPlayfield.Layouts>().Select(static layout => (int)layout));

    public static bool IsSolvable => App.Arguments["show"] == Solvable;

    /// <summary>The table is empty until a server has answered.</summary>
    public static bool IsFromServer => Day is not null || IsSolvable;

    public static bool IsNearlyWon => App.Arguments["last-pair"] is not null;

    public static DateTime? Day => FindDay(App.Arguments["day"]);

    public static TrialDeal? Wanted
    {
        get
        {
            var layout = FindLayout(App.Arguments["layout"]);
            var isNumber = int.TryParse(App.Arguments["deal"], out var seed);
            return Day is null && (layout is not null || !IsSolvable && (isNumber || IsNearlyWon)) ? new(layout ?? GildrunPlayfield.Layouts.Gildrun, seed) : null;
        }
    }

    public static void DealSolvable() =>
        GameManager.instance.gameLogic.BeginWithWinningGame(int.TryParse(App.Arguments["deal"], out var number) ? number : 1, App.Arguments["watch"] is not null);

    /// <summary>Throws a <see cref="FormatException"/> where nobody could deal or show what was asked for.</summary>
    public static void Check(Arguments given)
    {
        var isSolvable = given["show"] == Solvable;
        if (isSolvable && int.TryParse(given["deal"], out var number) && DealServer.CountDeals() is var last && (number < 1 || number > last))
            throw new FormatException($"the solvable deals are 1 to {last}");
        if (given["watch"] is not null && !isSolvable && given["day"] is null && (given["deal"] ?? given["layout"] ?? given["last-pair"]) is not null)
            throw new FormatException($"nobody knows how that deal is won; \"--watch\" goes with \"--day\" or \"--show {Solvable}\"");
    }

    public static DateTime? FindDay(string? text) =>
        DateTime.TryParseExact(text, "yyyy-MM-dd", CultureInfo.InvariantCulture, DateTimeStyles.None, out var day) ? day : null;

    public static GildrunPlayfield.Layouts? FindLayout(string? text) =>
        Enum.TryParse<GildrunPlayfield.Layouts>(text, out var layout) && Enum.IsDefined(layout) ? layout : null;
}
