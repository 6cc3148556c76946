using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Covers the whole window behind the cards.</summary>
public sealed class KTRBackground : Component
{
    const float SecondsBetweenLooks = 1;

    MeshRenderer drawn = null!;
    KTRBackgroundDefinition? bgDefinition;
    Texture? loadedBackgroundAsset;
    KTRTimerBase? nextLook;

    public void ChangeBackground(KTRBackgroundDefinition definition, float width, float height)
    {
        bgDefinition = definition;
        LoadPicture(definition, definition.GetPictureSize(width, height));
        SetBackgroundDimensions(width, height);
    }

    /// <summary>Fits the picture to another window; it is drawn anew when it would no longer be sharp.</summary>
    public void SetBackgroundDimensions(float width, float height)
    {
        if (bgDefinition is null) return;

        var size = bgDefinition.GetPictureSize(width, height);
        if (loadedBackgroundAsset.OrNull()?.Size != size) LoadPicture(bgDefinition, size);
        SetBackgroundColor(bgDefinition.backgroundTint);
        var part = loadedBackgroundAsset.OrNull()?.Size is { } loaded && loaded != size
            ? MiddleOf(loaded, new(width, height))
            : bgDefinition.GetUVRectForBackground(width, height);
        drawn.Mesh = KTRUtil.CreateSimpleQuadMesh(width, height, part);
        AwaitPicture(width, height);
    }

    public void SetBackgroundColor(Color color) => drawn.OwnMaterial.Color = color;

    protected override void OnCreated() =>
        drawn = Object.Add<MeshRenderer>(renderer => renderer.Material = new(ShaderProgram.Background));

    protected override void OnDestroyed()
    {
        nextLook?.Stop();
        Release();
    }

    /// <summary>What was damaged on the disk is on its way again, and a small picture stands in for it.</summary>
    void AwaitPicture(float width, float height)
    {
        nextLook?.Stop();
        if (bgDefinition is not KTRIDownloadableDefinition { needsMainAssetDownload: true }) return;

        nextLook = KTRTimerManager.instance.StartCountdownTimer(SecondsBetweenLooks, _ =>
        {
            if (bgDefinition.IsMissing) AwaitPicture(width, height);
            else ChangeBackground(bgDefinition, width, height);
        });
    }

    // A photo that can't be read leaves the former picture.
    void LoadPicture(KTRBackgroundDefinition definition, Vector2 size)
    {
        if (definition.DrawAsset(definition.resourceName, (int)size.X, (int)size.Y) is not { } loaded) return;

        Release();
        drawn.OwnMaterial.Texture = loadedBackgroundAsset = loaded;
    }

    // A picture whose file has gone can't be drawn anew: it is cut to the window rather than squeezed.
    static Rect MiddleOf(Vector2 picture, Vector2 area)
    {
        var part = area / picture;
        part /= MathF.Max(part.X, part.Y);
        return new((Vector2.One - part) / 2, part);
    }

    void Release() => loadedBackgroundAsset.OrNull()?.DestroyNow();
}
