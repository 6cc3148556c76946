using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

/// <summary>A panel with a long list and, where it is asked for, a button below.</summary>
static class ListView
{
    public static readonly Template<KTRListViewElements> Any = Template.For<KTRListViewElements>("List", static view =>
    {
        var panel = view.AddPanel("", Style.ListWidth);
        view.content = panel.AddList();
        view.resetButton = panel.AddButton(ButtonStyle.Ivory, LocKey.KTR.RESET);
        view.resetButton.Object.Active = false;
    });
}
