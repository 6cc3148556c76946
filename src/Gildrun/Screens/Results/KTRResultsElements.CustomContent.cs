namespace Gildrun.Screens;

public sealed partial class KTRResultsElements
{
    public enum ModularContentSection { Top = 0, Header = 1, Stats = 2, Bottom = 3 }

    public enum ModularContentPlacement { Before = 0, Replacement = 1, After = 2 }

    /// <summary>Where features can add something, with what stands there already. They have the other sections for themselves.</summary>
    public SceneObject contentTopContainer = null!, contentBottomContainer = null!;
    public SceneObject[] embeddedContentHeaders = [], embeddedContentStats = [];

    /// <summary>Before or after the first thing of a section, or in the place of all.</summary>
    public T AttachCustomContent<T>(ModularContentSection section, ModularContentPlacement placement, Template<T> template) where T : Component, new()
    {
        if (section is ModularContentSection.Top or ModularContentSection.Bottom)
        {
            var isTop = section == ModularContentSection.Top;
            var container = isTop ? contentTopContainer : contentBottomContainer;
            container.Active = true;
            var added = template.Copy(container);
            if (isTop) added.Object.MoveFirst();
            return added;
        }
        var embedded = section == ModularContentSection.Header ? embeddedContentHeaders : embeddedContentStats;
        var place = embedded[0].ChildIndex;
        var content = template.Copy(embedded[0].Parent);
        content.Object.ChildIndex = placement == ModularContentPlacement.After ? place + 1 : place;
        if (placement == ModularContentPlacement.Replacement)
            foreach (var standard in embedded) standard.Active = false;
        return content;
    }
}
