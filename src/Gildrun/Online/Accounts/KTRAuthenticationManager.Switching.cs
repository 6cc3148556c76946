using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using static Gildrun.Online.KTRCloudSaveClientBase;

namespace Gildrun.Online;

// The account has progress of its own, and another one was in use here before. Until the player has said "Switch", all stays as it is: a
// window that is closed at the question opens with the old progress and the old account.
public sealed partial class KTRAuthenticationManager
{
    /// <param name="GamePlayerID">Whom the account belongs to.</param>
    sealed record PendingAccountSwitchInfo(ProviderIdentity Identity, string GamePlayerID, SignInAttempt Attempt);

    public const string SwitchCancelled = "Account switch canceled";

    PendingAccountSwitchInfo? pendingAccountSwitchInfo;

    /// <summary>When the player decided, and how long it took until the other account was the present one.</summary>
    public DateTime accountSwitchTimeBegan { get; set; }
    public float accountSwitchTimeInMS { get; private set; }

    /// <summary>Hears whether the other account's progress has come, or why not.</summary>
    public Action<bool, string>? onAccountSwitchInitialLoadResult { get; set; }

    public bool IsAccountSwitchPending => pendingAccountSwitchInfo is not null;

    void BeginAccountSwitchFlow(PendingAccountSwitchInfo info)
    {
        pendingAccountSwitchInfo = info;
        if (info.Attempt.AskToSwitch is not { } ask) CancelAccountSwitch();
        else ask(accepted =>
        {
            if (accepted) AcceptAccountSwitch();
            else CancelAccountSwitch();
        });
    }

    void CancelAccountSwitch()
    {
        if (pendingAccountSwitchInfo is not { } info) return;

        pendingAccountSwitchInfo = null;
        if (info.Identity.provider == PROVIDER_GOOGLE_KEY) googleSignIn.SignOut();
        // The server may take this session for one of the other player.
        LoginAnew(loadCloudData: false);
        info.Attempt.End(false, SwitchCancelled);
    }

    void AcceptAccountSwitch()
    {
        if (pendingAccountSwitchInfo is not { } info) return;

        pendingAccountSwitchInfo = null;
        (google, apple) = (null, null);
        TakeIdentity(info.Identity);
        SetGamePlayerID(info.GamePlayerID);
        GameManager.instance.ResetPlayerAccountData();
        // Account and progress change in one save.
        GameManager.instance.SaveNow();
        accountSwitchTimeInMS = (float)(KTRDateTime.Now - accountSwitchTimeBegan).TotalMilliseconds;
        LoginAnew(loadCloudData: true, result =>
            onAccountSwitchInitialLoadResult.InvokeNullCheck(result == CloudLoadResult.DataLoadedSuccessfully, result.ToString()));
        if (Cloud.OrNull() is { } cloud) cloud.DisplayLoadingPopupWithAction(GoOn);
        else GoOn();

        void GoOn()
        {
            UIManager.instance.ShowPlayMenu();
            info.Attempt.End(true, "");
        }
    }
}
