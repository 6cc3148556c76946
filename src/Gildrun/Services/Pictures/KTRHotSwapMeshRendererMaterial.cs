namespace Gildrun.Services;

/// <summary>Puts one of several textures on a material of a mesh.</summary>
public sealed class KTRHotSwapMeshRendererMaterial : KTRHotSwapper<Texture>
{
    readonly List<Material> own = [];

    /// <summary>That of the same object, unless another is named.</summary>
    public MeshRenderer? targetMeshRenderer { get => field.OrNull() ?? Get<MeshRenderer>(); set; }

    /// <summary>Whether everything that uses the material changes with it.</summary>
    public bool changesShared;

    /// <summary>Which of the materials. Another one shows the same picture from then on.</summary>
    public int materialIndex
    {
        get;
        set
        {
            var index = Math.Clamp(value, 0, Math.Max(0, (targetMeshRenderer.OrNull()?.Materials.Length ?? 0) - 1));
            if (index == field) return;

            field = index;
            SwapTo(currentHotSwapIndex);
        }
    }

    protected override bool TryShow(Texture? texture)
    {
        if (targetMeshRenderer is not { Materials: { Length: > 0 } materials } mesh) return false;

        var material = materials[materialIndex];
        if (!changesShared && !own.Contains(material))
        {
            own.Add(material = material.Copy());
            mesh.Materials = [.. materials[..materialIndex], material, .. materials[(materialIndex + 1)..]];
        }
        material.Texture = texture;
        return true;
    }

    protected override void OnDestroyed()
    {
        foreach (var material in own) material.Destroy();
    }
}
