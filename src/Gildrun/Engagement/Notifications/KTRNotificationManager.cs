using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Engagement;

/// <summary>
/// Plans what the player is to be reminded of. Nothing is ever added to the plan: whenever something changes, all features are asked anew.
/// A reminder that falls due while the game runs is a notice over the table.
/// </summary>
public sealed partial class KTRNotificationManager : KTRSingletonManagerBehaviour<KTRNotificationManager>
{
    /// <summary>What each reminder tells when it is opened: its code, and the days after which it was to come.</summary>
    public const string IdKey = "parameter_notification_id";
    public const string IntervalKey = "parameter_notification_time_interval";

    const string ComeBackDayKey = "comeBackNotificationDay";
    const int ComeBackHour = 19;
    const float SecondsToRead = 6;

    // Whoever comes back after days would see them all, and few still hold.
    const int MinutesOfInterest = 10;

    const int IconSize = 256;
    const int DaysBetweenOffers = 7;

    // By then all features listen.
    const int FramesBeforeLaunch = 2;

    readonly List<KTRINotificationProvider> notificationProviders = [];
    readonly List<KTRNotification> waiting = [];
    readonly ReminderSchedule schedule = new();
    DateTime lastOffer;

    /// <summary>Chooses among the reminders of all features, where a game wants that. This one sends them all.</summary>
    public KTRSmartNotificationScheduler? smartNotificationsScheduler { get; set; }

    /// <summary>Where a game wants to report what came while the player was away.</summary>
    public KTRNotificationReceivedHistoryArchive? notificationReceivedArchive { get; set; }

    /// <summary>
    /// Whether a feature may ask the player for reminders: never where they would not come, and once a week is enough, whatever they are for.
    /// </summary>
    public bool mayOfferReminders => IPhoneSystem.Current.RemindsWhileClosed && (KTRDateTime.Now - lastOffer).Duration() >= TimeSpan.FromDays(DaysBetweenOffers);

    /// <summary>What a switch for reminders says below its name, so that it promises no more than the system can keep.</summary>
    public static Wording switchNote => IPhoneSystem.Current.RemindsWhileClosed ? default(Wording) : LocKey.KTR.REMINDERS_WHILE_OPEN;

    public void NoteOffer() => lastOffer = KTRDateTime.Now;

    public override void DoFirstUpdate()
    {
        KTRAdManager.instance.RegisterOnAdParamsReadyCB(() => RefreshLocalNotifications());
        KTRTimerManager.instance.StartFrameTimer(FramesBeforeLaunch, _ => HandleLaunchFromNotification());
    }

    public override void DoUpdate(KTRTimeVals timeVals) => ShowWhatIsDue();

    public void RegisterNotificationProvider(KTRINotificationProvider provider)
    {
        if (!notificationProviders.Contains(provider)) notificationProviders.Add(provider);
    }

    public void UnRegisterNotificationProvider(KTRINotificationProvider provider) => notificationProviders.Remove(provider);

    /// <summary>Makes the plan anew. What would have been due already is left out of it, but part of the answer.</summary>
    public IReadOnlyList<KTRNotification> RefreshLocalNotifications()
    {
        var wanted = new List<KTRNotification>();
        // One that fails must not cost the others their reminders.
        foreach (var provider in notificationProviders) ((Action)(() => wanted.AddRange(provider.GetLocalNotificationsToSchedule()))).InvokeNullCheck();
        wanted = smartNotificationsScheduler?.ScheduleNotificationsFromAvailable(wanted) ?? wanted;
        wanted.AddRange(ComeBackNotifications());

        waiting.Clear();
        waiting.AddRange(wanted.Where(static reminder => reminder.fireDate >= KTRDateTime.Now).OrderBy(static reminder => reminder.fireDate));
        schedule.Show(waiting.Select(static reminder => reminder.ToRecord()));
        notificationReceivedArchive?.OnDidScheduleLocalNotifications(wanted);
        return wanted;
    }

    /// <summary>Nothing is planned any more.</summary>
    public void CancelAllLocalNotifications()
    {
        waiting.Clear();
        schedule.Show([]);
        notificationReceivedArchive?.OnDidScheduleLocalNotifications([]);
    }

    /// <summary>What fell due meanwhile is shown before the plan changes.</summary>
    public void OnAppResume()
    {
        ShowWhatIsDue();
        smartNotificationsScheduler?.OnAppResume();
        RefreshLocalNotifications();
    }

