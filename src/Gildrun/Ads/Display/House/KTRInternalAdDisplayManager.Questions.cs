/*
 * Decides whether a question about the player is due and shows it in place of a picture advert.
 * GetNextDemographicAdType chooses; only when it names a question are the counters raised and the
 * card built. On false the callback has not run, so AttemptShowHouseAd can go on to its next
 * picture.
 */
using Gildrun.Engagement;

namespace Gildrun.Ads;

public sealed partial class KTRInternalAdDisplayManager
{
    public enum DemographicAdType { None, Age, Gender }

    /// <summary>True when a question is shown. The callback comes when it has gone.</summary>
    public bool AttemptShowDemographicAd(Action onAdDismissed)
    {
        var type = GetNextDemographicAdType();
        if (type == DemographicAdType.None) return false;

        if (type == DemographicAdType.Gender) genderDemographicAdsShown++;
        else ageDemographicAdsShown++;
        numHouseAdsAndDemographicAdsShownThisSession++;
        var question = Hud.InstantiateMultiLayoutUI<KTRDemographicAdController>();
        question.ConfigureForAdType(type);
        question.gone = onAdDismissed;
        question.onResponseRecorded = static () => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, "ClickedDemographicAd");
        Hud.ShowView(question);
        return true;
    }

    /// <summary>What nobody has answered yet, asked so many times at most.</summary>
    public DemographicAdType GetNextDemographicAdType()
    {
        // Switched off, the limit is 0 and no count is below it. With a limit of 2 and neither
        // answer known, successive calls show Gender, Gender, Age, Age, then nothing.
        var most = Adverts.demoAdsEnabled ? Adverts.GetAdParamInt("alloweddemoasks", 0) : 0;
        return genderDemographicAdsShown < most && Adverts.GetDemographicGender().Length == 0 ? DemographicAdType.Gender
            : ageDemographicAdsShown < most && Adverts.GetDemographicAgeRange().Length == 0 ? DemographicAdType.Age
            : DemographicAdType.None;
    }
}
