/*
 * Builds the parts that show souvenirs: a framed picture, the title of a scrapbook page, and the
 * arrangement on a reward tile. AddSouvenir sets neither position nor scale, so callers such as
 * Scrapbook, or PlaceOnTile, do that afterwards.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>The look of souvenirs, each in its frame.</summary>
static class SouvenirView
{
    public const float FrameSize = 384;
    /// <summary>
    /// Leaves (384 - 256) / 2 = 64 of the frame on each side.
    /// </summary>
    const float ThingSize = 256;
    const float PageWidth = 680, PageMiddle = 494, TitleHeight = 200, TitlePlace = 360;
    const float TileSize = 0.48f, Aside = 178, Up = 40;

    public static SceneObject AddSouvenir(this SceneObject parent, (Sprite Frame, Sprite Thing) souvenir) => parent.AddElement("Souvenir", made =>
    {
        made.AddPicture(souvenir.Frame, FrameSize, FrameSize);
        made.AddPicture(souvenir.Thing, ThingSize, ThingSize);
    });

    /// <summary>Whence the souvenirs on a page are, in its upper left.</summary>
    public static void AddTitle(SceneObject page, string place, string date)
    {
        var title = page.AddElement("Title", static made =>
        {
            made.Rect.SetSize(new(PageWidth, TitleHeight));
            made.Transform.LocalPosition = new(-PageMiddle, TitlePlace, 0);
            made.StandInColumn(Style.Tight);
        });
        title.AddLine(Style.TitleText with { Align = TextAlign.Center }, place, Style.Spruce);
        title.AddLine(Style.SecondText with { Align = TextAlign.Center }, date, Style.SoftInk);
    }

    /// <summary>Side by side, the middle one higher.</summary>
    public static void PlaceOnTile(SceneObject souvenir, int index, int count)
    {
        // Centred around zero: three souvenirs stand at -178, 0 and 178, two at -89 and 89. Only a
        // middle one of three is raised. Scaled, a frame is 384 * 0.48 = 184 wide, so neighbours
        // overlap slightly.
        souvenir.Transform.LocalPosition = new((index - (count - 1) / 2f) * Aside, count == 3 && index == 1 ? Up : 0, 0);
        souvenir.Transform.LocalScale = new(TileSize, TileSize, 1);
    }
}
