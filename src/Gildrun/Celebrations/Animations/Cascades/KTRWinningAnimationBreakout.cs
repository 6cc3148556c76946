namespace Gildrun.Celebrations;

/// <summary>A card plays ball against a wall of small cards.</summary>
public sealed class KTRWinningAnimationBreakout : KTRWinningAnimationArcade
{
    const int BrickRows = 3, MostBricks = 20;
    const float BALL_SCALE = 0.5f;

    // In sizes of the playfield a second; the player is as fast as the ball goes aside.
    const float BallSpeedUp = 2, BallSpeedAside = 2 / 3f;

    // How much chance adds to a throw and to a hit, at most, in pixels a second.
    const float ThrowLuck = 30, HitLuck = 15;

    // Whether the first hits leave the ball its way aside, or turn it back.
    static readonly int[] ballDirections = [1, -1, 1, -1, 1, 1, -1, 1];

    KTRWinningAnimationCardDestination playerCard = null!, ballCard = null!;
    Vector2 ball, ballSpeed;
    float player, playerSpeed;
    int hits;

    public KTRWinningAnimationBreakout() => endDuration = 0.5f;

    float PlayerHeight => cardRect.Width - playfieldRect.Height / 2;

    protected override void PlaceCards()
    {
        AddRows(BrickRows, MostBricks, 0.75f * cardRect.Width, cardRect.Height / 4);
        playerCard = AddSmallCard(new(0, PlayerHeight), 1);
        ballCard = AddSmallCard(new(0, PlayerHeight), BALL_SCALE);
        playerCard.rotation = ballCard.rotation = Angles.About(Vector3.UnitZ, -90);
        (player, hits) = (0, 0);
        Throw(PlayerHeight, way: Dice.Value < 0.5f ? -1 : 1);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        ball += ballSpeed * deltaTime;
        BounceOffPlayer();
        BounceOffWalls();
        if (TryHit(ball, cardRect.Size * new Vector2(1, Pitch))) BounceOffBrick();
        ballCard.Move(ball);

        var step = playerSpeed * deltaTime;
        player += Math.Clamp(ball.X - player, -step, step);
        playerCard.Move(new(player, playerCard.position.Y));
    }

    protected override void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        if (place == playerCard) Leave(place, new(playfieldRect.Width + 2 * cardRect.Width, 0));
        else if (place == ballCard) Leave(place, new(0, playfieldRect.Height + 2 * cardRect.Height));
        else base.MoveCardToEndPosition(place);
    }

    void Throw(float from, int way)
    {
        playerSpeed = BallSpeedAside * playfieldRect.Width + Dice.Next(-ThrowLuck, ThrowLuck) * unit;
        (ball, ballSpeed) = (new(0, from), new(way * playerSpeed, BallSpeedUp * playfieldRect.Height));
    }

    void BounceOffPlayer()
    {
        var isAtPlayer = ball.Y < PlayerHeight + 0.75f * cardRect.Width;
        if (isAtPlayer && MathF.Abs(ball.X - player) < 0.75f * cardRect.Height) ballSpeed.Y = MathF.Abs(ballSpeed.Y);
        // A missed ball is thrown in again.
        else if (ball.Y < PlayerHeight - cardRect.Height) Throw(PlayerHeight + 1.5f * cardRect.Width, way: 1);
    }

    void BounceOffWalls()
    {
        // The ball lies on its side.
        var reach = (playfieldRect.Size - new Vector2(cardRect.Height, cardRect.Width) * BALL_SCALE) / 2;
        if (MathF.Abs(ball.X) > reach.X) ballSpeed.X = -MathF.CopySign(ballSpeed.X, ball.X);
        if (ball.Y > reach.Y) ballSpeed.Y = -MathF.Abs(ballSpeed.Y);
        else if (ball.Y < -playfieldRect.Height / 2) ballSpeed.Y = MathF.Abs(ballSpeed.Y);
    }

    void BounceOffBrick()
    {
        var luck = Dice.Next(-HitLuck, HitLuck) * unit;
        playerSpeed += luck;
        ballSpeed = new(ballSpeed.X * (hits < ballDirections.Length ? ballDirections[hits] : 1) + luck, -MathF.Abs(ballSpeed.Y));
        hits++;
    }
}
