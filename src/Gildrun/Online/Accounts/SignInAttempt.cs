using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>Hears whether a sign-in succeeded, else why not, and how many seconds it took.</summary>
public delegate void SignInReport(bool success, string? reason, float seconds);

/// <summary>Asks the player whether to go on with the progress of another account, and answers once.</summary>
public delegate void AccountSwitchPromptCallback(Action<bool> decide);

/// <summary>A sign-in that the player has begun. Whatever becomes of it is reported, and only once.</summary>
sealed class SignInAttempt(SignInReport? report, AccountSwitchPromptCallback? askToSwitch)
{
    readonly DateTime start = Clock.UtcNow;
    SignInReport? report = report;

    public AccountSwitchPromptCallback? AskToSwitch => askToSwitch;
    public bool IsOver { get; private set; }

    public void End(bool success, string? reason = null)
    {
        if (IsOver) return;

        IsOver = true;
        ((Action)(() => report?.Invoke(success, reason, Math.Max(0, (float)(Clock.UtcNow - start).TotalSeconds)))).InvokeNullCheck();
        report = null;
    }
}
