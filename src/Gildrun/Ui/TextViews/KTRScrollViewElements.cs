using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Ui;

public class KTRScrollViewElements : KTRMultiLayoutElementBase
{
    public KTRTMPButton doneButton = null!;

    /// <summary>Holds a text for each line.</summary>
    public SceneObject scrollViewLayout = null!;

    /// <summary>Makes a page over the whole window. Others may stand above the lines, and before the button that ends it.</summary>
    public void AddPage(Action<SceneObject>? addTop = null, Action<SceneObject>? addButtons = null)
    {
        presentationParams = Presentations.Cover;
        var ground = Object.AddCover("Ground", null);
        (ground.Color, ground.TakesHits) = (Style.Ivory, true);
        var page = SceneObject.ForInterface("Page", Object);
        (page.Rect.AnchorMin, page.Rect.AnchorMax, page.Rect.SizeOffset) = (new(0.5f, 0), new(0.5f, 1), new(Style.ListWidth, -2 * Style.PanelPadding));
        page.StandInColumn(Style.Gap);
        addTop?.Invoke(page);
        scrollViewLayout = page.AddList();
        var buttons = page.AddButtonRow();
        addButtons?.Invoke(buttons);
        doneButton = buttons.AddButton(ButtonStyle.Green, LocKey.KTR.DONE, Icons.Check);
    }
}
