using Gildrun.Core;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Pages that explain something. When they must be read, they can be closed from the last one on.</summary>
public abstract class GuideUI : KTRPaginatedPopupController
{
    const float FLASH_COUNTDOWN_DURATION = 4;
    const float FlashIntensity = 0.8f;
    const float FlashCycle = 1.5f;
    const float FlashPeak = 0.2f;

    bool keepOpenUntilEnd, reachedFinalPage;
    KTRTimerBase? flashCountdownTimer;

    public void SetKeepOpenUntilEnd(bool mustBeRead)
    {
        keepOpenUntilEnd = mustBeRead;
        HandlePageShown();
    }

    public override void ViewWillBeDismissed() => StopFlashing();

    protected override void HandlePageShown()
    {
        reachedFinalPage |= GetCurrentPageIndex() == GetPageCount() - 1;
        var canClose = reachedFinalPage || !keepOpenUntilEnd;
        SetCloseButtonInteractable(canClose);
        // A cross that does nothing would look broken.
        ForEachLayout(elements => elements.closeButton.Object.Active = canClose);
        if (!keepOpenUntilEnd) return;

        StopFlashing();
        flashCountdownTimer = KTRTimerManager.instance.StartCountdownTimer(FLASH_COUNTDOWN_DURATION, _ => FlashWayOn());
    }

    /// <summary>A player who rests on a page for long may not know how to go on.</summary>
    void FlashWayOn() => ForEachLayout(elements => FlasherOf(elements.nextButton.Object.Active ? elements.nextButton : elements.doneButton)
        .SetFlashing(true, FlashIntensity, FlashCycle, FlashPeak, keepFrameRateLimiterAwake: true));

    void StopFlashing()
    {
        flashCountdownTimer?.Stop();
        ForEachLayout(static elements =>
        {
            elements.nextButton.Get<KTRImageFlasher>()?.SetFlashing(false);
            elements.doneButton.Get<KTRImageFlasher>()?.SetFlashing(false);
        });
    }

    static KTRImageFlasher FlasherOf(KTRTMPButton button) => button.Get<KTRImageFlasher>() ?? button.AddFlasher(Style.SoftGlow);
}
