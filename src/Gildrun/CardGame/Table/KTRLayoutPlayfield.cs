using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>A table on which the places for the cards follow one of several layouts.</summary>
public abstract class KTRLayoutPlayfield : KTRPlayfield
{
    protected KTRLayoutsReader layoutReader { get; } = new();

    /// <summary>The layout that was asked for last, or -1.</summary>
    public int currLayoutId { get; private set; } = -1;

    /// <summary>Builds the piles of another layout; an unknown one is logged, and the piles stay.</summary>
    public void ChangeLayout(int layoutId)
    {
        if (layoutId == currLayoutId) return;

        currLayoutId = layoutId;
        if (layoutReader.GetLayout(layoutId) is { } layout) CreateStacksBasedOnLayout(layout);
        else KTRLogger.LogError("ERROR : layout requested does not exist, id = " + layoutId);
        positioner.LayoutCardStacks();
    }

    protected abstract void CreateStacksBasedOnLayout(KTRLayoutsReader.Layout layout);
}
