using Gildrun.Ads;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Screens;

namespace Gildrun.Trial;

/// <summary>Between two deals comes an advert of the library, then one of the game's own, then one of a sponsor, and so on.</summary>
sealed class TrialAdManager : AdManager
{
    readonly TrialAdLibrary library = new();

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        UIManager.instance.ownBanner = new(Resources.Load<Sprite>("Images/Interface/logo")!, TrialAdverts.Address);
    }

    protected override Vantrel CreateLibrary() => library;
    protected override bool CanShowCustomHouseAd() => library.Turn == TrialAdLibrary.Source.House;
    protected override void ShowCustomHouseAd(Action onDismissed) => KTRInternalAdDisplayManager.instance.AttemptShowHouseAd(onDismissed);
}
