using Gildrun.Core;

namespace Gildrun.Expedition;

/// <summary>One way to fill the places of a group.</summary>
/// <param name="randomizeAllSecondaryHolders">Else only the first place is shown with those round it.</param>
public sealed record SagaMapImageHolderDefinition(
    SagaMapImageHolder[] primaryImageHolders, int minPrimaryVisible = 1, int maxPrimaryVisible = 1, bool randomizeAllSecondaryHolders = false)
{
    public void Randomize(Random generator, SagaMapImageHolderConfiguration configuration)
    {
        var count = maxPrimaryVisible == 1 ? 1 : generator.Next(minPrimaryVisible, maxPrimaryVisible + 1);
        if (count == 1)
        {
            primaryImageHolders[generator.Next(primaryImageHolders.Length)].Randomize(generator, configuration, skipSecondary: false);
            return;
        }
        var holders = primaryImageHolders.ToArray();
        holders.SortShuffle(generator);
        for (var i = 0; i < count; i++) holders[i].Randomize(generator, configuration, skipSecondary: !randomizeAllSecondaryHolders && i > 0);
    }
}
