/*
 * Holds the popup's can pictures and shows as many as needed in a centred row.
 */
using Gildrun.Ui;

namespace Gildrun.Events;

public sealed class KTRRoyalGardenWateringCansEarnedElements : KTRMultiLayoutElementBase
{
    public const float CanDistance = 310;

    public Picture[] wateringCanObjects = [];

    public IEnumerable<Transform> ShownCans => wateringCanObjects.Where(static can => can.Object.Active).Select(static can => can.Transform);

    /// <summary>Puts them side by side, as many as there is room for.</summary>
    public void ShowCans(int count)
    {
        // More cans than pictures are cut down: with 6 pictures, 9 cans show 6.
        var shown = Math.Min(count, wateringCanObjects.Length);
        for (var i = 0; i < wateringCanObjects.Length; i++)
        {
            var can = wateringCanObjects[i];
            can.Object.Active = i < shown;
            // Centred on the row's middle: three cans stand at -310, 0 and 310, two at -155 and
            // 155.
            can.Rect.AnchoredPosition = new((i - (shown - 1) / 2f) * CanDistance, 0);
        }
    }
}
