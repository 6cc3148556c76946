namespace Gildrun.Ui;

/// <summary>The controller of a part of a screen, whose element sets were built below it together with that screen.</summary>
public abstract class KTREmbeddedMultiLayoutUI<LayoutType> : KTRMultiLayoutUI<LayoutType> where LayoutType : KTRMultiLayoutElementBase, new()
{
    protected sealed override IReadOnlyList<Template<LayoutType>> layoutPrefabs => [];

    // From last to first, as with templates.
    protected sealed override void CreateElementsForLayout(KTRLayout currentLayout, KTRLayout supportedLayouts)
    {
        foreach (var elements in Object.AllInChildren<LayoutType>(inactiveToo: true).AsEnumerable().Reverse()) Use(elements);
    }
}
