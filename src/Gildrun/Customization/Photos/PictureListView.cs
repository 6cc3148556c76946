using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>A row for each folder and each picture in one folder.</summary>
static class PictureListView
{
    const float ListHeight = 1300;

    public static readonly Template<PictureListElements> Any = Template.For<PictureListElements>("Pictures", static view =>
    {
        var panel = view.AddPanel(LocKey.KTR.PICK_IMAGE, Style.ListWidth);
        panel.AddBody(LocKey.KTR.PICK_IMAGE_HINT);
        view.folder = panel.AddSection("");
        view.list = panel.AddList();
        view.list.Parent!.GetOrAdd<LayoutElement>().PreferredHeight = ListHeight;
    });
}
