namespace Gildrun.Expedition;

/// <summary>A place for a picture beside the way, and the smaller places round it.</summary>
public sealed class SagaMapImageHolder : Component
{
    public SagaMapImageHolderType holderType;
    public SpriteRenderer spriteRenderer = null!;

    /// <summary>Always shown together with this one, and each by chance.</summary>
    public SagaMapImageHolder[] secondaryImageHoldersRequired = [], secondaryImageHoldersRandomized = [];

    public void SetVisibility(bool visible) => Object.Active = visible;

    /// <summary>The same generator brings the same pictures, since it is asked in the same order.</summary>
    public void Randomize(Random generator, SagaMapImageHolderConfiguration configuration, bool skipSecondary)
    {
        ShowPicture(generator, configuration);
        if (skipSecondary) return;

        foreach (var other in secondaryImageHoldersRequired) other.ShowPicture(generator, configuration);
        foreach (var other in secondaryImageHoldersRandomized)
        {
            if (generator.Next(2) == 1) other.ShowPicture(generator, configuration);
            else other.SetVisibility(false);
        }
    }

    void ShowPicture(Random generator, SagaMapImageHolderConfiguration configuration)
    {
        SetVisibility(true);
        spriteRenderer.Sprite = configuration.GetRandomSprite(holderType, generator);
    }
}
