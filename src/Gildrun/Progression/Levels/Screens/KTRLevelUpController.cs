using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>Tells the player of a new level and the title that comes with it.</summary>
public sealed class KTRLevelUpController : PopupUI<KTRLevelUpElements>
{
    const float delayBeforeAutoProgressionRefresh = 0.4f;

    Action? handleDismissedCallback;
    KTRCountdownTimer? countdownNewTitle;

    /// <summary>Nobody should miss it by a hasty tap.</summary>
    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTRLevelUpElements>> layoutPrefabs => [LevelUpView.Any];

    /// <summary>The callback runs when the player wants to go on; it has to dismiss the popup.</summary>
    public void SetData(uint argLevelEarned, string? argRewardText, Action argDoneCallback)
    {
        handleDismissedCallback = argDoneCallback;
        ForEachLayout(popup =>
        {
            popup.medallionLevel.Text = argLevelEarned.ToDelimitedString();
            popup.title.Text = KTRLocalization.Get(LocKey.KTR.YOUVE_REACHED_LEVEL_X, argLevelEarned.ToDelimitedString());
            popup.txtReward.Text = argRewardText ?? "";
            popup.rewardArea.Active = !string.IsNullOrEmpty(argRewardText);
            popup.significantLevelObject.Active = KTRProgressionManager.instance.GetIsOnSignificantLevel();
        });
    }

    /// <summary>The player looks at the titles; there is no need to celebrate on.</summary>
    public void TitleListShown() => ForEachLayout(static popup => popup.significantLevelObject.Active = false);

    public override void ViewWillBeShown() => KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(IsThere);

    public override void ViewWasShown() =>
        countdownNewTitle = KTRTimerManager.instance.StartCountdownTimer(delayBeforeAutoProgressionRefresh, _ => ShowNewTitle());

    public override void ViewWillBeDismissed() => countdownNewTitle?.Stop();

    public override void ViewWasDismissed()
    {
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(IsThere);
        base.ViewWasDismissed();
    }

    protected override void Connect(KTRLevelUpElements popup) => popup.doneButton.Clicked.Add(Close);

    protected override void Close() => handleDismissedCallback?.Invoke();

    static void ShowNewTitle()
    {
        UIManager.instance.ShowProgressionAutomaticTitle();
        KTRCoreAudioHooks.instance.progressionLevelUpPopup.Play();
        if (KTRProgressionManager.instance.GetIsOnSignificantLevel()) KTRCoreAudioHooks.instance.progressionLevelUpPopupCelebration.Play();
    }

    bool IsThere() => this.Exists();
}
