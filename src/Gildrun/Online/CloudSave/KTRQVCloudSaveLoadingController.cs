using Gildrun.Game;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>Says that the progress is on its way, with more and more dots. Whoever shows it takes it away.</summary>
public sealed class KTRQVCloudSaveLoadingController : PopupUI<KTRQVCloudSaveLoadingElements>, IEachFrame
{
    const float SecondsPerDot = 0.5f;
    const int MostDots = 6;

    int dotCounter;
    float timePassedSinceAnimationUpdate;

    public Action? onViewDismissed;

    protected override IReadOnlyList<Template<KTRQVCloudSaveLoadingElements>> layoutPrefabs => [CloudLoadingView.Any];

    public override bool clickingDimmerDismissesView => false;

    public override void ViewWasDismissed()
    {
        onViewDismissed?.Invoke();
        base.ViewWasDismissed();
    }

    public override bool HandleBackButtonPressed() => false;

    public void EachFrame()
    {
        timePassedSinceAnimationUpdate += GameManager.instance.lastDoUpdateTimeVals.deltaGameTime;
        if (timePassedSinceAnimationUpdate <= SecondsPerDot) return;

        (timePassedSinceAnimationUpdate, dotCounter) = (0, (dotCounter + 1) % (MostDots + 1));
        ShowText();
    }

    protected override void Connect(KTRQVCloudSaveLoadingElements loading) => ShowText();

    void ShowText()
    {
        // On a line of their own, so that the words don't move.
        var text = $"{KTRLocalization.Get(LocKey.KTR.CLOUD_SAVE_NOW_LOADING_POPUP_DESCRIPTION)}\n{new string('.', dotCounter)}";
        ForEachLayout(loading => loading.animatedText.Text = text);
    }
}
