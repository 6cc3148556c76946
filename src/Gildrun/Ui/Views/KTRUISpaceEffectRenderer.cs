using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Shows something of the world within a window: particles, or what turns in space. It lies where this element lies.</summary>
public sealed class KTRUISpaceEffectRenderer : Component, IRectListener
{
    // The texture is finer than the screen, since its content moves.
    const float Fineness = 2;

    KTRRenderTextureRig? renderTextureRig;
    Picture renderTextureImage = null!;

    /// <summary>What the effect may need beyond the element, in units of the canvas.</summary>
    public Vector2 extendedBounds;

    /// <summary>Takes what is to be shown; its size is in units of the canvas.</summary>
    public void Init(SceneObject objectToRender)
    {
        var beyond = -extendedBounds / 2;
        renderTextureImage = Object.AddCover("Effect", sprite: null, beyond.X, beyond.Y, beyond.X, beyond.Y);
        renderTextureImage.Enabled = false;
        renderTextureRig = new SceneObject("Rig of " + Name) { Layer = objectToRender.Layer }.Add<KTRRenderTextureRig>();
        objectToRender.SetParent(renderTextureRig.Object, keepWorld: false);
        (objectToRender.Transform.LocalPosition, objectToRender.Transform.LocalScale) = (default, Vector3.One);
        Draw();
    }

    public void OnRectChanged() => Draw();

    protected override void OnEnabled() => SetRigActive(true);
    protected override void OnDisabled() => SetRigActive(false);

    protected override void OnDestroyed() => renderTextureRig.OrNull()?.Object.Destroy();

    void SetRigActive(bool isActive)
    {
        if (renderTextureRig.Exists()) renderTextureRig.SetRigActive(isActive);
    }

    // An element that has no size yet gets one later.
    void Draw()
    {
        var size = Rect.Size + extendedBounds;
        var pixels = size * Fineness * KTRUIManager.instance.GetCanvasScaleFactor();
        if (!renderTextureRig.Exists() || pixels.X < 1 || pixels.Y < 1) return;

        renderTextureRig.Initialize(size, (int)pixels.X, (int)pixels.Y);
        (renderTextureImage.Sprite, renderTextureImage.Enabled) = (new(renderTextureRig.renderTexture!), true);
    }
}
