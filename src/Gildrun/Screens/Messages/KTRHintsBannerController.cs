using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>A line over the table that says what the player can do.</summary>
public sealed class KTRHintsBannerController : KTRMultiLayoutUI<KTRHintsBannerElements>, KTRIPersistentUI
{
    protected override IReadOnlyList<Template<KTRHintsBannerElements>> layoutPrefabs => [HintsBannerView.Portrait, HintsBannerView.Landscape];

    /// <summary>Whether it says something, or fades.</summary>
    public bool isShowing { get; private set; }

    /// <summary>Without a time to fade out it stays until it is cancelled.</summary>
    public void ShowBannerWithText(string text, float fadeInTime, float showTime = 0, float? fadeOutTime = null, Action? onFadedOut = null)
    {
        CancelHintUI();
        isShowing = true;
        ForEachLayout(elements => elements.hintLabel.Text = text);
        new KTRCanvasGroupAlphaTweener(0, 1, FadeTarget, new(fadeInTime, Easing: Easing.IOSEaseInOut)).Start();
        if (fadeOutTime is { } seconds)
            new KTRCanvasGroupAlphaTweener(1, 0, FadeTarget, new(seconds, fadeInTime + showTime, Easing.IOSEaseInOut, FadedOut)).Start();

        void FadedOut()
        {
            isShowing = false;
            // Last: the next hint may follow at once.
            onFadedOut?.Invoke();
        }
    }

    /// <summary>At once; what was to follow never happens.</summary>
    public void CancelHintUI()
    {
        KTRTweenManager.instance.RemoveTweenersForTarget(FadeTarget);
        FadeTarget.Alpha = 0;
        isShowing = false;
    }

    /// <summary>What the table leaves free for it.</summary>
    public float GetHeight() => currentlyDisplayedElement.roomOverTable;

    protected override void OnCreated() => FadeTarget.Alpha = 0;

    Group FadeTarget => Object.GetOrAdd<Group>();
}
