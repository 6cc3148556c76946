namespace Gildrun.Celebrations;

/// <summary>A mouth of two cards eats its way up through the rows.</summary>
public sealed class KTRWinningAnimationPacMan : KTRWinningAnimationArcade
{
    const int ROW_COUNT = 5, COL_COUNT = 5;
    const float PACMAN_SCALE = 0.8f;

    // In degrees, and degrees a second.
    const float MOUTH_OPEN_ANGLE = 30, MOUTH_SPEED = 420;

    KTRWinningAnimationCardDestination pacmanJaw = null!, pacmanFace = null!;

    public KTRWinningAnimationPacMan() =>
        (beginInBetweenCardDelay, beginCardDuration, performanceDuration, endDuration) = (0.01f, 0.3f, 5.1f, 0.1f);

    Vector2 Step => playfieldRect.Size / new Vector2(COL_COUNT + 1, ROW_COUNT + 1);

    /// <summary>From the middle to where the mouth turns.</summary>
    float Reach => playfieldRect.Width / 2;

    protected override void PlaceCards()
    {
        AddGrid(ROW_COUNT, COL_COUNT, Step, new(-Step.X * (COL_COUNT / 2), RowAt(ROW_COUNT - 1)));
        pacmanJaw = AddSmallCard(default, PACMAN_SCALE);
        pacmanFace = AddSmallCard(default, PACMAN_SCALE);
        foreach (var (place, side) in (ReadOnlySpan<(KTRWinningAnimationCardDestination, int)>)[(pacmanJaw, -1), (pacmanFace, 1)])
        {
            var (at, turn) = Bite(new(-Reach, RowAt(0)), side, way: 1, MOUTH_OPEN_ANGLE);
            (place.position, place.rotation) = (new(at, 0), turn);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // Each row takes a second or less, to the right and to the left in turn.
        var progress = elapsedPerformanceTime / MathF.Min(1, availablePerformanceDuration / ROW_COUNT);
        var row = Math.Min((int)progress, ROW_COUNT - 1);
        var way = row % 2 == 0 ? 1 : -1;
        var at = new Vector2(way * Reach * (2 * (progress - row) - 1), RowAt(row));
        var mouth = MathF.Abs(elapsedPerformanceTime * MOUTH_SPEED % (2 * MOUTH_OPEN_ANGLE) - MOUTH_OPEN_ANGLE);
        Show(pacmanJaw, -1);
        Show(pacmanFace, 1);
        EatWhatWasPassed(at, way);

        void Show(KTRWinningAnimationCardDestination place, int side)
        {
            var (bite, turn) = Bite(at, side, way, mouth);
            place.Move(bite);
            place.destination.LocalRotation = turn;
        }
    }

    void EatWhatWasPassed(Vector2 mouth, int way)
    {
        for (var i = targets.Count - 1; i >= 0; i--)
        {
            var ahead = PlaceOf(targets[i]) - mouth;
            if (ahead.Y < -Step.Y / 2 || ahead.Y < Step.Y / 2 && way * ahead.X < cardRect.Width / 2) Hit(i);
        }
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        if (place == pacmanJaw || place == pacmanFace) Leave(place, new(screenRect.Width, 0));
        else base.MoveCardToEndPosition(place);
    }

    /// <summary>The rows are eaten from the lowest one up.</summary>
    float RowAt(int row) => (playfieldRect.Height - cardRect.Height) / 2 - Step.Y * (ROW_COUNT - 1 - row);

    /// <summary>One half of the mouth: the lower one is side -1.</summary>
    (Vector2 At, Quaternion Turn) Bite(Vector2 middle, int side, int way, float mouthAngle)
    {
        var distance = cardRect.Height * PACMAN_SCALE / 2 * (mouthAngle / (2 * MOUTH_OPEN_ANGLE) + 0.5f);
        return (middle + new Vector2(0, side * distance), Angles.About(Vector3.UnitZ, way * (90 + side * mouthAngle)));
    }
}
