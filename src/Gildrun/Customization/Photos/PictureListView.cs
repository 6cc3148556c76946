/*
 * Builds the panel of the picture list and the cells of its grid. The template lays out the
 * heading, the button that leads up, the folder's name, the empty message and the grid, and stores
 * them in PictureListElements for PictureListController to use. PictureGrid then calls AddFolder
 * and AddPicture as tiles are needed. Both put a nameplate on a face, but a picture's face stays
 * blank until PictureTile.Show is called.
 */
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>The look of the list of pictures: tiles as large as those of the backgrounds.</summary>
static class PictureListView
{
    public const int Columns = 4;

    const float Width = 1860, Height = 1340;
    const float EmptySign = 200;

    /// <summary>
    /// PictureTile.Show cuts a photo to the tile's shape: at 368 by 245 a square photo keeps its
    /// full width and 245 / 368, about two thirds, of its height.
    /// </summary>
    static readonly Vector2 tileSize = new(368, 245);
    static readonly TextStyle nameText = Style.CaptionText with { Align = TextAlign.Center, LineHeight = 1.1f };

    public static readonly Template<PictureListElements> Any = Template.For<PictureListElements>("Pictures", static view =>
    {
        var panel = view.AddPanel(LocKey.KTR.PICK_IMAGE, Width);
        panel.AddBody(LocKey.KTR.PICK_IMAGE_HINT, Style.SoftInk);
        var heading = SceneObject.ForInterface("Folder", panel);
        heading.Add<LayoutElement>(static size => size.FlexibleWidth = 1);
        heading.StandInRow(Style.Near);
        view.up = heading.AddRoundButton(ButtonStyle.Ivory, Icons.Back, Style.CloseButton);
        view.folder = heading.AddSection("");
        var page = panel.AddColumn(0);
        (page.Get<LayoutElement>()!.PreferredHeight, page.Get<LineGroup>()!.Alignment) = (Height, ChildAlignment.UpperCenter);
        view.emptyMessage = AddEmptyMessage(page);
        view.grid = page.AddGrid(Columns).Add<PictureGrid>();
    });

    public static KTRTMPButton AddFolder(SceneObject grid, string name) =>
        CustomizePickerView.AddCell(grid, cell => AddNameplate(AddFace(cell, Frames.Row), Icons.Folder, Style.Moss, name));

    public static (KTRTMPButton Button, PictureTile Tile) AddPicture(SceneObject grid, string name)
    {
        // Set inside the callback and read after it, so this relies on AddCell running the
        // callback before it returns.
        PictureTile tile = null!;
        var button = CustomizePickerView.AddCell(grid, cell =>
        {
            var face = AddFace(cell, sprite: null);
            face.Color = Style.Parchment;
            tile = face.Object.Add<PictureTile>();
            (tile.shown, tile.nameplate) = (face, AddNameplate(face, Icons.Photo, Style.ScrollThumb, name));
            // Hidden while the picture is unread; PictureTile.Show turns it on when there is no
            // picture.
            tile.nameplate.Active = false;
            face.Object.AddCover("Corners", Frames.PictureCorners);
        });
        return (button, tile);
    }

    static Picture AddFace(SceneObject cell, Sprite? sprite)
    {
        var face = cell.AddPicture(sprite, tileSize.X, tileSize.Y);
        // The face fills its whole size. Photos aren't distorted by this, as PictureTile.Show
        // picks a part with the same proportions.
        face.KeepsAspect = false;
        return face;
    }

    static SceneObject AddNameplate(Picture face, Sprite icon, Color color, string name)
    {
        var plate = SceneObject.ForInterface("Name", face.Object);
        plate.Rect.Fill(Style.Near, 0, Style.Near);
        plate.StandInColumn(Style.Tight, ChildAlignment.MiddleCenter);
        plate.AddIcon(icon, Style.LargeIcon, color);
        var label = plate.AddLine(nameText, "", Style.Ink);
        // Files may be called whatever their owner likes.
        label.Style = label.Style with { IsPlain = true };
        // Room for two lines: 2 × 1.1 = 2.2, in the unit of LineHeight.
        label.Get<TextHeight>()!.Most = 2 * nameText.LineHeight;
        // Comes after the style has been made plain, so the name is not read as markup.
        label.Text = name;
        return plate;
    }

    static SceneObject AddEmptyMessage(SceneObject page)
    {
        var message = page.AddColumn();
        // Takes the height left in the page, so that the message stands in its middle.
        message.Get<LayoutElement>()!.FlexibleHeight = 1;
        message.Get<LineGroup>()!.Alignment = ChildAlignment.MiddleCenter;
        message.AddIcon(Icons.Photo, EmptySign, Style.Line);
        message.AddBody(LocKey.KTR.PICK_IMAGE_EMPTY);
        return message;
    }
}
