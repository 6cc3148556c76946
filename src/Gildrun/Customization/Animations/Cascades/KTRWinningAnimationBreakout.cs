/*
 * Plays a ball game without a player, in coordinates whose zero is the middle of the playfield.
 * PlaceCards lays the bricks, the player's card and the ball, and sets the motion back to its
 * start. Each update then moves the ball, corrects its speed at walls, player and bricks, and
 * lastly lets the player's card follow it.
 */
namespace Gildrun.Customization;

/// <summary>A card plays ball against a wall of small cards.</summary>
public sealed class KTRWinningAnimationBreakout : KTRWinningAnimationArcade
{
    const int BrickRows = 3, MostBricks = 20;
    const float BALL_SCALE = 0.5f;

    // In sizes of the playfield a second.
    const float BallSpeedUp = 1, BallSpeedAside = 1 / 3f, PlayerSpeed = 0.45f;

    // How much a hit changes the way of the ball.
    const float Spin = 0.1f;

    KTRWinningAnimationCardDestination playerCard = null!, ballCard = null!;
    Vector2 ball, ballSpeed;
    float player;

    public KTRWinningAnimationBreakout() => endDuration = 0.5f;

    /// <summary>With a time limit all goes faster, so that the ball hits as often.</summary>
    float Haste => performanceDuration / availablePerformanceDuration;

    /// <summary>
    /// The card lies on its side, so half its width lifts it off the lower edge: 2 wide in a field
    /// 10 high gives -4.
    /// </summary>
    float PlayerHeight => (cardRect.Width - playfieldRect.Height) / 2;

    protected override void PlaceCards()
    {
        AddRows(BrickRows, MostBricks);
        playerCard = AddSmallCard(new(0, PlayerHeight), 1);
        ballCard = AddSmallCard(new(0, PlayerHeight + cardRect.Width), BALL_SCALE);
        playerCard.rotation = ballCard.rotation = Angles.About(Vector3.UnitZ, -90);
        (player, ball) = (0, new(0, PlayerHeight + cardRect.Width));
        ballSpeed = playfieldRect.Size * new Vector2(Dice.Value < 0.5f ? -BallSpeedAside : BallSpeedAside, BallSpeedUp);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // Scales ball and player alike: with half the usual time, both go twice as fast.
        deltaTime *= Haste;
        ball += ballSpeed * deltaTime;
        BounceOffWalls();
        BounceOffPlayer();
        if (TryHit(ball, cardRect.Size * (SmallScale + BALL_SCALE) / 2))
            ballSpeed = new(ballSpeed.X + Dice.Next(-Spin, Spin) * playfieldRect.Width, -MathF.Abs(ballSpeed.Y));
        ballCard.Move(ball);

        var step = PlayerSpeed * playfieldRect.Width * deltaTime;
        // Follows the ball by at most one step. At 0.45 it outruns the starting ball at 0.33, but
        // a few hits with spin the same way can make the ball faster.
        player += Math.Clamp(ball.X - player, -step, step);
        playerCard.Move(new(player, playerCard.position.Y));
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        if (place == playerCard) Leave(place, new(screenRect.Width + cardRect.Height, 0));
        else if (place == ballCard) Leave(place, new(0, screenRect.Height + cardRect.Height));
        else base.MoveCardToEndPosition(place);
    }

    void BounceOffWalls()
    {
        // The ball lies on its side.
        var reach = (playfieldRect.Size - new Vector2(cardRect.Height, cardRect.Width) * BALL_SCALE) / 2;
        // The sign is set by the side, not flipped, so a ball that is still outside in the next
        // frame doesn't turn outwards again. The lower edge is left to the player.
        if (MathF.Abs(ball.X) > reach.X) ballSpeed.X = -MathF.CopySign(ballSpeed.X, ball.X);
        if (ball.Y > reach.Y) ballSpeed.Y = -MathF.Abs(ballSpeed.Y);
    }

    void BounceOffPlayer()
    {
        var isAtPlayer = ball.Y < PlayerHeight + cardRect.Width * (1 + BALL_SCALE) / 2;
        // Half the player's card plus half the ball, both lying: 0.75 card widths up and 0.75 card
        // heights aside. A ball that falls past keeps its speed aside when it comes back.
        if (isAtPlayer && MathF.Abs(ball.X - player) < cardRect.Height * (1 + BALL_SCALE) / 2) ballSpeed.Y = MathF.Abs(ballSpeed.Y);
        // A missed ball is thrown in again.
        else if (ball.Y < PlayerHeight - cardRect.Height) (ball, ballSpeed.Y) = (new(0, PlayerHeight + 2 * cardRect.Width), MathF.Abs(ballSpeed.Y));
    }
}
