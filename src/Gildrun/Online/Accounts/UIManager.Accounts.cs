/*
 * Runs the windows around signing in and out and links the sign-in popup with the authentication
 * manager. For a sign-in, the manager reports to a callback here, which tells the player first and
 * then passes the result to the popup. A sign-out goes through a confirmation, a last save, the
 * logging out and a closing message, in that order. One sign-in popup is held at a time, in a
 * field that showing, refreshing and dismissing share. Attempts and sign-outs use the manager
 * without checking for it, so it must exist by then.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Online;
using Gildrun.Services;
using Gildrun.Ui.Kit;
using static Gildrun.Core.KTRGameManagerBase;

namespace Gildrun.Screens;

// How players sign in to keep their progress online, and out again.
public sealed partial class UIManager
{
    const string SignOutQuestion = "SaveLoadSignOutConfirmation";
    const string Caution = "Message Box Images/img_messagebox_caution";
    const string Success = "Message Box Images/img_messagebox_success";

    // A server that hangs must not keep the player signed in.
    const float LongestLastSave = 10;

    /// <summary>
    /// May still refer to a popup that is gone, so it is read through OrNull or Exists.
    /// </summary>
    KTRQVCloudSaveSignInPopupController? qvCloudSaveSignInPopupInstance;

    static KTRAuthenticationManager Account => KTRAuthenticationManager.instance;

    void OpenDoorToAccounts()
    {
        // Without the manager the door is left as it was.
        if (KTRAuthenticationManager.IsFeatureAvailable()) doors.progressOnline = () => ShowCloudSavePopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_SETTINGS);
    }

    /// <param name="dismissed">The player has closed it without signing in or out.</param>
    public void ShowCloudSavePopup(string entryPoint, Action? dismissed = null)
    {
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.CLOUD_SAVE_CLICKED, KTRAnalyticsKeys.CLOUD_SAVE_ENTRY_POINT, entryPoint);
        // An earlier popup has to go first, or the field would lose it and nothing here could
        // dismiss it.
        DismissCloudSavePopup();
        qvCloudSaveSignInPopupInstance = InstantiateMultiLayoutUI<KTRQVCloudSaveSignInPopupController>();
        (qvCloudSaveSignInPopupInstance.entryPoint, qvCloudSaveSignInPopupInstance.onCloudSaveFlowDismiss) = (entryPoint, dismissed);
        // Shown only after the entry point is set, because the popup reports it when it is about
        // to appear.
        ShowView(qvCloudSaveSignInPopupInstance);
    }

    /// <summary>It is known now who the player is, or it has changed.</summary>
    public void RefreshCloudSavePopup() => qvCloudSaveSignInPopupInstance.OrNull()?.RefreshViews();

    /// <summary>
    /// Can be called when no popup is open. It doesn't run onCloudSaveFlowDismiss, which only the
    /// popup's Close does, so a dismissal after signing in or out isn't taken for a refusal.
    /// </summary>
    public void DismissCloudSavePopup()
    {
        if (qvCloudSaveSignInPopupInstance.Exists()) DismissView(qvCloudSaveSignInPopupInstance);
        qvCloudSaveSignInPopupInstance = null;
    }

    public void AttemptToSignInToGoogleAuth(SignInReport? report) => Account.AttemptGoogleAuthLogin(silently: false, (success, reason, seconds) =>
    {
        // The manager's GivenUp text contains this name, so an attempt replaced by a newer one
        // brings up no failure message either.
        TellOfSignIn(success, reason, isGivenUp: reason?.Contains("GetCredentialCancellationException") == true);
        report?.Invoke(success, reason, seconds);
    }, PromptForAccountSwitch);

    public void AttemptToSignInToAppleAuth(SignInReport? report) => Account.AttemptAppleAuthLogin((success, reason, seconds) =>
    {
        // The space belongs to the test: "1001 " followed by the state from Apple's link counts as
        // given up, while a code such as 10015 doesn't. "App foregrounded" doesn't match either
        // and leads to the failure message.
        TellOfSignIn(success, reason, isGivenUp: reason?.StartsWith("1001 ", StringComparison.Ordinal) == true);
        report?.Invoke(success, reason, seconds);
    }, PromptForAccountSwitch);

    /// <summary>
    /// The account is unlinked only after the player has confirmed and the last save has ended or
    /// run out of time.
    /// </summary>
    public void AttemptToSignOutOfGoogleAuth(Action? signedOut) =>
        ShowSignOutConfirmation(LocKey.KTR.GOOGLE, () => SignOut(static () => Account.LogOutGoogleAuth(unlink: true), signedOut));

    public void AttemptToSignOutOfAppleAuth(Action? signedOut) =>
        ShowSignOutConfirmation(LocKey.KTR.APPLE, () => SignOut(static () => Account.LogOutAppleAuth(unlink: true), signedOut));

    /// <summary>Invites the player to keep a copy online.</summary>
    public void ShowCloudSaveReminderPopup(string image, Wording text, string entryPoint, Wording no = default, Wording yes = default)
    {
        const string name = "CloudSavePrompt";
        var from = new Dictionary<string, string> { [KTRAnalyticsKeys.CLOUD_SAVE_POPUP_ENTRY_POINT] = entryPoint };
        // Empty wordings fall back to the general ones. Only the second button does something, and
        // it hands the same entry point on to the sign-in popup, so both can be traced to one
        // place.
        var box = CreateMessageBox()
            .SetTitle(LocKey.KTR.CLOUD_SAVE_REMINDER_HEADER_TEXT)
            .SetMainText(text)
            .SetImage(image)
            .SetButton1(no.IsEmpty ? LocKey.KTR.NO_THANKS : no, name, "NoThanks", extraParameters: from)
            .SetButton2(yes.IsEmpty ? LocKey.KTR.CLOUD_SAVE_REMINDER_SIGN_IN_BUTTON_TEXT : yes, name, "SignIn", () => ShowCloudSavePopup(entryPoint), extraParameters: from);
        ShowMessageBox(box, name, from);
    }

    public void ShowDCCloudSaveReminderPopup() => ShowCloudSaveReminderPopup("Message Box Images/img_messagebox_cloudsave_dailychallenge",
        LocKey.KTR.CLOUD_SAVE_REMINDER_DC_BODY_TEXT, KTRAnalyticsKeys.CLOUD_SAVE_FROM_DAILY_CHALLENGE);

    public void ShowJigsawEventsCloudSaveReminderPopup() => ShowEventCloudSaveReminderPopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_JIGSAW);
    public void ShowSagaMapEventsCloudSaveReminderPopup() => ShowEventCloudSaveReminderPopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_MAP);
    public void ShowRoyalGardenEventsCloudSaveReminderPopup() => ShowEventCloudSaveReminderPopup(KTRAnalyticsKeys.CLOUD_SAVE_FROM_GARDEN);

    /// <summary>
    /// The event reminders share picture and text, so only the entry point tells them apart in
    /// reports.
    /// </summary>
    void ShowEventCloudSaveReminderPopup(string entryPoint) =>
        ShowCloudSaveReminderPopup("Message Box Images/img_messagebox_cloudsave_eventbadges", LocKey.KTR.CLOUD_SAVE_REMINDER_EVENT_BODY_TEXT, entryPoint);

    /// <summary>Whatever way the player leaves the question, it is answered.</summary>
    void PromptForAccountSwitch(Action<bool> decide)
    {
        CreateMessageBox()
            .SetTitle(LocKey.KTR.CLOUD_SAVE_SWITCH_ACCOUNTS_TITLE)
            .SetMainText(LocKey.KTR.CLOUD_SAVE_SWITCH_ACCOUNTS_BODY)
            .SetImage(Caution)
            .SetCancelAction(Stay)
            .SetButton1(LocKey.KTR.CANCEL, Stay)
            .SetButton2(LocKey.KTR.CLOUD_SAVE_SWITCH_ACCOUNTS_CONTINUE_BUTTON_TEXT, () =>
            {
                // Has to be set before decide, because accepting measures accountSwitchTimeInMS
                // from this moment within that very call.
                Account.accountSwitchTimeBegan = KTRDateTime.Now;
                decide(true);
            })
            .Show();
        // Accepting the switch calls this once the first load has a result, so it has to be in
        // place before the player chooses.
        Account.onAccountSwitchInitialLoadResult = ReportAccountSwitch;

        void Stay()
        {
            // Decides first, so that the popup is redrawn from the state the cancellation leaves.
            // A second call cancels nothing, since CancelAccountSwitch returns when no switch is
            // pending.
            decide(false);
            RefreshCloudSavePopup();
        }
    }

    /// <summary>
    /// Both durations are milliseconds counted from the player's choice. If the new account is
    /// saved after 40 and its progress has loaded after 1500.7, the latency is 40 and the merge
    /// duration 1500. A failure gives the load result as its reason instead of a merge duration.
    /// </summary>
    static void ReportAccountSwitch(bool success, string reason)
    {
        var parameters = new Dictionary<string, object?> { [KTRAnalyticsKeys.CLOUD_SAVE_AUTH_LATENCY] = Account.accountSwitchTimeInMS };
        if (success) parameters[KTRAnalyticsKeys.CLOUD_MERGE_DURATION] = MathF.Floor((float)(KTRDateTime.Now - Account.accountSwitchTimeBegan).TotalMilliseconds);
        else parameters[KTRAnalyticsKeys.CLOUD_SAVE_FAILURE_REASON_PARAM_KEY] = reason;
        KTRAnalyticsManager.instance.LogEventWithTypedParameters(
            AnalyticsServices.TreasureData, success ? "SwitchCloudSaveAccountSucceeded" : "SwitchCloudSaveAccountFailed", parameters);
    }

    /// <summary>The last save goes to the account before it is left.</summary>
    void SignOut(Action logOut, Action? signedOut)
    {
        var operation = StartLoading(cancelable: false);
        // Shared by the timer and the save, which both call Finish. If the save ends after 4
        // seconds, the timer still fires at 10 but finds this set and does nothing.
        var isOver = false;
        KTRTimerManager.instance.StartCountdownTimer(LongestLastSave, _ => Finish());
        if (KTRCloudSaveManager.IsFeatureAvailable()) KTRCloudSaveManager.instance.LoadLatestAndSaveToCloud(CloudSaveType.SaveForAccountSwitch, Finish);
        else Finish();

        void Finish()
        {
            if (isOver) return;

            isOver = true;
            StopLoading(operation);
            // Comes after the save, which needs the account still linked, and before signedOut,
            // which closes the popup and so has to find the player signed out. The result is shown
            // last, when the popup has been dismissed.
            logOut();
            signedOut?.Invoke();
            ShowResult(LocKey.KTR.CLOUD_SAVE_SUCCESS_TITLE, LocKey.KTR.CLOUD_SAVE_COMPLETION_BODY, Success, "CloudSaveSignOutSuccess");
        }
    }

    /// <summary>
    /// Only the second button carries the action, so closing the question leaves the account as it
    /// is.
    /// </summary>
    void ShowSignOutConfirmation(LocKey.KTR provider, Action confirmed) => CreateMessageBox()
        .SetTitle(LocKey.KTR.CLOUD_SAVE_CONFIRMATION_TITLE)
        .SetMainText(KTRLocalization.Get(LocKey.KTR.CLOUD_SAVE_CONFIRMATION_BODY, KTRLocalization.Get(provider)))
        .SetImage(Caution)
        .SetButton1(LocKey.KTR.CLOSE, SignOutQuestion, "Close")
        .SetButton2(LocKey.KTR.CLOUD_SAVE_SIGN_OUT, SignOutQuestion, "SignOut", confirmed)
        .Show(SignOutQuestion);

    /// <summary>A player who has changed their mind knows that.</summary>
    void TellOfSignIn(bool success, string? reason, bool isGivenUp)
    {
        // The window of the sign-in goes first.
        if (success) KTRTimerManager.instance.StartFrameTimer(1, _ =>
            ShowResult(LocKey.KTR.CLOUD_SAVE_SUCCESS_TITLE, LocKey.KTR.CLOUD_SAVE_SUCCESS_BODY, Success, "CloudSaveSignInSuccess"));
        else if (!isGivenUp && reason != KTRAuthenticationManager.SwitchCancelled)
            ShowResult(LocKey.KTR.CLOUD_SAVE_FAILURE_TITLE, LocKey.KTR.CLOUD_SAVE_FAILURE_BODY, "Message Box Images/img_messagebox_error", "CloudSaveSignInFail");
    }

    /// <summary>
    /// The single button has no action of its own, as everything is done by the time this is shown.
    /// </summary>
    void ShowResult(Wording title, Wording text, string image, string name) => CreateMessageBox()
        .SetTitle(title)
        .SetMainText(text)
        .SetImage(image)
        .SetButton2(LocKey.KTR.CONTINUE, name, "Continue")
        .Show(name);
}
