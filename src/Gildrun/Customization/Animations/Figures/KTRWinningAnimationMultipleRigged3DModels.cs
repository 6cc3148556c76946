/*
 * Plays several dancing figures as one winning animation. Each dancer gets its own model, and all
 * models share the deck, the rectangles and one length. StartSequence hides the cards, starts
 * every model with CompleteSequence as its callback, then lets the first model's camera show them
 * all. The last model to report back triggers Cleanup, which ends the whole.
 */
using Gildrun.CardGame;

namespace Gildrun.Customization;

/// <summary>Two figures dance side by side. The camera of the first one shows both.</summary>
/// <param name="cameraSensorSizeMultiplier">How much more that camera sees than it would of one figure.</param>
public sealed class KTRWinningAnimationMultipleRigged3DModels(Dancer[] dancers, float cameraSensorSizeMultiplier) : KTRWinningAnimationBase
{
    readonly KTRWinningAnimationRigged3DModel[] models = [.. dancers.Select(static dancer => new KTRWinningAnimationRigged3DModel(dancer))];
    int animationsCompleted;
    bool callsBack;

    protected override bool hasOwnCamera => true;

    /// <summary>
    /// The shortest dance sets the length for all; StartSequence hands it to each model as
    /// longestDuration.
    /// </summary>
    public override float GetDuration() => models.Min(static model => model.GetDuration());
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
        (isRunning, animationsCompleted, callsBack) = (true, 0, true);
        SetAllCardsVisibility(false);
        foreach (var model in models)
        {
            (model.isDisplayingPreview, model.centerOnRectParameters, model.longestDuration) = (isDisplayingPreview, centerOnRectParameters, GetDuration());
            model.StartSequence(CompleteSequence);
        }
        ShowThroughFirstCamera();
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        // Kept for CompleteSequence, because a gradual cancel ends only after the models have
        // reported back. They must call back even if the caller wants no callback, or the count
        // would never be reached.
        callsBack = performCallback;
        if (immediate) Cleanup(performCallback);
        else foreach (var model in models) model.CancelSequence(performCallback: true, immediate: false);
    }

    protected override void Cleanup(bool performCallback)
    {
        // Stopped without a callback, so that CompleteSequence is not entered again from here.
        foreach (var model in models)
            if (model.isRunning) model.CancelSequence(performCallback: false, immediate: true);
        base.Cleanup(performCallback);
    }

    /// <summary>Each figure stands in the middle of its half.</summary>
    void ShowThroughFirstCamera()
    {
        var first = models[0].controller!;
        first.Zoom(1 / cameraSensorSizeMultiplier);
        // Read after the zoom. With a view 8 wide, the figures move to -2 and 2, the middles of
        // the halves.
        var aside = first.ViewWidth / 4;
        for (var i = 0; i < models.Length; i++)
        {
            var controller = models[i].controller!;
            controller.animationCamera.Enabled = i == 0;
            controller.MoveAside(i == 0 ? -aside : aside);
        }
    }

    void CompleteSequence()
    {
        if (++animationsCompleted == models.Length) Cleanup(callsBack);
    }
}
