namespace Gildrun.Expedition;

/// <summary>Scatters pictures over one piece of a map. The same piece always gets the same ones.</summary>
public sealed class SagaMapImageHolderGroupLogic : Component
{
    /// <summary>Its pictures stay as they are.</summary>
    public bool doNotRandomize;

    public List<SagaMapImageHolderDefinition> imageHolderDefinitions = [];
    public SagaMapImageHolderConfiguration config = null!;

    public void Randomize(int pathElementIndex)
    {
        if (doNotRandomize) return;

        foreach (var child in Object.Children) child.Active = false;
        if (config.ShouldBeEmpty(pathElementIndex)) return;

        var generator = new Random(pathElementIndex);
        imageHolderDefinitions[generator.Next(imageHolderDefinitions.Count)].Randomize(generator, config);
    }
}
