/*
 * Collects the images of moving cards in one texture, which Prepare clears once and which is only
 * drawn over after that. AddTo builds the quad that shows it and the camera that fills it; then
 * the caller passes the frame time to DoUpdate, and cards leave images from AddTrackingItem until
 * RemoveItem.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>Takes a picture of some cards again and again, one over the other, and shows it behind them.</summary>
public sealed class KTRWinningAnimationBounceTrailCamera : Component
{
    const float timeBetweenAccumulate = 0.04f;

    // Behind all cards, in front of the table.
    const float PictureDepth = 100;

    static readonly int trailLayer = Layers.Add("Trail");

    readonly List<KTRCard> activeItems = [];
    Camera ourCamera = null!;
    MeshRenderer picture = null!;
    RenderTexture accumulationBuffer = null!;
    float timeSinceAccumulated;

    /// <param name="layer">Of the cards.</param>
    public static KTRWinningAnimationBounceTrailCamera AddTo(SceneObject parent, Rect window, int layer)
    {
        var made = new SceneObject("Trail", parent) { Layer = layer };
        made.Transform.Position = new(window.Center, PictureDepth);
        return made.Add<KTRWinningAnimationBounceTrailCamera>(trail => trail.Prepare(window));
    }

    public void AddTrackingItem(KTRCard card) => activeItems.Add(card);
    /// <summary>
    /// Images that the card has already left stay in the picture.
    /// </summary>
    public void RemoveItem(KTRCard card) => activeItems.Remove(card);
    public void SetAlpha(float alpha) => picture.Color = Color.White.WithAlpha(alpha);

    public void DoUpdate(float deltaTime)
    {
        timeSinceAccumulated += deltaTime;
        if (timeSinceAccumulated < timeBetweenAccumulate) return;

        // Time beyond the interval is dropped: two frames of 0.03 give one picture at 0.06, and
        // the count goes on from 0, not 0.02.
        timeSinceAccumulated = 0;
        // The camera sees this layer alone, so the cards must be on it while it draws. Afterwards
        // they get the layer that AddTo was given.
        foreach (var card in activeItems) card.Object.Layer = trailLayer;
        ourCamera.RenderNow();
        foreach (var card in activeItems) card.Object.Layer = Object.Layer;
    }

    protected override void OnDestroyed()
    {
        picture.Material!.DestroyNow();
        accumulationBuffer.DestroyNow();
    }

    void Prepare(Rect window)
    {
        accumulationBuffer = new(Screen.Width, Screen.Height);
        accumulationBuffer.Clear(Color.Clear);
        picture = Object.Add<MeshRenderer>(renderer =>
        {
            renderer.Material = new(ShaderProgram.Picture) { Texture = accumulationBuffer };
            renderer.Mesh = KTRUtil.CreateSimpleQuadMesh(window.Width, window.Height, new(0, 0, 1, 1));
        });
        var gameCamera = KTRGameManagerBase.instance.gameCamera;
        // Switched off, it draws only when it is told to.
        var holder = new SceneObject("Camera", Object) { Active = false };
        ourCamera = holder.Add<Camera>(camera =>
        {
            // Copied first, so that the values below replace the copied ones. Clearing nothing
            // keeps the older images.
            camera.CopySettings(gameCamera);
            (camera.Layers, camera.Clear, camera.Target) = (1u << trailLayer, CameraClear.Nothing, accumulationBuffer);
        });
        holder.Transform.Position = gameCamera.Transform.Position;
    }
}
