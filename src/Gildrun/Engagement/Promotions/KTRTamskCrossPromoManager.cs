using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>For an edition that names its other games itself and asks no server for them. The usual game does without it.</summary>
public sealed class KTRTamskCrossPromoManager : KTRSingletonManagerBehaviour<KTRTamskCrossPromoManager>
{
    const string LastDateKey = "tamskCrossPromoTrayLastDateDisplayed";
    const string CountKey = "tamskCrossPromoTrayDisplayCountToday";

    int tamskCrossPromoTrayDisplayCountToday;
    DateTime tamskCrossPromoTrayLastDateDisplayed = KTRDateTime.Now;

    public int maxDailyWinsBeforeTraySuppression { get; set; } = 5;
    public KTRTamskCrossPromoConfig tamskCrossPromoConfig { get; set; } = new();

    /// <summary>Whether the results have games to show, and the player has not seen them too often today.</summary>
    public static bool ShouldShowTamskCrossPromoTray() =>
        instance.Exists() && instance.tamskCrossPromoConfig.crossPromoTrayAppDataList.Count > 0
        && (!instance.WasDisplayedToday || instance.tamskCrossPromoTrayDisplayCountToday < instance.maxDailyWinsBeforeTraySuppression);

    bool WasDisplayedToday => tamskCrossPromoTrayLastDateDisplayed.Date == KTRDateTime.Now.Date;

    public void UpdateTamskCrossPromoParamsAfterWinning()
    {
        if (WasDisplayedToday)
        {
            tamskCrossPromoTrayDisplayCountToday++;
            return;
        }
        (tamskCrossPromoTrayLastDateDisplayed, tamskCrossPromoTrayDisplayCountToday) = (KTRDateTime.Now, 1);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        tamskCrossPromoTrayLastDateDisplayed = reader.GetDateTime(LastDateKey, KTRDateTime.Now);
        tamskCrossPromoTrayDisplayCountToday = reader.GetInt(CountKey, 0);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(LastDateKey, tamskCrossPromoTrayLastDateDisplayed);
        writer.SetInt(CountKey, tamskCrossPromoTrayDisplayCountToday);
    }
}
