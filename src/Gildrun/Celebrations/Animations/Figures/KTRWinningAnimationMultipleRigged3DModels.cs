using Gildrun.CardGame;

namespace Gildrun.Celebrations;

/// <summary>Two figures dance side by side. The camera of the first one shows both.</summary>
/// <param name="dancers">The left one, and the right one.</param>
/// <param name="cameraSensorSizeMultiplier">How much more that camera sees than it would of one figure.</param>
public sealed class KTRWinningAnimationMultipleRigged3DModels(Dancer[] dancers, float cameraSensorSizeMultiplier) : KTRWinningAnimationBase
{
    // A dancer who could go on leaves together with the other.
    readonly KTRWinningAnimationRigged3DModel[] models =
        [.. dancers.Select(dancer => new KTRWinningAnimationRigged3DModel(dancer with { loopAnimationForTime = dancers.Min(static one => one.animationDuration) }))];
    bool callsBack;

    protected override bool hasOwnCamera => true;

    public override float GetDuration() => models[0].GetDuration();
    public override float GetCancelDuration() => models.Max(static model => model.GetCancelDuration());

    public override void Initialize(KTRDeck newDeck, Rect newPlayfieldRect, Rect newScreenRect, Rect newCardRect)
    {
        base.Initialize(newDeck, newPlayfieldRect, newScreenRect, newCardRect);
        foreach (var model in models) model.Initialize(newDeck, newPlayfieldRect, newScreenRect, newCardRect);
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        (isRunning, callsBack) = (true, true);
        SetAllCardsVisibility(false);
        foreach (var model in models)
        {
            (model.isDisplayingPreview, model.centerOnRectParameters) = (isDisplayingPreview, centerOnRectParameters);
            model.StartSequence(CompleteSequence);
        }
        ShowThroughFirstCamera();
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        callsBack = performCallback;
        if (immediate) Cleanup(performCallback);
        else foreach (var model in models) model.CancelSequence(performCallback: true, immediate: false);
    }

    protected override void Cleanup(bool performCallback)
    {
        foreach (var model in models)
            if (model.isRunning) model.CancelSequence(performCallback: false, immediate: true);
        base.Cleanup(performCallback);
    }

    /// <summary>Each figure stands in the middle of its half.</summary>
    void ShowThroughFirstCamera()
    {
        var (left, right) = (models[0].controller!, models[1].controller!);
        right.animationCamera.Enabled = false;
        left.Zoom(1 / cameraSensorSizeMultiplier);
        var aside = left.ViewWidth / 4;
        left.MoveAside(-aside);
        right.MoveAside(aside);
    }

    void CompleteSequence()
    {
        if (!models.Any(static model => model.isRunning)) Cleanup(callsBack);
    }
}
