using Gildrun.Core;

namespace Gildrun.Ui;

/// <summary>
/// A camera that draws a piece of the world into a texture. The pieces of all rigs lie one above the other, far from the table, so that
/// none of them sees anything else.
/// </summary>
public sealed class KTRRenderTextureRig : Component
{
    static readonly Vector3 STACK_BOTTOM_POSITION = new(-10_000, 0, -100);
    const float Reach = 400;

    // Before everything that may show the texture.
    const float CameraDepth = -100;

    /// <summary>From the lowest.</summary>
    static readonly List<KTRRenderTextureRig> activeRenderTextureRigs = [];

    float bottom, height;

    readonly List<Camera> additionalRenderTextureCameras = [];

    public Camera renderTextureCamera { get; private set; } = null!;
    public RenderTexture? renderTexture { get; private set; }

    /// <summary>Takes a free place, and draws so much of the world into so many pixels; also when either has changed.</summary>
    public void Initialize(Vector2 worldSpaceSize, int width, int height)
    {
        if (width < 1 || height < 1)
        {
            KTRLogger.LogError("[KTRRenderTextureRig] Cannot create RenderTexture with negative or zero dimensions.");
            return;
        }
        renderTexture.OrNull()?.Destroy();
        renderTextureCamera.Target = renderTexture = new(width, height);
        foreach (var camera in additionalRenderTextureCameras) camera.Target = renderTexture;
        renderTextureCamera.HalfHeight = worldSpaceSize.Y / 2;
        TakePlace(worldSpaceSize.Y);
    }

    /// <summary>Draws into the same texture, and from now on belongs to the rig.</summary>
    public void AddRenderTextureCamera(Camera camera)
    {
        additionalRenderTextureCameras.Add(camera);
        camera.Target = renderTexture;
    }

    public void SetRigActive(bool isActive)
    {
        foreach (var camera in additionalRenderTextureCameras) camera.Object.Active = isActive;
        Object.Active = isActive;
    }

    /// <summary>A copy that stays as it is; null before there is anything to see.</summary>
    public Texture? GetSnapshotTexture()
    {
        if (!renderTexture.Exists()) return null;

        var copy = new Texture(0, 0);
        copy.CopyFrom(renderTexture);
        return copy;
    }

    protected override void OnCreated() => renderTextureCamera = Object.Add<Camera>(camera =>
    {
        (camera.Depth, camera.Layers, camera.ClearColor) = (CameraDepth, 1u << Object.Layer, Color.Clear);
        (camera.Near, camera.Far) = (-Reach, Reach);
    });

    protected override void OnDestroyed()
    {
        activeRenderTextureRigs.Remove(this);
        foreach (var camera in additionalRenderTextureCameras)
            if (camera.Exists()) camera.Object.Destroy();
        renderTexture.OrNull()?.Destroy();
    }

    /// <summary>The lowest that is high enough.</summary>
    void TakePlace(float needed)
    {
        activeRenderTextureRigs.Remove(this);
        (bottom, height) = (0, needed);
        var index = 0;
        for (; index < activeRenderTextureRigs.Count && activeRenderTextureRigs[index].bottom < bottom + height; index++)
            bottom = activeRenderTextureRigs[index].bottom + activeRenderTextureRigs[index].height;
        activeRenderTextureRigs.Insert(index, this);
        Transform.Position = STACK_BOTTOM_POSITION + new Vector3(0, bottom + height / 2, 0);
    }
}
