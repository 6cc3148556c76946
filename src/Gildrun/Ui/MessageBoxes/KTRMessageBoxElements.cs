/*
 * Carries the parts of one message box layout, which MessageBoxView.Build creates; none of them
 * can be used before that has run. The controller copies a change of the check box to its other
 * layouts. A tap on the main text ends in OnPointerClick, which looks the link up in
 * textLinkActions.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>What a message box shows. All but the title is hidden until it is set.</summary>
public sealed class KTRMessageBoxElements : PanelElements, IPointerClick
{
    public SceneObject panel = null!;
    public Picture godRays = null!;
    public Picture dotBlur = null!;
    public Medallion mainImage = null!;
    public SceneObject textArea = null!;
    public Label mainText = null!;
    public Label secondaryTextBold = null!;
    public Label secondaryTextGrey = null!;
    public KTRToggle checkBoxToggle = null!;
    public SceneObject inputArea = null!;
    public TextField inputField = null!;
    public Label inputErrorText = null!;
    public KTRTMPButton button1 = null!;
    public KTRTMPButton button2 = null!;
    public KTRTMPButton textLinkButton = null!;

    public bool dismissOnButton1Click = true;
    public bool dismissOnButton2Click = true;
    public bool dismissOnTextLinkClick = true;
    public IReadOnlyDictionary<string, Action>? textLinkActions;

    public void SetNight(bool isNight)
    {
        panel.DressForNight(isNight);
        title.Color = isNight ? Style.LightGold : Style.Spruce;
        mainText.Color = secondaryTextBold.Color = isNight ? Style.Ivory : Style.Ink;
        secondaryTextGrey.Color = isNight ? Style.Parchment : Style.SoftInk;
        // The rest of the text style is kept; the copy differs in the link colour alone.
        mainText.Style = mainText.Style with { LinkColor = isNight ? Style.LightGold : Style.Moss };
        textLinkButton.Get<ButtonFace>()!.Skin = isNight ? Skin.NightLink : Skin.Link;
    }

    /// <summary>One more check box above the usual one.</summary>
    public KTRToggle AddCheckBox(string labelText, bool isChecked)
    {
        var usual = checkBoxToggle.Object;
        var row = usual.Parent!.AddToggleRow(labelText, isOn: isChecked);
        row.Object.Name = "checkbox_" + labelText;
        // The new row takes over the index of the usual one, which moves down by one. A second
        // call therefore puts its row between the first added one and the usual one.
        row.Object.ChildIndex = usual.ChildIndex;
        return row;
    }

    public void OnPointerClick(PointerEvent pointer)
    {
        // Nothing happens when no actions are set, when the tap meets no link, or when the link
        // has no entry.
        if (textLinkActions is not null && mainText.LinkAt(pointer.Position) is { } link && textLinkActions.TryGetValue(link, out var action)) action();
    }
}
