using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Online;

// The player says who they are: to Google in a window of its own, to Apple in the browser, which comes back with a link.
public sealed partial class KTRAuthenticationManager
{
    const float NUM_SECONDS_TO_WAIT_FOR_DEEPLINK_PROCESSING = 3;

    // Nobody reads the questions of such a window for longer.
    const float LongestSignIn = 300;

    /// <summary>Both services say so when the player has changed their mind.</summary>
    const string GivenUp = "1001 GetCredentialCancellationException";

    public IGoogleSignIn googleSignIn = null!;
    public KTRPlatformSchemeStrings googleSignInWebClientIDs = new() { platformSchemeStrings = [] };
    public KTRPlatformSchemeStrings appleSignInRedirectURLs = new() { platformSchemeStrings = [] };
    public string appleSignInAndroidClientID = "";

    /// <summary>Apple's page for signing in.</summary>
    public string appleSignInAddress = "";
    public Func<string, bool> openPage = App.OpenLink;

    SignInAttempt? attempt;

    // By this the answer is known from a link that anyone can write. Null while none is awaited.
    string? awaitedAppleState;

    public void AttemptGoogleAuthLogin(bool silently, SignInReport? report, AccountSwitchPromptCallback? askToSwitch)
    {
        var begun = Begin(report, askToSwitch);
        googleSignIn.SignIn(googleSignInWebClientIDs.value ?? "", silently, answer => KTRThreadManager.ExecuteOnMainThread(() =>
        {
            if (begun.IsOver) return;

            if (answer.IsSignedIn && KTRUtil.GetJsonWebTokenPayloadDictionary(answer.IdentityToken ?? "")?.GetValueOrDefault("sub") is string { Length: > 0 } account)
                LinkAccountAuthToGameServer(new(PROVIDER_GOOGLE_KEY, account, userId: answer.UserId ?? ""), begun);
            else begun.End(false, answer.FailureReason ?? "Google names no account");
        }));
    }

    public void AttemptAppleAuthLogin(SignInReport? report, AccountSwitchPromptCallback? askToSwitch)
    {
        var begun = Begin(report, askToSwitch);
        awaitedAppleState = Guid.NewGuid().ToString("N");
        var page = $"{appleSignInAddress}?response_type=code&response_mode=form_post&client_id={appleSignInAndroidClientID}"
            + $"&redirect_uri={appleSignInRedirectURLs.value}&scope=name%20email&state={awaitedAppleState}";
        if (openPage(page)) return;

        awaitedAppleState = null;
        begun.End(false, "There is no browser");
    }

    /// <summary>Takes every link that opens the game. Only the one that answers the question counts.</summary>
    public void HandleAppleSignInUrl(string url)
    {
        if (awaitedAppleState is null) return;

        var answer = KTRLinkManager.ParseUrlQueryString(url);
        if (!answer.ContainsKey("applecallback") || answer.GetValueOrDefault("state") as string != awaitedAppleState) return;

        awaitedAppleState = null;
        var identity = ReadApple(answer.GetValueOrDefault("identity_token"), answer.GetValueOrDefault("access_token"), answer.GetValueOrDefault("refresh_token"));
        if (identity is not null) LinkAccountAuthToGameServer(identity, attempt!);
        else attempt!.End(false, $"{answer.GetValueOrDefault("code")} {answer.GetValueOrDefault("state")}");
    }

    /// <summary>The player is back. If the browser has an answer, it comes now.</summary>
    public void CheckPendingLoginState()
    {
        if (awaitedAppleState is not { } awaited) return;

        KTRTimerManager.instance.StartCountdownTimer(NUM_SECONDS_TO_WAIT_FOR_DEEPLINK_PROCESSING, _ =>
        {
            if (awaitedAppleState != awaited) return;

            awaitedAppleState = null;
            attempt!.End(false, "App foregrounded");
        });
    }

    public void LogOutGoogleAuth(bool unlink)
    {
        if (unlink && google is not null) UnlinkAccountAuthToGameServer(google);
        google = null;
        googleSignIn.SignOut();
        GameManager.instance.SaveSoon();
    }

    public void LogOutAppleAuth(bool unlink)
    {
        if (unlink && apple is not null) UnlinkAccountAuthToGameServer(apple);
        apple = null;
        GameManager.instance.SaveSoon();
    }

    public void LogOutOfCurrProvider()
    {
        if (lastProvider?.provider == PROVIDER_APPLE_KEY) LogOutAppleAuth(unlink: true);
        else if (lastProvider is not null) LogOutGoogleAuth(unlink: true);
    }

    SignInAttempt Begin(SignInReport? report, AccountSwitchPromptCallback? askToSwitch)
    {
        attempt?.End(false, GivenUp);
        awaitedAppleState = null;
        var begun = attempt = new(report, askToSwitch);
        KTRTimerManager.instance.StartCountdownTimer(LongestSignIn, _ =>
        {
            // While the player is asked about it, it goes on.
            if (pendingAccountSwitchInfo?.Attempt != begun) begun.End(false, "No answer");
        });
        return begun;
    }
}
