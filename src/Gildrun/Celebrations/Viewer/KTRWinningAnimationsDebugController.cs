/*
 * Passes button actions, captions, the animation's name and its progress on to the layouts, and
 * hands each frame to the updated callback. It holds no playing logic itself: the opener supplies
 * that through SetButtonAction and updated.
 */
using Gildrun.Core;
using Gildrun.Ui;
using static Gildrun.Celebrations.KTRWinningAnimationsDebugElements;

namespace Gildrun.Celebrations;

/// <summary>Buttons to look at one winning animation after another, for those who make them. Whoever opens it says what the buttons do.</summary>
public sealed class KTRWinningAnimationsDebugController : KTRMultiLayoutUI<KTRWinningAnimationsDebugElements>, KTRIPresentableUIView
{
    protected override IReadOnlyList<Template<KTRWinningAnimationsDebugElements>> layoutPrefabs => [WinningAnimationsDebugView.Any];

    /// <summary>Runs in each frame.</summary>
    public Action<KTRTimeVals>? updated { get; set; }

    public override void DoUpdate(KTRTimeVals timeVals) => updated?.Invoke(timeVals);

    /// <summary>
    /// The enum value is the index into the buttons, so the view must build them in the order of
    /// ButtonType.
    /// </summary>
    public void SetButtonAction(ButtonType button, Action action) => ForEachLayout(view => view.buttons[(int)button].Clicked.Add(action));
    public void SetButtonText(ButtonType button, string text) => ForEachLayout(view => view.buttons[(int)button].label.Text = text);
    public void SetAnimationName(string animationName) => ForEachLayout(view => view.nameLabel.Text = animationName);
    public void SetAnimationProgress(float progress) => ForEachLayout(view => view.progressFill.FillAmount = progress);

    /// <summary>
    /// The object goes with its dismissal, so its actions and texts have to be set again on a new
    /// one.
    /// </summary>
    public void ViewWasDismissed() => Object.Destroy();

    public bool HandleBackButtonPressed()
    {
        // Going back runs whatever was set for Exit, so both ways out do the same.
        currentlyDisplayedElement.buttons[(int)ButtonType.Exit].Clicked.Invoke();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => null;
    public Transform? GetPresentationTarget() => null;
}
