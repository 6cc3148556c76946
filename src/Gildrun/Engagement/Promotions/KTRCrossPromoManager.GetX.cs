/*
 * Chooses and shows the message boxes that each promote one game. At the start LoadGetXPromotions
 * fills activeGetX from the list saved on the disk; later downloads only remove entries from it.
 * AttemptToShowGetXPopup then takes the first entry that is on, not installed, not seen and has
 * its picture in the cache. Showing it marks it as seen and queues a check for an install.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

// Boxes, each about one game.
public sealed partial class KTRCrossPromoManager
{
    /// <summary>
    /// When a 31st id is added the oldest goes, and a promotion whose id was dropped counts as
    /// unseen again.
    /// </summary>
    const int MAX_SEEN_X_HISTORY = 30;
    const int LongestPictureSide = 1024;
    const double DaysUntilFirst = 1;

    readonly List<KTRCrossPromoGetXData> activeGetX = [];

    static string PictureSize => $"{LongestPictureSide}x{LongestPictureSide}";

    /// <summary>Shows the first one that is due. A player who has just come hears of this game first.</summary>
    public bool AttemptToShowGetXPopup() =>
        (KTRDateTime.Now - GameManager.instance.freshInstallDateTime).TotalDays >= DaysUntilFirst && DisplayGetXPromotionForDate(KTRServerTimeManager.instance.currentTime);

    /// <summary>
    /// Only the first due promotion is tried; if its picture can't be read, no box comes from this
    /// call.
    /// </summary>
    public bool DisplayGetXPromotionForDate(DateTime date) =>
        KTRUtil.IsInternetAvailable() && activeGetX.Find(promotion => ShouldGetXPromoBeDisplayed(promotion, date)) is { } due && DisplayGetXPromo(due);

    /// <summary>
    /// The picture must already be in the cache, so a promotion that is still loading is passed
    /// over and not shown without it.
    /// </summary>
    bool ShouldGetXPromoBeDisplayed(KTRCrossPromoGetXData promotion, DateTime date) => promotion.IsOn(date)
        && !promotion.IsInstalled && !seenGetXOrdered.Contains(promotion.getXId) && crossPromoImageCache.IsImageCached(promotion.imageUrl);

    bool DisplayGetXPromo(KTRCrossPromoGetXData promotion)
    {
        // A file that is in the cache but can't be read is asked for again. The promotion is not
        // marked as seen, so a later call can still show it.
        if (Photo.Load(crossPromoImageCache.GetFilepathForUrl(promotion.imageUrl), LongestPictureSide) is not { } photo)
        {
            // It may come whole the next time.
            crossPromoImageCache.CacheImage(promotion.imageUrl);
            return false;
        }

        UIManager.instance.CreateMessageBox()
            .SetTitle(FillInName(Localized(promotion, promotion.titleText)))
            .SetMainText(FillInName(Localized(promotion, promotion.descriptionText)))
            .SetPhoto(photo)
            .SetButton1(Label(promotion.cancelButtonLabel, LocKey.KTR.NO_THANKS), Decline)
            .SetButton2(Label(promotion.getButtonLabel, LocKey.KTR.PLAY_NOW), Accept)
            .SetCancelAction(Decline)
            .Show();
        // Seen means shown, whatever the player answers. Ids are added at the end, which is why
        // the first one is the oldest.
        seenGetXOrdered.Add(promotion.getXId);
        if (seenGetXOrdered.Count > MAX_SEEN_X_HISTORY) seenGetXOrdered.RemoveAt(0);
        Report(AnalyticsServices.FlurryAndTD, "CP_Prompt", promotion);
        SendTracker(promotion.qvxImpressionTracker);
        // Accept queues a second check with another origin, so both may send CP_Prompt_Install.
        attributionTracker.QueueInstallCheck("CP_Prompt", "CP_Prompt_Install", promotion);
        return true;

        // Serves the first button and the cancel action alike.
        void Decline() => SendTracker(promotion.qvxDismissTracker);

        void Accept()
        {
            SendTracker(promotion.qvxClickTracker);
            KTRUtil.TriggerAttributionLink(promotion.kochavaAttribution);
            Report(AnalyticsServices.FlurryAndTD, "CP_Prompt_TryNow", promotion);
            attributionTracker.QueueInstallCheck("CP_Prompt_TryNow", "CP_Prompt_Install", promotion);
            App.OpenLink(promotion.androidStoreUrl);
        }
    }

    /// <summary>At the start, from the list of the run before.</summary>
    void LoadGetXPromotions()
    {
        activeGetX.Clear();
        // The address is still the saved one here, because DoFirstUpdate calls this before it
        // registers for the ad parameters. An empty one means that promotions are off, and the
        // seen ids, the pictures and the list on the disk are all removed.
        if (_cachedEndpointUrl == "")
        {
            seenGetXOrdered.Clear();
            crossPromoImageCache.DeleteAll();
            KTRFileSaveLoad.Delete([cpxConfigFilepath]);
        }
        else
        {
            // If the saved list fails its checksum, loadedConfigData stays null at the start and
            // no box is offered in this run.
            LoadLocalCpxConfig();
            activeGetX.AddRange(loadedConfigData?.ValidGetX ?? []);
            foreach (var promotion in activeGetX) crossPromoImageCache.CacheImage(promotion.imageUrl);
        }
        TellLoadingScreen();
    }

    /// <summary>Only where the game wants that: this one begins as soon as it can.</summary>
    void TellLoadingScreen()
    {
        // The answer is passed on even when it is no, so that a permission from an earlier run
        // does not remain.
        var isWanted = GameManager.instance.ShouldAttemptToShowCPXLoadingViewNextSession && activeGetX.Count > 0;
        KTRLoadingCPXDataStoreAccess.SetIsAllowed(isWanted);
        if (!isWanted) return;

        KTRLoadingCPXDataStoreAccess.SetCurrentBursts(new(KTRLocalization.Get(LocKey.Game.APP_TITLE), GameManager.instance.freshInstallDateTime,
            [.. activeGetX.Select(promotion => new KTRLoadingCPXDataStoreAccess.BurstData(
                promotion.titleText, promotion.dateStart, promotion.dateEnd, crossPromoImageCache.GetFilepathForUrl(promotion.imageUrl), promotion.bundleId))]));
    }

    /// <summary>What the server names no more, or describes in another way, waits for the next start.</summary>
    void DropWithdrawn(KTRCrossPromoJsonConfigObject next) => activeGetX.RemoveAll(promotion => !next.ValidGetX.Contains(promotion));

    static string FillInName(string text) => text.Replace("<!GameName!>", KTRLocalization.Get(LocKey.Game.APP_TITLE));
    /// <summary>
    /// An empty label from the server falls back to the game's own localized text.
    /// </summary>
    static Wording Label(string own, LocKey.KTR usual) => own == "" ? usual : FillInName(own);

    static void Report(AnalyticsServices services, string name, KTRCrossPromoData promotion) =>
        KTRAnalyticsManager.instance.LogEvent(services, name, "appName", promotion.analyticsAppName);
}
