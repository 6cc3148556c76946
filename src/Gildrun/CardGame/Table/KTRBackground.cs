using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>Covers the whole window behind the cards.</summary>
public sealed class KTRBackground : Component
{
    MeshRenderer drawn = null!;
    KTRBackgroundDefinition? bgDefinition;
    Texture? loadedBackgroundAsset;

    public void ChangeBackground(KTRBackgroundDefinition definition, float width, float height)
    {
        bgDefinition = definition;
        Release();
        SetBackgroundDimensions(width, height);
    }

    /// <summary>Fits the picture to another window; it is drawn anew when it would no longer be sharp.</summary>
    public void SetBackgroundDimensions(float width, float height)
    {
        if (bgDefinition is null) return;

        var side = (int)MathF.Max(width, height);
        if (loadedBackgroundAsset.OrNull()?.Width != side)
        {
            Release();
            loadedBackgroundAsset = bgDefinition.DrawAsset(bgDefinition.resourceName, side, side);
        }
        drawn.OwnMaterial.Texture = loadedBackgroundAsset;
        SetBackgroundColor(bgDefinition.backgroundTint);
        drawn.Mesh = KTRUtil.CreateSimpleQuadMesh(width, height, KTRBackgroundDefinition.GetUVRectForBackground(width, height));
    }

    public void SetBackgroundColor(Color color) => drawn.OwnMaterial.Color = color;

    protected override void OnCreated() =>
        drawn = Object.Add<MeshRenderer>(renderer => renderer.Material = new(ShaderProgram.Background));

    protected override void OnDestroyed() => Release();

    void Release()
    {
        loadedBackgroundAsset.OrNull()?.DestroyNow();
        loadedBackgroundAsset = null;
    }
}
