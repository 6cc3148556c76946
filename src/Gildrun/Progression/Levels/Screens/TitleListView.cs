using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

/// <summary>Hangs below the bar: two tabs for the female and the male titles, and the titles themselves.</summary>
static class TitleListView
{
    const float Width = 1100;
    // Some seven rows; half of the next one shows that there are more.
    public const float MostHeight = 1270;
    const float Padding = 70;
    // Nearly whole pixels in usual windows, so that it stays round.
    const float BadgeSize = 36;

    public static void Add(KTRProgressionElements elements, SceneObject frame, float left)
    {
        frame.StandInColumn(0, ChildAlignment.UpperLeft).Padding = new(left, 0, 0, 0);
        elements.titlesCanvasGroup = frame.Add<Group>(static group => group.Alpha = 0);
        var panel = frame.AddPanel(Width);
        panel.Get<LineGroup>()!.Padding = new(Padding);
        elements.toggleGender = panel.AddSelector([LocKey.KTR.PROGRESSION_FEMALE, LocKey.KTR.PROGRESSION_MALE]);
        elements.titleList = panel.AddList();
        frame.Active = false;
    }

    public static KTRTitleScrollListCell AddRow(SceneObject list)
    {
        KTRTitleScrollListCell cell = null!;
        var button = list.AddPressable<KTRTMPButton>(Skin.Row, new(Style.Close, 0, Style.Close, 0), Style.Near, (made, face) =>
        {
            made.TakeSize(0, Style.RowHeight).FlexibleWidth = 1;
            cell = made.Add<KTRTitleScrollListCell>();
            var name = made.AddLine(Style.RowText, "", Style.Ink);
            face.Write(name);
            // Whole: as a frame it would be as high as its ends.
            cell.newBadge = made.AddPicture(Resources.Load<Sprite>("Images/Interface/nine/badge"), BadgeSize, BadgeSize);
            made.AddElement("Room", static room => room.Add<LayoutElement>(size => size.FlexibleWidth = 1));
            face.Write(cell.titleLvl = made.AddValue(""), Style.SoftInk);
            face.Write(cell.selectedCheck = made.AddIcon(ImageBanks.Selected[ImageBanks.SelectedImages.Selected]!, Style.SmallIcon), Style.Moss);
        });
        cell.buttonCell = button;
        return cell;
    }
}
