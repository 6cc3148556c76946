using Gildrun.Engagement;

namespace Gildrun.Trial;

/// <summary>Other games that the program itself names, to be seen in the results of a win.</summary>
static class TrialGames
{
    public const string Name = "own-games";

    public static bool IsWanted => App.Arguments["show"] == Name;

    public static KTRTamskCrossPromoConfig Config => new() { crossPromoTrayAppDataList = [Make("Lanterns"), Make("Skates")] };

    static KTRTamskCrossPromoSpotData Make(string title) =>
        new(title, Resources.Load<Sprite>("Images/Interface/pictures/bird")!, TrialAdverts.Address, TrialAdverts.Address);
}
