using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>Lines of text on the whole window. It stays until whoever shows it lets it go.</summary>
public sealed class KTRTextScrollViewController : KTRMultiLayoutUI<KTRScrollViewElements>, KTRIPresentableUIView, KTRIFullScreenCover
{
    static readonly Template<KTRScrollViewElements> view = Template.For<KTRScrollViewElements>("Lines", static lines =>
    {
        lines.presentationParams = Presentations.Cover;
        var ground = lines.Object.AddCover("Ground", null);
        (ground.Color, ground.TakesHits) = (Style.Ivory, true);
        var page = SceneObject.ForInterface("Page", lines.Object);
        (page.Rect.AnchorMin, page.Rect.AnchorMax, page.Rect.SizeOffset) = (new(0.5f, 0), new(0.5f, 1), new(Style.ListWidth, -2 * Style.PanelPadding));
        page.StandInColumn(Style.Gap);
        lines.scrollViewLayout = page.AddList();
        lines.doneButton = page.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });

    readonly List<string> viewEntries = [];

    /// <summary>Called for Escape, too.</summary>
    public Action? delOnDoneButtonPressed { get; set; }

    public bool IsCovering => true;

    protected override IReadOnlyList<Template<KTRScrollViewElements>> layoutPrefabs => [view];

    /// <summary>To be called before it is shown.</summary>
    public void AddEntry(string toAdd) => viewEntries.Add(toAdd);
    public void ClearEntries() => viewEntries.Clear();

    public void ViewWillBeShown() => ForEachLayout(lines =>
    {
        foreach (var entry in viewEntries) lines.scrollViewLayout.AddText(Style.BodyText, entry);
    });

    public void ViewWasDismissed() => Object.Destroy();

    public bool HandleBackButtonPressed()
    {
        delOnDoneButtonPressed.InvokeNullCheck();
        return true;
    }

    public KTRPresentationParams? GetPresentationParams() => currentlyDisplayedElement.presentationParams;
    public Transform? GetPresentationTarget() => currentlyDisplayedElement.presentationTarget;

    protected override void Connect(KTRScrollViewElements lines) => lines.doneButton.Clicked.Add(() => delOnDoneButtonPressed.InvokeNullCheck());
}
