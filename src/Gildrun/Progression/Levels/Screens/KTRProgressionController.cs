using Gildrun.Daily;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

/// <summary>
/// The bar with the player's title, level and experience. It slides in over all views and takes part in none of them. Until
/// experience has been shown, it stands where it was before.
/// </summary>
public sealed partial class KTRProgressionController : KTRMultiLayoutUI<KTRProgressionElements>
{
    const float showHideDuration = 0.3f;

    protected override IReadOnlyList<Template<KTRProgressionElements>> layoutPrefabs => [ProgressionView.Any];

    static KTRProgressionManager Progress => KTRProgressionManager.instance;
    KTRProgressionElements Elements => currentlyDisplayedElement;

    public bool visible { get; private set; }
    public bool isInteractable { get; private set; }

    /// <summary>Where experience flies to.</summary>
    public Transform GetCoinIconTransform() => Elements.xpProgressCoinIcon.Transform;

    public KTRDailyStreakUITracker streakTracker => Elements.dailyStreakContainer;

    public void UpdateDailyStreakUITracker() => ForEachLayout(static elements => elements.dailyStreakContainer.ConfigureUITracker());

    /// <summary>What it covers of the screen, in units of the canvas.</summary>
    public float GetHeight() => Elements.bar.Size.Y;

    public override void Init(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        base.Init(currentLayout, supportedLayouts);
        Elements.Object.Active = visible;
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        Elements.Object.Active = visible;
    }

    /// <summary>Comes in, over all views; where it is there already, the callback runs at once.</summary>
    public void ShowProgressionUI(bool argIsInteractable, Action? onShowDoneCallback = null)
    {
        BringToFront();
        if (visible)
        {
            if (isInteractable != argIsInteractable) SetInteractable(argIsInteractable);
            onShowDoneCallback?.Invoke();
            return;
        }
        visible = true;
        // One that still leaves turns back where it is.
        if (!Elements.Object.Active) (Elements.showHideCanvasGroup.Alpha, Elements.bar.AnchoredPosition) = (0, Hidden);
        Elements.Object.Active = true;
        SetInteractable(argIsInteractable);
        ReloadView();
        Elements.showHideCanvasGroup.FadeTo(1, showHideDuration);
        Elements.bar.MoveTo(Vector2.Zero, showHideDuration, Easing.CubeOut, then: onShowDoneCallback);
    }

    /// <summary>Goes; where it is not there, the callback runs at once.</summary>
    public void HideProgressionUI(Action? onHideDoneCallback = null)
    {
        if (!visible)
        {
            onHideDoneCallback?.Invoke();
            return;
        }
        visible = false;
        SetInteractable(false);
        Elements.showHideCanvasGroup.FadeTo(0, showHideDuration);
        Elements.bar.MoveTo(Hidden, showHideDuration, Easing.CubeIn, then: () =>
        {
            Elements.Object.Active = visible;
            onHideDoneCallback?.Invoke();
        });
    }

    /// <summary>Whether the player can choose another title now.</summary>
    public void SetInteractable(bool canChoose)
    {
        isInteractable = canChoose;
        Elements.titlesButton.Interactable = Elements.titlesArrow.Enabled = canChoose;
        ShowNewTitlesBadge();
        if (!canChoose) HideTitlesView();
    }

    public void BringToFront() => Object.MoveLast();

    /// <summary>Shows where the player stands, less what is still to be shown.</summary>
    public void ReloadView()
    {
        UpdateDailyStreakUITracker();
        ShowTitlesUnlocked();
        ShowLevel(Progress.GetDeltaCurrentLevel());
        ShowExperience(Progress.GetDeltaCurrentLevel(), Progress.GetDeltaExpSinceLevel());
    }

    public void ShowTitlesUnlocked() => Elements.textCurrentTitle.Text = Progress.GetPlayerTitleWithLevel(getEnglish: false);

    /// <summary>A dark ground for the words that tell of the victory.</summary>
    public void ShowShortenedAnimationGradient(bool withAnimation) => Elements.shortenedAnimationGradient.FadeTo(1, withAnimation ? showHideDuration : 0);
    public void HideShortenedAnimationGradient(bool withAnimation) => Elements.shortenedAnimationGradient.FadeTo(0, withAnimation ? showHideDuration : 0);

    Vector2 Hidden => new(0, GetHeight() + KTRUIManager.safeAreaTopOffset);

    void ShowLevel(uint level) => Elements.barLvlLabel.Text = KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_LEVEL, level.ToDelimitedString());

    void ShowExperience(uint level, uint experience)
    {
        var needed = Progress.GetExpThresholdForLevel(level + 1);
        Elements.barXPLabel.Text = KTRLocalization.Get(LocKey.KTR.PROGRESSION_BAR_XP, experience.ToDelimitedString(), needed.ToDelimitedString());
        Elements.sliderXP.FillAmount = (float)experience / needed;
    }
}
