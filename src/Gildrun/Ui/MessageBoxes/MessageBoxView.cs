using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>The look of a message box; it grows with what it has to say.</summary>
static class MessageBoxView
{
    public static readonly Template<KTRMessageBoxElements> Any = Template.For<KTRMessageBoxElements>("Message box", Build);

    static void Build(KTRMessageBoxElements box)
    {
        var screen = box.Object;
        screen.Rect.Fill();
        box.background = screen.Add<Picture>();
        var (panel, title, close) = screen.AddPopup("");
        (box.title, box.closeButton) = (title, close);
        box.medallion = panel.Add<Medallion>();
        box.mainText = Hidden(panel.AddBody(""));
        box.secondaryText = Hidden(panel.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.SoftInk));
        box.inputField = Hidden(panel.AddTextField());
        box.inputErrorText = Hidden(panel.AddText(Style.SecondText with { Align = TextAlign.Center }, "", Style.Red));
        AddCheckBox(box, panel);

        var buttons = panel.AddButtonRow();
        box.button1 = Hidden(buttons.AddButton(ButtonStyle.Ivory, ""));
        box.button2 = Hidden(buttons.AddButton(ButtonStyle.Green, ""));
        box.textLink = Hidden(panel.AddButton(ButtonStyle.Ivory, ""));
        (box.presentationTarget, box.presentationParams) = (panel.Transform, Presentations.Popup);
    }

    static void AddCheckBox(KTRMessageBoxElements box, SceneObject panel)
    {
        box.checkBoxRow = panel.AddRow("");
        box.checkBoxText = box.checkBoxRow.GetInChildren<Label>(inactiveToo: true)!;
        box.checkBox = box.checkBoxRow.AddToggle();
        box.checkBoxRow.Active = false;
    }

    static T Hidden<T>(T part) where T : Component
    {
        part.Object.Active = false;
        return part;
    }
}