    public void OnAppPause() => smartNotificationsScheduler?.OnAppPause();

    public override void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));
    public override void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));

    void Keep(KeptValues kept)
    {
        lastOffer = kept.Keep("LastReminderOffer", lastOffer);
        if (smartNotificationsScheduler is not null) kept.Keep(smartNotificationsScheduler, "SmartNotification_");
        if (notificationReceivedArchive is not null) kept.Keep(notificationReceivedArchive, "NoteReceived_");
    }

    void ShowWhatIsDue()
    {
        if (waiting.Count == 0 || waiting[0].fireDate > KTRDateTime.Now) return;

        var due = waiting.FindAll(static reminder => reminder.fireDate <= KTRDateTime.Now);
        waiting.RemoveRange(0, due.Count);
        var oldest = KTRDateTime.Now.AddMinutes(-MinutesOfInterest);
        foreach (var reminder in due)
            if (reminder.fireDate >= oldest) Show(reminder);
    }

    void Show(KTRNotification reminder) => KTRUIManager.instance.toastManager.EnqueueToast(KTRToastManager.ToastType.DealInfo, new(reminder.body, SecondsToRead)
    {
        icon = LoadIcon(reminder), iconColor = Color.White, tappedCB = () => Open(reminder),
    });

    static Sprite? LoadIcon(KTRNotification reminder) =>
        File.Exists(reminder.largeIcon) && Photo.Cover(File.ReadAllBytes(reminder.largeIcon), IconSize, IconSize) is { } picture ? new(picture) : null;

    void Open(KTRNotification reminder)
    {
        KTRUIManager.instance.toastManager.DismissCurrentToast(forceEarlyDismissal: true);
        HandleNotificationOpened(reminder.userInfo);
    }

    /// <summary>The player may have started the game by a click on a reminder.</summary>
    void HandleLaunchFromNotification()
    {
        if (KTRUtil.DeserializeJSonStringToDictionary(KTRUtil.GetLaunchNotification()) is { } data)
            HandleNotificationOpened(data.GetKeys().ToDictionary(static key => key, key => data.TryGetObject(key)));
    }

    void HandleNotificationOpened(IReadOnlyDictionary<string, object?> userInfo)
    {
        KTRLinkManager.instance.OnNotificationReceived(userInfo);
        if (int.TryParse($"{userInfo.GetValueOrDefault(IdKey)}", out var code)) smartNotificationsScheduler?.OnNotificationOpened((KTRRequestCodes)code);
        if (!userInfo.ContainsKey(IdKey)) return;

        KTRAnalyticsManager.instance.LogEventWithTypedParameters(AnalyticsServices.FlurryAndTD, KTRAnalyticsKeys.NOTIFICATION_CLICKED,
            userInfo.Where(static told => told.Key is IdKey or IntervalKey).ToDictionary());
    }

    /// <summary>For players who stay away for weeks. Each start of the game puts them off.</summary>
    static IEnumerable<KTRNotification> ComeBackNotifications()
    {
        var parameters = KTRAdManager.instance;
        if (!parameters.adParamsReceived || !parameters.GetAdParamBool("ComeBackNotificationsEnabled", true)) return [];

        return
        [
            ComeBack(KTRRequestCodes.ComeBack_1, 1, parameters.GetAdParamInt("ComeBackNotificationsDay1", 14), KTRLocalization.Get(LocKey.KTR.COME_BACK_NOTIFICATION_MESSAGE_1)),
            ComeBack(KTRRequestCodes.ComeBack_2, 2, parameters.GetAdParamInt("ComeBackNotificationsDay2", 28), KTRLocalization.Get(LocKey.KTR.COME_BACK_NOTIFICATION_MESSAGE_2)),
            ComeBack(KTRRequestCodes.ComeBack_3, 3, parameters.GetAdParamInt("ComeBackNotificationsDay3", 60), KTRLocalization.Get(LocKey.KTR.COME_BACK_NOTIFICATION_MESSAGE_3)),
        ];
    }

    static KTRNotification ComeBack(KTRRequestCodes code, int number, int days, string message) =>
        new(code, NOTIFICATION_CHANNEL_ID_COME_BACK, KTRLocalization.Get(LocKey.Game.APP_TITLE), message, KTRDateTime.Today.AddDays(days).AddHours(ComeBackHour))
        {
            userInfo = { [ComeBackDayKey] = number, [IdKey] = (int)code, [IntervalKey] = days },
        };
}
