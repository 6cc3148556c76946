using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>
/// The one view of waiting. While an operation runs, touches are held back at once, and a spinner shows after a moment.
/// </summary>
public sealed class KTRLoadingIndicator : Component, KTRIPresentableUIView
{
    public const float DEFAULT_DISPLAY_DELAY = 0.5f;

    const float FadeTime = 0.2f;

    public SceneObject inputBlocker = null!;
    public Group visuals = null!;
    public UIRect? safeAreaContainer;
    public Button cancelButton = null!;
    public KTRPresentationParams? presentationParams;

    /// <summary>Shows or hides the indicator on the view stack.</summary>
    public Action<bool>? setVisibilityDelegate;

    readonly Dictionary<uint, Operation> operations = [];
    uint operationId = 1;
    KTRCountdownTimer? showDelayTimer;

    readonly record struct Operation(Action? Ended, bool Cancelable);

    public bool IsWaiting => operations.Count > 0;

    /// <summary>Whether the player has waited long enough to be told so.</summary>
    public bool IsDue => IsWaiting && showDelayTimer is null;

    bool IsCancelable => !operations.Values.Any(static operation => !operation.Cancelable);

    protected override void OnCreated()
    {
        cancelButton.Clicked.Add(CancelLoading);
        visuals.Alpha = 0;
        visuals.Object.Active = false;
        inputBlocker.Active = false;
    }

    /// <summary>
    /// Begins to wait and returns the operation's number, with which it is stopped. The callback runs when the
    /// operation is stopped and also when the player cancels.
    /// </summary>
    public uint StartLoading(Action? callback = null, float showDelay = DEFAULT_DISPLAY_DELAY, bool cancelable = true, bool isAdPlacement = true)
    {
        Object.Active = true;
        Object.MoveLast();
        if (operations.Count == 0)
        {
            showDelayTimer = KTRTimerManager.instance.StartCountdownTimer(isAdPlacement ? 0 : showDelay, _ => Show());
            inputBlocker.Active = true;
            KTRFrameRateLimiter.Current.AddFrameRateLimiterBlocker(LoadingFrameRateBlocker);
        }
        operations.Add(operationId, new(callback, cancelable));
        cancelButton.Object.Active = IsCancelable;
        return operationId++;
    }

    /// <summary>Ends one operation; a number that has ended already does nothing.</summary>
    public void StopLoading(uint id)
    {
        if (!operations.Remove(id, out var operation)) return;

        if (operations.Count == 0) Hide();
        else cancelButton.Object.Active = IsCancelable;
        operation.Ended.InvokeNullCheck();
    }

    /// <summary>Ends all operations, unless one of them forbids it.</summary>
    public void CancelLoading()
    {
        if (!IsCancelable) return;

        // Callbacks may begin new operations, so all is put back first.
        var cancelled = operations.Values.ToArray();
        operations.Clear();
        Hide();
        foreach (var operation in cancelled) operation.Ended.InvokeNullCheck();
    }

    public bool LoadingFrameRateBlocker() => IsWaiting;

    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    public void ViewWillBeShown()
    {
        if (safeAreaContainer is not null) KTRUtil.UpdateFullscreenRectTransformToSafeAreaSize(safeAreaContainer);
        visuals.Object.Active = true;
        visuals.FadeTo(1, FadeTime);
    }

    public void ViewWillBeDismissed() => inputBlocker.Active = IsWaiting;

    // What comes next begins at once, below the last of the dark.
    public void ViewWasDismissed()
    {
        Object.Active = true;
        visuals.FadeTo(0, FadeTime, then: () => visuals.Object.Active = false);
    }

    public bool HandleBackButtonPressed()
    {
        CancelLoading();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => presentationParams;
    public Transform? GetPresentationTarget() => null;

    void Show()
    {
        showDelayTimer = null;
        if (IsDue) setVisibilityDelegate?.Invoke(true);
    }

    void Hide()
    {
        showDelayTimer?.Stop();
        showDelayTimer = null;
        setVisibilityDelegate?.Invoke(false);
        inputBlocker.Active = false;
        KTRFrameRateLimiter.Current.RemoveFrameRateLimiterBlocker(LoadingFrameRateBlocker);
    }
}
