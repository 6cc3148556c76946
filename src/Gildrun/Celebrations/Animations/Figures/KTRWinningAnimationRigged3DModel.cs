/*
 * Plays one Dancer: StartSequence copies its template, points the copy's camera at the animation's
 * layer, dresses the figure and starts the clip. The end of the clip's outro and an early cancel
 * both lead to Cleanup, which destroys the copy, so each run begins with a fresh one.
 */
namespace Gildrun.Celebrations;

/// <summary>A figure clad in cards dances in place of the cards, and slides away.</summary>
public sealed class KTRWinningAnimationRigged3DModel(Dancer dancer) : KTRWinningAnimationBase
{
    // After the time at which it should have come to its end by itself.
    const float Patience = 1;

    /// <summary>Null while it doesn't play.</summary>
    public KTRWinningAnimationRigged3DModelController? controller { get; private set; }

    protected override bool hasOwnCamera => true;

    public override float GetDuration() => dancer.animationDuration;
    /// <summary>
    /// Without a figure on the stage, the prototype of the template answers instead.
    /// </summary>
    public override float GetCancelDuration() => (controller.OrNull() ?? dancer.template.Prototype).outroTime;

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        isRunning = true;
        SetAllCardsVisibility(false);
        controller = dancer.template.Copy(deck.Object.Parent);
        controller.Object.SetLayerOfTree(layer);
        (controller.animationCamera.Layers, controller.animationCamera.Depth) = (1u << layer, cameraDepth);
        StartAnimationTimer(GetDuration() + Patience);
        // Must run once on each copy, before it is shown: it reads the slots from the texture
        // coordinates and then overwrites them with places in the atlas.
        controller.InitializeCardModel();
        controller.RotateAroundY(dancer.modelYRotation);
        if (centerOnRectParameters) controller.PositionAndScaleToFitRects(screenRect, playfieldRect);
        // By the time this is called the figure has slid out, so it needs no second outro.
        controller.PlayAnimation(dancer.animationToPlay, GetDuration(), () => CancelSequence(performCallback: true, immediate: true));
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate || !controller.Exists()) Cleanup(performCallback);
        else controller.PlayOutro(0, () => Cleanup(performCallback));
    }

    protected override void Cleanup(bool performCallback)
    {
        controller.OrNull()?.Object.Destroy();
        controller = null;
        base.Cleanup(performCallback);
    }
}
