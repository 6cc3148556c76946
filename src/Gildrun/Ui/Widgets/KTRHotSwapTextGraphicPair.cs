using Gildrun.Services;

namespace Gildrun.Ui;

/// <summary>Shows one of several pictures with their texts.</summary>
public sealed class KTRHotSwapTextGraphicPair : KTRHotSwapper<KTRTextGraphicDefinition>
{
    /// <summary>That of the same object, unless another is named.</summary>
    public KTRTextGraphicPair? targetTextGraphicPair { get => field.OrNull() ?? Get<KTRTextGraphicPair>(); set; }

    protected override bool TryShow(KTRTextGraphicDefinition? item)
    {
        if (item is null || !targetTextGraphicPair.Exists()) return false;

        targetTextGraphicPair.SetImageAndText(item);
        return true;
    }
}
