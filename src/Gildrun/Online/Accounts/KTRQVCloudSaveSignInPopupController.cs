/*
 * Offers sign-in while no account is linked and sign-out while one is, and reports what the player
 * does. A press passes the cooldown and the checks for token or network, then goes to UIManager,
 * which runs the attempt and calls back OnSignIn or OnSignOut. Those report the outcome, and close
 * the popup when it succeeded. Nothing here watches the login state, so whoever changes it has to
 * call RefreshViews.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>Lets the player sign in with one of two services, or out again.</summary>
public sealed class KTRQVCloudSaveSignInPopupController : PopupUI<KTRQVCloudSaveSignInPopupElements>
{
    const float BUTTON_COOLDOWN_SECONDS = 3;
    const float NotReadyAlpha = 0.5f;
    const string SignInName = "CloudSaveHub", SignOutName = "SaveLoadSignOut";

    /// <summary>
    /// Not null while presses are ignored. The timer's own callback clears it.
    /// </summary>
    KTRTimerBase? buttonCooldownTimer;
    /// <summary>
    /// Kept for the failure report, because the callback brings only success, reason and seconds.
    /// </summary>
    string platformAttemptingSignIn = "";

    /// <summary>Where the player came from.</summary>
    public string entryPoint = "";

    /// <summary>The player has closed it without signing in or out.</summary>
    public Action? onCloudSaveFlowDismiss;

    protected override IReadOnlyList<Template<KTRQVCloudSaveSignInPopupElements>> layoutPrefabs => [SignInView.Any];

    static KTRAuthenticationManager Account => KTRAuthenticationManager.instance;
    static UIManager Hud => UIManager.instance;
    static KTRAnalyticsManager Reports => KTRAnalyticsManager.instance;

    Dictionary<string, string> From => new() { [KTRAnalyticsKeys.CLOUD_SAVE_POPUP_ENTRY_POINT] = entryPoint };

    public override void ViewWillBeShown()
    {
        base.ViewWillBeShown();
        if (Account.IsLoggedIn()) Reports.FirePopupShownEvent(SignOutName);
        else Reports.FirePopupShownEvent(SignInName, From);
    }

    public override void ViewWillBeDismissed()
    {
        base.ViewWillBeDismissed();
        Hud.RefreshCloudSaveButton();
    }

    /// <summary>That is no answer to the question.</summary>
    public override void ViewDismissedByClickingDimmer() => Hud.DismissCloudSavePopup();

    /// <summary>Offers what can be done now.</summary>
    public void RefreshViews()
    {
        var isSignedIn = Account.IsLoggedIn();
        ForEachLayout(popup =>
        {
            popup.googleSignInButton.Object.Active = popup.appleSignInButton.Object.Active = !isSignedIn;
            // Each sign-out button follows its own service, while both sign-in buttons go as soon
            // as either service is linked.
            popup.googleSignOutButton.Object.Active = Account.IsLoggedIntoGoogleAuth();
            popup.appleSignOutButton.Object.Active = Account.IsLoggedIntoAppleAuth();
            popup.bodyText.Text = KTRLocalization.Get(isSignedIn ? LocKey.KTR.CLOUD_SAVE_SCREEN_SIGN_OUT_BODY_TEXT : LocKey.KTR.CLOUD_SAVE_SCREEN_SIGN_IN_BODY_TEXT);
            popup.quitButton.label.Text = KTRLocalization.Get(isSignedIn ? LocKey.KTR.CLOSE : LocKey.KTR.MAYBE_LATER);
            // Without a session token the buttons are faded but still take a press, which SignIn
            // answers with a message and a new login.
            foreach (var button in new[] { popup.googleSignInButton, popup.appleSignInButton })
                button.label.Object.GetOrAdd<Group>().Alpha = Account.HasValidSessionToken() ? 1 : NotReadyAlpha;
        });
    }

    protected override void Connect(KTRQVCloudSaveSignInPopupElements popup)
    {
        popup.googleSignInButton.Clicked.Add(() => SignIn(KTRAuthenticationManager.PROVIDER_GOOGLE_KEY, "SignInwithGoogle", Hud.AttemptToSignInToGoogleAuth));
        popup.appleSignInButton.Clicked.Add(() => SignIn(KTRAuthenticationManager.PROVIDER_APPLE_KEY, "SignInwithApple", Hud.AttemptToSignInToAppleAuth));
        popup.googleSignOutButton.Clicked.Add(() => SignOut(Hud.AttemptToSignOutOfGoogleAuth));
        popup.appleSignOutButton.Clicked.Add(() => SignOut(Hud.AttemptToSignOutOfAppleAuth));
        popup.quitButton.Clicked.Add(Close);
        RefreshViews();
    }

    protected override void Close()
    {
        if (Account.IsLoggedIn()) Reports.FirePopupClickedEvent(SignOutName, "Close");
        else Reports.FirePopupClickedEvent(SignInName, "MaybeLater", From);
        // The popup goes before the callback runs, so that a popup opened by the callback isn't
        // the one dismissed here.
        Hud.DismissCloudSavePopup();
        onCloudSaveFlowDismiss.InvokeNullCheck();
    }

    /// <summary>
    /// A press that is refused for want of a token or a network is also reported through OnSignIn,
    /// with -1 seconds because no attempt was timed.
    /// </summary>
    void SignIn(string platform, string option, Action<SignInReport> attempt)
    {
        if (!TryBegin()) return;
        if (!Account.HasValidSessionToken())
        {
            OnSignIn(false, "qv cloud login not ready", -1);
            Hud.ShowNetworkNotAvailableMessageBox();
            // Asks at once, as the manager's own retry waits until more than 60 seconds have
            // passed since the last login attempt.
            Account.LoginToGameServer(loadCloudData: true);
            return;
        }
        platformAttemptingSignIn = platform;
        var parameters = new Dictionary<string, string>(From) { [KTRAnalyticsKeys.CLOUD_SAVE_PLATFORM_ATTEMPTED] = platform };
        Reports.LogEvent(AnalyticsServices.TreasureData, "SignInAttempted", parameters);
        Reports.FirePopupClickedEvent(SignInName, option, parameters);
        if (Account.IsServerReachable())
        {
            attempt(OnSignIn);
            return;
        }
        OnSignIn(false, "no internet connection", -1);
        Hud.ShowNetworkNotAvailableMessageBox();
    }

    /// <summary>
    /// The click is reported before UIManager asks for confirmation, so it also counts players who
    /// then decline. The event in OnSignOut comes only after the account has been left.
    /// </summary>
    void SignOut(Action<Action> attempt)
    {
        if (!TryBegin()) return;

        Reports.FirePopupClickedEvent(SignOutName, "SignOut");
        if (Account.IsServerReachable()) attempt(OnSignOut);
        else Hud.ShowNetworkNotAvailableMessageBox();
    }

    /// <summary>A second press would begin all anew.</summary>
    bool TryBegin()
    {
        // The cooldown doesn't wait for an outcome: after 3 seconds another press goes through
        // even if a sign-in is still running, and the manager then ends the earlier attempt as
        // given up.
        if (buttonCooldownTimer is not null) return false;

        buttonCooldownTimer = KTRTimerManager.instance.StartCountdownTimer(BUTTON_COOLDOWN_SECONDS, _ => buttonCooldownTimer = null);
        return true;
    }

    /// <summary>
    /// A failure leaves the popup open, so the player can try again or choose the other service.
    /// The reason and the platform are reported only then.
    /// </summary>
    void OnSignIn(bool success, string? reason, float seconds)
    {
        var parameters = new Dictionary<string, object?>
        {
            [KTRAnalyticsKeys.CLOUD_SAVE_ENTRY_POINT] = entryPoint,
            [KTRAnalyticsKeys.CLOUD_SAVE_AUTH_LATENCY] = seconds,
        };
        if (success)
        {
            Account.OnSuccessfulSignIn();
            // The answer may come when the player has left.
            if (this.Exists()) Hud.DismissCloudSavePopup();
        }
        else
        {
            parameters[KTRAnalyticsKeys.CLOUD_SAVE_FAILURE_REASON_PARAM_KEY] = reason;
            parameters[KTRAnalyticsKeys.CLOUD_SAVE_PLATFORM_ATTEMPTED] = platformAttemptingSignIn;
        }
        Reports.LogEventWithTypedParameters(AnalyticsServices.TreasureData, success ? "SignInSucceeded" : "SignInFailed", parameters);
        platformAttemptingSignIn = "";
    }

    void OnSignOut()
    {
        // This stamp starts the count of days during which the play menu shows its button again.
        Account.OnSignOut();
        Reports.LogEvent(AnalyticsServices.TreasureData, "SignOut");
        Hud.DismissCloudSavePopup();
    }
}
