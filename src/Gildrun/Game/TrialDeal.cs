namespace Gildrun.Game;

/// <summary>
/// A deal to begin with, for those who try the game: "--layout 9" names the layout, "--deal 12" the number, and "--last-pair"
/// leaves but one move to the win.
/// </summary>
readonly record struct TrialDeal(GildrunPlayfield.Layouts Layout, int Seed, bool IsNearlyWon)
{
    public static TrialDeal? Wanted
    {
        get
        {
            var isLayout = Enum.TryParse<GildrunPlayfield.Layouts>(App.Arguments["layout"], out var layout) && Enum.IsDefined(layout);
            var isNumber = int.TryParse(App.Arguments["deal"], out var seed);
            var isNearlyWon = App.Arguments["last-pair"] is not null;
            return isLayout || isNumber || isNearlyWon ? new(isLayout ? layout : GildrunPlayfield.Layouts.Gildrun, seed, isNearlyWon) : null;
        }
    }
}
