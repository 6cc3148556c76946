using Gildrun.Core;
using Gildrun.Ui;

namespace Gildrun.Screens;

// Features add what a win has brought them.
public sealed partial class KTRResultsController
{
    /// <summary>The main component of what a feature adds. It lives as long as the results.</summary>
    public interface IModularContent : KTRIMultiLayoutElement
    {
        void Init(KTRResultsController results) { }
        void ContainerWasShown(KTRResultsController results) { }
        void ContainerWillBeDismissed(KTRResultsController results) { }
        void ContainerWasDismissed(KTRResultsController results) { }
        void DoUpdate(KTRTimeVals timeVals) { }
    }

    readonly List<IModularContent> _modularContents = [];

    /// <summary>To be called when the results are filled, on their way in.</summary>
    /// <param name="templates">For other layouts other ones; the first that fits is taken.</param>
    public void AttachCustomContent<T>(
        KTRResultsElements.ModularContentSection section, KTRResultsElements.ModularContentPlacement placement,
        IReadOnlyList<Template<T>> templates, Action<T>? onInstantiate = null) where T : Component, IModularContent, new() => ForEachLayout(results =>
    {
        if (KTRLayout.GetEligiblePrefabForLayout(templates, results.layoutType) is not { } template)
        {
            KTRLogger.LogError("Could not find eligible prefab for header insertion of results screen.");
            return;
        }
        var content = results.AttachCustomContent(section, placement, template);
        content.Init(this);
        onInstantiate?.Invoke(content);
        _modularContents.Add(content);
    });

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        UpdateTimeLeftLabel();
        foreach (var content in _modularContents) content.DoUpdate(timeVals);
    }

    // One that fails costs the others nothing.
    void Tell(Action<IModularContent> news)
    {
        foreach (var content in _modularContents) news.InvokeNullCheck(content);
    }
}
