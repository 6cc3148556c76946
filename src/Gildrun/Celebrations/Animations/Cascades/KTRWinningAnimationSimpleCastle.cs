using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>A castle with battlements, through which a wave runs.</summary>
public class KTRWinningAnimationSimpleCastle : KTRWinningAnimationCascade
{
    const int CASTLE_ROW_COUNT = 7, CASTLE_COL_COUNT = 7;

    // The battlements are as wide as the castle, the wall below them is narrower.
    const int BattlementRows = 2;
    const float WallShare = 2 / 3f;

    // In columns a second, and in pixels.
    const float WaveSpeed = 7, WaveHeight = 60;
    const float RowDelay = 0.2f, ColumnDelay = 0.05f;
    const float LeavingShare = 0.2f;

    /// <summary>Row and column of each card of the castle, in the order of <see cref="KTRWinningAnimationCascade.cardDestinations"/>.</summary>
    readonly List<(int Row, int Column)> stones = [];
    float spaceBetweenColumns;

    public KTRWinningAnimationSimpleCastle()
    {
        autoAdjustCoordScale = false;
        (performanceDuration, endDuration) = (2, 2);
    }

    protected override void PlaceCards()
    {
        stones.Clear();
        var size = Vector2.Min(playfieldRect.Size, new(CASTLE_COL_COUNT * cardRect.Width, CASTLE_ROW_COUNT * cardRect.Height));
        spaceBetweenColumns = (size.X - cardRect.Width) / (CASTLE_COL_COUNT - 1);
        var rowStep = (size.Y - (BattlementRows + 1) * cardRect.Height) / (CASTLE_ROW_COUNT - BattlementRows - 1);
        for (var column = 0; column < CASTLE_COL_COUNT; column++)
        {
            // Every second battlement is missing.
            for (var row = column % 2; row < CASTLE_ROW_COUNT; row++)
            {
                var fromMiddle = spaceBetweenColumns * (column - (CASTLE_COL_COUNT - 1) / 2f);
                var below = cardRect.Height * Math.Min(row, BattlementRows) + rowStep * Math.Max(0, row - BattlementRows);
                AddPlace(cards[^(stones.Count + 1)]).position = new(
                    row < BattlementRows ? fromMiddle : fromMiddle * WallShare + cardRect.Width / 6, (size.Y - cardRect.Height) / 2 - below, 0);
                stones.Add((row, column));
            }
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var front = WaveSpeed * elapsedPerformanceTime;
        for (var i = 0; i < stones.Count; i++)
        {
            var place = cardDestinations[i];
            var column = (place.position.X + (playfieldRect.Width - cardRect.Width) / 2) / spaceBetweenColumns;
            var phase = Math.Clamp(front - column, 0, MathF.PI);
            place.Move(new(place.position.X, place.position.Y + WaveHeight * unit * MathF.Sin(phase)));
        }
    }

    /// <summary>The columns slide apart, from the battlements down.</summary>
    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var (row, column) = stones[cardDestinations.IndexOf(place)];
        // One battlement leaves against its column.
        var goesRight = (column % 2 == 0) != (row == 0 && column % 3 == 2);
        var away = new Vector3(2 * (goesRight ? playfieldRect.Width : -playfieldRect.Width), 0, 0);
        var card = place.card.Transform;
        Track(card.MoveTo(card.LocalPosition + away, endDuration * LeavingShare, delay: RowDelay * row + ColumnDelay * column));
    }
}
