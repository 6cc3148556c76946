namespace Gildrun.Game;

/// <summary>A deal to begin with, for those who try the game: "--layout 9" names the layout, "--deal 12" the number.</summary>
readonly record struct TrialDeal(GildrunPlayfield.Layouts Layout, int Seed)
{
    public static TrialDeal? Wanted
    {
        get
        {
            var isLayout = Enum.TryParse<GildrunPlayfield.Layouts>(App.Arguments["layout"], out var layout) && Enum.IsDefined(layout);
            var isNumber = int.TryParse(App.Arguments["deal"], out var seed);
            return isLayout || isNumber ? new(isLayout ? layout : GildrunPlayfield.Layouts.Gildrun, seed) : null;
        }
    }
}
