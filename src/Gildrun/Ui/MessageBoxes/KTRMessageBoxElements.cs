using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>What a message box shows. All but the title is hidden until it is set.</summary>
public sealed class KTRMessageBoxElements : KTRMultiLayoutElementBase, IPointerClick
{
    public Picture background = null!;
    public Label title = null!;
    public Label mainText = null!;
    public Label secondaryText = null!;
    public Medallion medallion = null!;
    public SceneObject checkBoxRow = null!;
    public Label checkBoxText = null!;
    public KTRToggle checkBox = null!;
    public TextField inputField = null!;
    public Label inputErrorText = null!;
    public KTRTMPButton button1 = null!;
    public KTRTMPButton button2 = null!;
    public KTRTMPButton textLink = null!;
    public KTRTMPButton closeButton = null!;

    public bool dismissOnButton1Click = true;
    public bool dismissOnButton2Click = true;
    public IReadOnlyDictionary<string, Action>? textLinkActions;

    public void OnPointerClick(PointerEvent pointer)
    {
        if (textLinkActions is not null && mainText.LinkAt(pointer.Position) is { } link && textLinkActions.TryGetValue(link, out var action)) action();
    }
}
