/*
 * Holds the title and the pictures of an earnings popup, and lays out as many pictures as were
 * earned and fit.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class EarningsElements : KTRMultiLayoutElementBase
{
    public const float Distance = 310;

    public Label title = null!;
    public Picture[] things = [];

    public IEnumerable<Transform> ShownThings => things.Where(static thing => thing.Object.Active).Select(static thing => thing.Transform);

    /// <summary>Puts them side by side, as many as there is room for.</summary>
    public void Show(IReadOnlyList<Sprite> pictures)
    {
        var shown = Math.Min(pictures.Count, things.Length);
        for (var i = 0; i < things.Length; i++)
        {
            var thing = things[i];
            thing.Object.Active = i < shown;
            if (i < shown) thing.Sprite = pictures[i];
            // Centres the row around 0: three things stand at -310, 0 and 310, two at -155 and
            // 155.
            thing.Rect.AnchoredPosition = new((i - (shown - 1) / 2f) * Distance, 0);
        }
    }
}
