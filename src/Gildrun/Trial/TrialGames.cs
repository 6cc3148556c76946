using Gildrun.Engagement;
using Gildrun.Ui;

namespace Gildrun.Trial;

/// <summary>Other games that the program itself names, to be seen in the results of a win and in a window.</summary>
static class TrialGames
{
    public const string Name = "own-games";

    public static bool IsWanted => App.Arguments["show"] == Name;

    public static KTRTamskCrossPromoConfig Config => new()
    {
        crossPromoTrayAppDataList = [Make("Lanterns"), Make("Skates")],
        crossPromoPopupAppDataList = [Make("Lanterns"), Make("Skates"), Make("Northern harbours")],
    };

    public static void ShowPopup()
    {
        var popup = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRTamskCrossPromoPopupController>();
        popup.Configure(Config);
        KTRUIManager.instance.ShowView(popup);
    }

    static KTRTamskCrossPromoSpotData Make(string title) =>
        new(title, Resources.Load<Sprite>("Images/Interface/pictures/bird")!, TrialAdverts.Address, TrialAdverts.Address);
}
