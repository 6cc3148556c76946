using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>A flag that waves, a suit in each of its stripes.</summary>
public sealed class KTRWinningAnimationFlag : KTRWinningAnimationCascade
{
    const int FLAG_ROW_COUNT = 4, FLAG_COL_COUNT = 13;
    const float WaveHeight = 30;

    // In columns for a radian, and in radians a second if that length were as wide as the playfield.
    const float WaveLength = 3, WaveSpeed = 30;

    public KTRWinningAnimationFlag() => autoAdjustCoordScale = false;

    protected override void PlaceCards()
    {
        var room = playfieldRect.Size - cardRect.Size - new Vector2(0, 2 * WaveHeight * unit);
        // The rows lie closer where their cards would not all be seen.
        var step = new Vector2(room.X / (FLAG_COL_COUNT - 1), MathF.Min(cardRect.Height, room.Y / (FLAG_ROW_COUNT - 1)));
        for (var i = 0; i < cards.Count; i++)
        {
            var (row, column) = Math.DivRem(i, FLAG_COL_COUNT);
            AddPlace(cards[i]).position = new(step.X * (column - (FLAG_COL_COUNT - 1) / 2f), step.Y * ((FLAG_ROW_COUNT - 1) / 2f - row), 0);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var spaceBetweenColumns = (playfieldRect.Width - cardRect.Width) / (FLAG_COL_COUNT - 1);
        var front = WaveSpeed * WaveLength * spaceBetweenColumns / playfieldRect.Width * elapsedPerformanceTime;
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            // The wave comes from the left; what it has not reached hangs still.
            var phase = MathF.Max(0, front - i % FLAG_COL_COUNT / WaveLength);
            place.Move(new(place.position.X, place.position.Y + WaveHeight * unit * MathF.Sin(phase)));
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var row = cardDestinations.IndexOf(place) / FLAG_COL_COUNT;
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition + new Vector3(row % 2 == 0 ? screenRect.Width : -screenRect.Width, 0, 0), endDuration));
    }
}
