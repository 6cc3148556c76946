/*
 * Fills one panel with a heading, a body text and a single button, and reports when it closes.
 * PopulateText writes into the labels that the template created. The button is wired to Close,
 * whose override runs the stored callback, so code that closes the panel by that method is
 * reported in the same way.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A title, and a text of any length.</summary>
public sealed class KTRTextBlockMenuController : PanelUI<KTRTextBlockMenuElements>
{
    static readonly Template<KTRTextBlockMenuElements> view = Template.For<KTRTextBlockMenuElements>("Text", static menu =>
    {
        var panel = menu.AddPanel("", Style.ListWidth);
        menu.descriptionLabel = panel.AddList().AddText(Style.BodyText, "");
        menu.doneButton = panel.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    });

    Action? onDoneButtonPressed;

    protected override IReadOnlyList<Template<KTRTextBlockMenuElements>> layoutPrefabs => [view];

    public void PopulateText(string argTitle, string argDescription) =>
        ForEachLayout(menu => (menu.title.Text, menu.descriptionLabel.Text) = (argTitle, argDescription));

    /// <summary>Called in whatever way the player closes the text, when it is on its way out.</summary>
    public void SetOnDoneButtonPressed(Action? argOnDoneButtonPressed) => onDoneButtonPressed = argOnDoneButtonPressed;

    protected override void Connect(KTRTextBlockMenuElements menu) => menu.doneButton.Clicked.Add(Close);

    protected override void Close()
    {
        // The base closes first, so the callback runs after that call has returned.
        base.Close();
        onDoneButtonPressed.InvokeNullCheck();
    }
}
