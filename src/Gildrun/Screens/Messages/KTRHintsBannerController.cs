using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>A line over the table that says what the player can do.</summary>
public sealed class KTRHintsBannerController : KTRMultiLayoutUI<KTRHintsBannerElements>, KTRIPersistentUI
{
    const float LeavingTime = 0.12f;

    protected override IReadOnlyList<Template<KTRHintsBannerElements>> layoutPrefabs => [HintsBannerView.Portrait, HintsBannerView.Landscape];

    /// <summary>Whether it says something, or fades.</summary>
    public bool isShowing { get; private set; }

    /// <summary>Without a time to fade out it stays until it is cancelled.</summary>
    public void ShowBannerWithText(string text, float fadeInTime, float showTime = 0, float? fadeOutTime = null, Action? onFadedOut = null, float delay = 0)
    {
        isShowing = true;
        // A notice would lie over it.
        UIManager.instance.toastManager.DismissCurrentToast(forceEarlyDismissal: true);
        ForEachLayout(elements => elements.hintLabel.Text = text);
        FadeTarget.FadeTo(1, fadeInTime, Easing.IOSEaseInOut, delay, then: () =>
        {
            if (fadeOutTime is { } seconds) FadeTarget.FadeTo(0, seconds, Easing.IOSEaseInOut, delay: showTime, then: FadedOut);
        });

        void FadedOut()
        {
            isShowing = false;
            // Last: the next hint may follow at once.
            onFadedOut?.Invoke();
        }
    }

    /// <summary>What was to follow never happens.</summary>
    public void CancelHintUI()
    {
        if (!isShowing) return;

        isShowing = false;
        FadeTarget.FadeTo(0, LeavingTime);
    }

    /// <summary>What the table leaves free for it.</summary>
    public float GetHeight() => currentlyDisplayedElement.roomOverTable;

    protected override void OnCreated() => FadeTarget.Alpha = 0;

    Group FadeTarget => Object.GetOrAdd<Group>();
}
