using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>A flag that waves, a suit in each of its stripes.</summary>
public sealed class KTRWinningAnimationFlag : KTRWinningAnimationCascade
{
    const int FLAG_ROW_COUNT = 4, FLAG_COL_COUNT = 13;
    const float WaveSpeed = 7.5f;
    const float WaveHeight = 0.3f;

    // Columns from one wave to the next, in the measure of the sine.
    const float WaveLength = 2;

    public KTRWinningAnimationFlag() => autoAdjustCoordScale = false;

    protected override void PlaceCards()
    {
        SortCardsBySuit();
        var step = (playfieldRect.Size - cardRect.Size * new Vector2(1, 1 + 2 * WaveHeight)) / new Vector2(FLAG_COL_COUNT - 1, FLAG_ROW_COUNT - 1);
        step.Y = MathF.Min(step.Y, cardRect.Height);
        for (var i = 0; i < cards.Count; i++)
        {
            var (row, column) = Math.DivRem(i, FLAG_COL_COUNT);
            AddPlace(cards[i]).position = new(step.X * (column - (FLAG_COL_COUNT - 1) / 2f), step.Y * ((FLAG_ROW_COUNT - 1) / 2f - row), 0);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            // The wave comes from the left; what it has not reached hangs still.
            var phase = MathF.Max(0, WaveSpeed * elapsedPerformanceTime - i % FLAG_COL_COUNT / WaveLength);
            place.Move(new(place.position.X, place.position.Y + WaveHeight * cardRect.Height * MathF.Sin(phase)));
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var row = cardDestinations.IndexOf(place) / FLAG_COL_COUNT;
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition + new Vector3(row % 2 == 0 ? screenRect.Width : -screenRect.Width, 0, 0), endDuration));
    }
}
