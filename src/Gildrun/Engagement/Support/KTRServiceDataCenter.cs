/*
 * Gathers facts about device, app, events, system and tests, and gives them out in two forms for
 * support. ServiceData strings the groups together, and a derived class may add to it and to
 * TagInformation. RetrieveEmailData and RetrieveHelpshiftData each read ServiceData anew, keep the
 * facts whose deliveryLocation has their flag, and take the text from entryData. Nothing is
 * cached, so the managers read here must exist when either is called.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Platform;
using Gildrun.Progression;

namespace Gildrun.Engagement;

/// <summary>
/// What support wants to know of program and machine, looked up anew whenever the player writes. The help desk takes it in the order
/// of this table, a letter by its titles.
/// </summary>
public abstract partial class KTRServiceDataCenter
{
    /// <summary>
    /// The limit is inclusive and compared with fractions of days: 7.0 still counts as new, 7 days
    /// and an hour (about 7.04) does not.
    /// </summary>
    const double DaysAsNewUser = 7;
    const int GamesOfFrequentUser = 500;

    /// <summary>A game adds its own behind them.</summary>
    protected virtual IEnumerable<KTRServiceData> ServiceData =>
    [
        .. HardwareData, .. ApplicationInformation, .. EventInformation, .. OsInformation, .. MigrationInformation,
        new("Don't Keep Activities", KTRUtil.IsDontKeepActivitiesEnabled()),
        new("Fullscreen", Game.GetAndroidFullscreenSettingAnalyticDescription()),
        .. ABTestInformation,
        new("tags", string.Join(',', TagInformation), DeliveryLocation.Helpshift),
        new("Firebase Remote Config Parameters", Game.firebaseRemoteConfig.GetFirebaseRemoteConfigInfo()),
    ];

    /// <summary>By these the help desk sorts what it gets.</summary>
    protected virtual IEnumerable<string> TagInformation
    {
        // Yields lazily, so the conditions are checked when the tags are joined. The tags don't
        // exclude each other: a player who starts 500 games in the first week gets both.
        get
        {
            yield return "android";
            if ((KTRDateTime.Now - Game.freshInstallDateTime).TotalDays <= DaysAsNewUser) yield return "new user";
            // Counts games started, not finished; 499 is too few and 500 is enough.
            if (Logic.stats.numGamesEverStarted >= GamesOfFrequentUser) yield return "high frequency user";
        }
    }

    /// <summary>
    /// Looked up at each use and not kept, so the facts come from the present instance.
    /// </summary>
    protected static GameManager Game => GameManager.instance;
    protected static GameLogic Logic => Game.gameLogic;

    /// <summary>A line for each fact.</summary>
    public string RetrieveEmailData() => string.Concat(ServiceData
        .Where(static fact => fact.deliveryLocation.HasFlag(DeliveryLocation.Email))
        .OrderBy(static fact => fact.title, StringComparer.InvariantCulture)
        .Select(static fact => $"{fact.title} : {fact.entryData}\n"));

    /// <summary>
    /// ToDictionary throws on a repeated key, so one title used twice among these facts, even by a
    /// derived class, would leave the player without a help desk page. The mail has no such limit.
    /// </summary>
    public Dictionary<string, string> RetrieveHelpshiftData() => ServiceData
        .Where(static fact => fact.deliveryLocation.HasFlag(DeliveryLocation.Helpshift))
        .ToDictionary(static fact => fact.title, static fact => fact.entryData);

    /// <summary>
    /// Density is relative to Android's baseline of 160 dots per inch, so 480 DPI gives 3.00. A
    /// square screen counts as "Landscape", since only a width below the height makes it
    /// "Portrait".
    /// </summary>
    static KTRServiceData[] HardwareData =>
    [
        new("Device Orientation", Screen.Width < Screen.Height ? "Portrait" : "Landscape"),
        new("Screen Resolution", $"{Screen.Width} x {Screen.Height}"),
        new("Screen DPI", KTRUtil.GetScreenDPI().ToString("N2")),
        new("Density", (KTRUtil.GetScreenDPI() / 160).ToString("N2")),
        new("Screen Size (inches)", KTRUtil.GetScreenDiagonal().ToString("N2")),
    ];

    /// <summary>
    /// "Sounds" has three outcomes: "Reduced" when audio and reduced audio are both on, "On" for
    /// audio alone, and "Off" whenever audio is off, whatever the reduced setting says. A null
    /// value keeps its title and reads as "N/A". Card back and background go through IdOf, because
    /// the player's own pictures are named "Custom" there.
    /// </summary>
    static IEnumerable<KTRServiceData> ApplicationInformation
    {
        get
        {
            // Fetched once for the whole table, so its lines about settings and goals speak of the
            // same objects.
            var (settings, goals, tests) = (Game.gameSettings, KTRGoalsManager.instance, KTRABTestManager.instance);
            return
            [
                new("Engine Version", Environment.Version),
                new("Install Date", Game.freshInstallDateTime.ToString("MM/dd/yyyy")),
                new("Games Played", Logic.stats.numGamesEverStarted),
                new("Sounds", settings.isAudioEnabled && settings.isReducedAudioEnabled ? "Reduced" : settings.isAudioEnabled),
                new("Reduced Animations", settings.isReducedAnimationsEnabled),
                new("Dark Mode", settings.isDarkModeEnabled),
                new("Goal Animations", goals.goalAnimationsEnabled),
                new("Goal Notifications", goals.goalNotificationsEnabled),
                new("Last Winning Animation", Logic.winningAnimations.lastAnimationPlayedDescription),
                new("Current Game", Logic.logicState.GetCurrentDealDescription()),
                new("Last Game Played", Logic.logicState.previousDealDescription),
                new("Last Game Score", Logic.lastGameScoreInfo),
                new("Treasure Data UUID", KTRAnalyticsManager.GetTreasureDataUUID()),
                new("Treasure Data Session", KTRAnalyticsManager.instance.qvesManager.sessionID),
                new("Vantrel Version", null),
                new("Last Ad Networks", KTRAdManager.instance.GetLastAdNets()),
                new("QVID", KTRAdManager.instance.GetQVXID()),
                new("QVES Session ID", KTRAnalyticsManager.instance.qvesManager.sessionID),
                new("Language", Device.Culture.EnglishName, DeliveryLocation.Email),
                new("Card Face", Logic.currentCardFace.UniqueId),
                new("Card Back", IdOf(Logic.currentCardBack)),
                new("Background", IdOf(Logic.currentBackground)),
                new("Card Spot", Logic.currentCardSpot.UniqueId),
                new("Store", "Google"),
                new("App Version Full", KTRUtil.versionFull),
                new("App Identifier", Device.ProductName, DeliveryLocation.Email),
                new("Environment", "Prod"),
                new("Current Daily Streak", KTRDailyStreakManager.instance.GetCurrentStreak()),
                new("ABTests", tests.GetActiveABTestServiceData()),
            ];
        }
    }

    /// <summary>
    /// The pattern on advertisingID fails for null as well as for empty text, so both read "No
    /// IDFA". The lines marked Email stay out of the help desk's metadata.
    /// </summary>
    static KTRServiceData[] OsInformation =>
    [
        new("Country Code", KTRUtil.GetCountryCode()),
        new("Region Designation", KTRUserDataRightsFlags.currentUserDataRightsDesignation),
        new("Brand", IPhoneSystem.Current.Brand),
        new("System Time", KTRDateTime.Now),
        new("Manufacturer", null),
        new("CPU Architecture", KTRUtil.GetCPUArchitecture()),
        new("IDFA", KTRAnalyticsManager.instance.advertisingID is { Length: > 0 } id ? id : "No IDFA"),
        new("Android Version", Device.OperatingSystem, DeliveryLocation.Email),
        new("Android SDK", KTRUtil.GetAndroidSDKVersion()),
        new("Device Model", KTRUtil.GetDeviceModel(), DeliveryLocation.Email),
        new("Device", IPhoneSystem.Current.DeviceName),
    ];

    /// <summary>
    /// ToString makes the first line read "True" or "False"; a plain bool would become "On" or
    /// "Off" in entryData. For a player who was not migrated, version and date are null, so their
    /// titles stay and read "N/A".
    /// </summary>
    static KTRServiceData[] MigrationInformation =>
    [
        new("Is Migrated Native User", Game.isMigratedNativeUser.ToString()),
        new("Migration Version", Game.isMigratedNativeUser ? Game.migratedVersion : null),
        new("Migration Date", Game.isMigratedNativeUser ? Game.migratedDate : null),
    ];

    /// <summary>
    /// The lookup counts from 0 and the titles from 1: indexes 0, 1 and 2 become "AB TEST 1" to "AB
    /// TEST 3".
    /// </summary>
    static IEnumerable<KTRServiceData> ABTestInformation =>
    [
        .. Enumerable.Range(0, 3).Select(static index => new KTRServiceData($"AB TEST {index + 1}", KTRABTestManager.instance.GetDescriptionOfABTest(index))),
        new("AB Test User Segment", KTRABTestManager.instance.userSegmentValue),
    ];

    /// <summary>The player's own pictures have no number worth a mention.</summary>
    static object IdOf(KTRResourceDefinition look) => look.UniqueId == KTRCustomCardBackDefinition.CUSTOM_CARD_BACK_ID ? "Custom" : look.UniqueId;
}
