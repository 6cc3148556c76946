/*
 * Fetches the server's list of other games, keeps it on the disk and hands it to the trays and
 * boxes. The first download waits for both the ad parameters and the advertising id; later ones
 * start from OnResume when enough time has passed. An answer is checked and written with its
 * checksum, and trays, if switched on, are filled from it in the same run once the pictures are
 * there. Boxes use the list that was on the disk at the start.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Screens;

namespace Gildrun.Engagement;

/// <summary>
/// Shows other games of ours, if a server names some. What it says is fetched during one run of the game; its boxes come from the next
/// one on. Without an address, as in this game, all of it sleeps.
/// </summary>
public sealed partial class KTRCrossPromoManager : KTRSingletonManagerBehaviour<KTRCrossPromoManager>
{
    const string CROSS_PROMO_DIRECTORY = "xpromo";
    const string CROSS_PROMO_CONFIG_FILE = "xpromoconfig.json";
    const string CROSS_PROMO_IMAGES_DIRECTORY = "images";
    /// <summary>
    /// Counted from the last success in this run; the ten minutes below apply only while there has
    /// been none.
    /// </summary>
    const double NUM_HOURS_BETWEEN_SUCCESS = 12;
    const double NUM_MINS_BETWEEN_ATTEMPTS = 10;
    const int ToolbarPlaces = 12, ResultsPlaces = 10;

    /// <summary>Off: the results have a single game, and another one each time.</summary>
    public bool resultsScreenTrayEnabled = true;

    /// <summary>
    /// The last list that was read successfully; a later failure leaves it in place.
    /// </summary>
    KTRCrossPromoJsonConfigObject? loadedConfigData;
    bool receivedAdvertisingId, receivedAdParams;
    /// <summary>
    /// Neither time is saved, so every run starts as if nothing had been fetched.
    /// </summary>
    DateTime lastAttemptedSync, lastSuccessfulSync;

    /// <summary>All files that it may have on the disk.</summary>
    public static string[] KeptFiles => [cpxConfigFilepath, .. instance.crossPromoImageCache.Files];

    /// <summary>The places of a tray may be filled anew.</summary>
    public KTREvent CrossPromoAdReady { get; } = new();

    public PromotedGames toolbarGames { get; private set; } = null!;
    public PromotedGames resultsGames { get; private set; } = null!;

    static string FolderPath => Path.Combine(KTRUtil.GetPersistentDataPath(), CROSS_PROMO_DIRECTORY);
    static string cpxConfigFilepath => Path.Combine(FolderPath, CROSS_PROMO_CONFIG_FILE);

    /// <summary>
    /// The saved promotions are loaded before the callbacks are registered, because
    /// HandleAdParamsReady overwrites the saved address that the loading depends on.
    /// </summary>
    public override void DoFirstUpdate()
    {
        LoadGetXPromotions();
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(HandleAdParamsReady);
        KTRAnalyticsManager.instance.AddCallbackForAdvertisingIdFetched(HandleAdvertisingIDReady);
    }

    public override void DoUpdate(KTRTimeVals timeVals) => attributionTracker.CheckForInstalls(timeVals);

    /// <summary>The player comes back; the server may have something new.</summary>
    public void OnResume()
    {
        clickActionLock = false;
        if (_cachedEndpointUrl == "" || !KTRUtil.IsInternetAvailable()) return;

        var now = KTRDateTime.UtcNow;
        // After a success 11 hours ago nothing is due; after 13 hours it is. Without a success, a
        // failed attempt may be repeated after more than ten minutes. If nothing has been tried
        // yet the answer is no, as the first attempt belongs to the two callbacks.
        var isDue = lastSuccessfulSync != default ? (now - lastSuccessfulSync).TotalHours > NUM_HOURS_BETWEEN_SUCCESS
            : lastAttemptedSync != default && (now - lastAttemptedSync).TotalMinutes > NUM_MINS_BETWEEN_ATTEMPTS;
        if (isDue) DownloadCacheNextCpxConfig();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        crossPromoImageCache = new(Path.Combine(FolderPath, CROSS_PROMO_IMAGES_DIRECTORY));
        toolbarGames = new(crossPromoImageCache, [.. Enumerable.Range(1, ToolbarPlaces).Select(static place => $"tray-{place}")]);
        // The number of places is settled here, results-1 to results-10 or results-1 alone, so
        // changing resultsScreenTrayEnabled later does not alter it.
        resultsGames = new(crossPromoImageCache, [.. Enumerable.Range(1, resultsScreenTrayEnabled ? ResultsPlaces : 1).Select(static place => $"results-{place}")]);
    }

    protected override void OnDestroyed()
    {
        toolbarGames.Clear();
        resultsGames.Clear();
    }

    void HandleAdParamsReady()
    {
        // Replaces the address from the save. If the parameters bring none it becomes empty, which
        // stops downloads now and, once saved, makes the next start clear the kept files.
        _cachedEndpointUrl = KTRAdManager.instance.GetAdParamString("CpxEndpointUrl", "");
        _cachedUseCPXForTray = KTRAdManager.instance.GetAdParamBool("CpxTrayResults", false);
        // The current value is the default, so a missing parameter changes nothing.
        sudokuUseNumberPlace = KTRAdManager.instance.GetAdParamBool("SudokuUseNumberPlace", sudokuUseNumberPlace);
        receivedAdParams = true;
        // Both handlers try; the one that comes second gets past the check and starts the
        // download.
        DownloadCacheNextCpxConfig();
    }

    void HandleAdvertisingIDReady()
    {
        receivedAdvertisingId = true;
        KTRCrossPromoGameList.SendInstalledGameCheckEvent();
        DownloadCacheNextCpxConfig();
    }

    void DownloadCacheNextCpxConfig()
    {
        if (!receivedAdvertisingId || !receivedAdParams || _cachedEndpointUrl == "") return;

        // Noted before the request, so that one which fails or never answers also counts as an
        // attempt.
        lastAttemptedSync = KTRDateTime.UtcNow;
        KTRNetworkingManager.ExecuteAsyncDrellwickRESTRequest(WebMethod.Get, FillIn(_cachedEndpointUrl), "", response =>
        {
            // The game may have ended meanwhile.
            if (!this.Exists()) return;

            // Status 204, no content, counts as a success without a new list: the one on the disk
            // still holds. An answer that can't be read or stored does not, so lastSuccessfulSync
            // stays as it was.
            if (response.responseStatus != KTRResponseStatus.Completed) Log.Warning($"The list of other games did not come: {response.errorMessage}");
            else if (response.statusCode == System.Net.HttpStatusCode.NoContent || TryKeep(response.content)) lastSuccessfulSync = KTRDateTime.UtcNow;
            // Runs after a failure too, and then fills the trays from the list on the disk.
            if (_cachedUseCPXForTray) LoadTrays();
            // What is on its way is not complete yet, and what nobody has asked for would go.
            crossPromoImageCache.WaitForAllDownloadsToComplete(crossPromoImageCache.DeleteUnusedImages);
        });
    }

    bool TryKeep(string text)
    {
        // Checked before anything is written, so a bad answer can't replace a good list.
        if (KTRCrossPromoJsonConfigObject.Read(text) is not { } next)
        {
            Log.Warning("The server of other games gave no such list, so the former one stays");
            return false;
        }
        try
        {
            Directory.CreateDirectory(FolderPath);
            SafeFile.Write(cpxConfigFilepath, System.Text.Encoding.UTF8.GetBytes(text));
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return false;
        }
        // Taken from the written file and saved soon after. If the game ends in between, the
        // checksum in the save does not match the new file and the next start ignores it.
        qvCrossPromoConfigMD5 = KTRUtil.CalcMD5FromFile(cpxConfigFilepath);
        GameManager.instance.SaveSoon();
        // Fetched now so that the pictures can be ready for the next run; the new promotions
        // themselves are not added to activeGetX.
        foreach (var promotion in next.ValidGetX) crossPromoImageCache.CacheImage(promotion.imageUrl);
        DropWithdrawn(next);
        return true;
    }

    void LoadTrays()
    {
        // Reads back what TryKeep has written, or the former list if nothing new came.
        LoadLocalCpxConfig();
        if (loadedConfigData is null) return;

        toolbarGames.Take(loadedConfigData.tray);
        resultsGames.Take(loadedConfigData.resultscreen);
        // Another id than the remembered one sends the single game in the results back to index 0;
        // the same id lets it go on from where it was, even over a restart.
        if (loadedConfigData.resultscreen.resetIndexId != lastResultsId) (lastResultsId, resultsGames.First) = (loadedConfigData.resultscreen.resetIndexId, 0);
        // Places are assigned and listeners told only after the downloads, as a button without a
        // picture hides itself.
        crossPromoImageCache.WaitForAllDownloadsToComplete(() =>
        {
            // The manager may be gone by the time the downloads end.
            if (!this.Exists()) return;

            toolbarGames.AssignAll();
            resultsGames.AssignAll();
            CrossPromoAdReady.Trigger();
            UIManager.instance.MarkMoreGames(ShouldBadgeCrossPromoTray());
        });
    }

    /// <summary>What somebody has changed, or what was cut off, doesn't count.</summary>
    void LoadLocalCpxConfig()
    {
        // An empty checksum means that no list was ever kept. In both cases loadedConfigData is
        // left as it is.
        if (qvCrossPromoConfigMD5 == "" || KTRUtil.CalcMD5FromFile(cpxConfigFilepath) != qvCrossPromoConfigMD5) return;

        try
        {
            // Text that is no valid list gives null, and the former data stays.
            loadedConfigData = KTRCrossPromoJsonConfigObject.Read(File.ReadAllText(cpxConfigFilepath)) ?? loadedConfigData;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogErrorFormat("KTRCrossPromoManager.ValidateQVCrossPromoConfig - Validation of dynamic config failed. Reason: {0}", exception.Message);
        }
    }

    string FillIn(string url)
    {
        var link = new System.Text.StringBuilder(url);
        KTRUtil.ReplaceStringBuilderDataParameters(link);
        // The id of the list in use tells the server what the game already has; it is empty if
        // none was loaded. All three picture sizes are asked for as 1024x1024, the longest side
        // that the boxes load.
        return link
            .Replace("[configValidationId]", KTRUtil.EscapeLongDataString(loadedConfigData?.validationId ?? ""))
            .Replace("[latEnabled]", KTRAnalyticsManager.instance.advertisingTrackingLimited.ToString())
            .Replace("[qvGlobalId]", KTRAdManager.instance.GetQVXID())
            .Replace("[burstImageSize]", PictureSize).Replace("[trayImageSize]", PictureSize).Replace("[resultsImageSize]", PictureSize)
            .ToString();
    }
}
