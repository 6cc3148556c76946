using Gildrun.Ui;

namespace Gildrun.Online;

/// <summary>What a Californian may say about the sale of their data.</summary>
public sealed class KTRUserDataRightsOptOutElements : PanelElements, IPointerClick
{
    public Label bodyText = null!;
    public KTRToggle optOutButton = null!;
    public KTRTMPButton doneButton = null!;

    /// <summary>What the links in the text do.</summary>
    public IReadOnlyDictionary<string, Action> links = new Dictionary<string, Action>();

    public void OnPointerClick(PointerEvent pointer)
    {
        if (bodyText.LinkAt(pointer.Position) is { } link && links.TryGetValue(link, out var action)) action();
    }
}
