/*
 * Builds the parts of a message box from top to bottom and stores each in KTRMessageBoxElements.
 * Nearly all start inactive, so a box takes up room just for what is switched on later. Stack is a
 * separate step that turns a finished button row into a column.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The look of a message box; it grows with what it has to say.</summary>
static class MessageBoxView
{
    public static readonly Template<KTRMessageBoxElements> Any = Template.For<KTRMessageBoxElements>("Message box", Build);

    public static void Stack(SceneObject buttons)
    {
        // One column with its start in the lower left corner puts the first button at the bottom
        // and the next above it.
        var grid = buttons.Get<KTRDynamicGridGroupLayout>()!;
        (grid.columnConstraint, grid.rowConstraint) = (1, 0);
        (grid.startCorner, grid.spacing) = (KTRDynamicGridGroupLayout.Corner.LowerLeft, new(0, Style.Near));
        // With both heights unset the grid decides the height, so the row can grow by a line for
        // each button.
        var size = buttons.Get<LayoutElement>()!;
        size.MinHeight = size.PreferredHeight = LayoutSize.Unset;
    }

    static void Build(KTRMessageBoxElements box)
    {
        var panel = box.panel = box.AddPanel("");
        box.mainImage = panel.AddMedallion();
        box.dotBlur = Hidden(box.mainImage.AddLight("lights"));
        box.godRays = Hidden(box.mainImage.AddLight("rays"));
        AddTexts(box, panel);
        box.inputArea = panel.AddColumn(Style.Tight);
        box.inputArea.Active = false;
        box.inputField = box.inputArea.AddTextField();
        box.inputErrorText = AddSecondLine(box.inputArea, Style.Red);
        // Its room is kept: the box must not jump while the player writes.
        box.inputErrorText.Enabled = false;
        box.checkBoxToggle = Hidden(panel.AddToggleRow(""));

        var buttons = panel.AddButtonRow();
        // The row is off as well as its buttons: to show a button, both must be switched on.
        buttons.Active = false;
        box.button1 = Hidden(buttons.AddButton(ButtonStyle.Ivory, ""));
        box.button2 = Hidden(buttons.AddButton(ButtonStyle.Green, ""));
        box.textLinkButton = Hidden(panel.AddTextLink(""));
    }

    static void AddTexts(KTRMessageBoxElements box, SceneObject panel)
    {
        // A long text scrolls, so that the buttons stay on the screen.
        var list = panel.AddList();
        box.mainText = list.AddBody("");
        // The text area lies two levels above the list that holds the text. Switching it off hides
        // the whole scrolling part, so mainText itself can stay active.
        box.textArea = list.Parent!.Parent!;
        box.textArea.Active = false;
        box.secondaryTextBold = Hidden(panel.AddText(Style.RowText with { Align = TextAlign.Center }, ""));
        box.secondaryTextGrey = Hidden(AddSecondLine(panel, Style.SoftInk));
    }

    static Label AddSecondLine(SceneObject panel, Color color) => panel.AddText(Style.SecondText with { Align = TextAlign.Center }, "", color);

    /// <summary>
    /// Returns the part it was given, so that a part can be made, hidden and stored in one
    /// expression.
    /// </summary>
    static T Hidden<T>(T part) where T : Component
    {
        part.Object.Active = false;
        return part;
    }
}
