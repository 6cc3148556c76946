/*
 * Lets groups of thirteen consecutive cards move as one body. PlaceCards has to run first, because
 * it makes the array of balls, with their random start speeds, that the later steps index. During
 * the performance a ball is shown, fanned open and only then flown; Draw works out its cards'
 * places anew from that state in each update. The end starts from where the balls are by then and
 * tweens their cards down.
 */
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Each suit opens into a wheel, and the wheels bounce like balls.</summary>
public sealed class KTRWinningAnimationBouncingBall : KTRWinningAnimationCascade
{
    /// <summary>
    /// Card i belongs to ball i / 13, so the number of cards must be a multiple of 13, and a wheel
    /// shows a single suit only if the cards come suit by suit.
    /// </summary>
    const int CARDS_PER_BALL = 13;
    const float BALL_CARD_RADIUS_RATIO = 1.4f;
    /// <summary>
    /// Multiplies the elapsed time, so it acts as a rate: two wheels a second, the first after 0.5
    /// s, the fourth after 2 s.
    /// </summary>
    const float DELAY_BETWEEN_BALL_INTROS = 2;
    const float FanSpeed = 1.5f;

    // By when a wheel that opens has its full size.
    const float GrownFan = 0.25f;
    const float END_TWEEN_DURATION = 0.5f;

    // In heights of the playfield a second.
    const float MIN_Y_VEL_FACTOR_PORTRAIT = 1.6f, MIN_Y_VEL_FACTOR_LANDSCAPE = 2;
    /// <summary>
    /// A multiple of the slowest speed, which gives 2 to 3 heights a second in landscape. Against
    /// the gravity below, that lifts a wheel about 0.4 to 0.9 heights above its start.
    /// </summary>
    const float MAX_Y_VEL_FACTOR = 1.5f;
    const float GRAVITY_FACTOR = 5;

    // In degrees, for each pixel that it goes aside.
    const float ROTATION_FROM_VEL_FACTOR = 0.5729578f;

    // What a bounce leaves of the speed.
    const float BOUNCE_Y_DECAY = 0.95f, BOUNCE_X_DECAY = 0.92f;

    struct Ball
    {
        public Vector2 At, Velocity;
        public float Angle;

        /// <summary>How far the wheel has opened, up to 1.</summary>
        public float Fan;
    }

    Ball[] balls = [];

    /// <summary>
    /// The right side is evaluated before beginDuration becomes 0, so the time of the beginning is
    /// added to the performance instead of being lost.
    /// </summary>
    public KTRWinningAnimationBouncingBall()
    {
        (autoAdjustCoordScale, useDestinationZFor2DAnimation) = (false, true);
        (beginDuration, performanceDuration) = (0, beginDuration + performanceDuration);
    }

    public override bool centerOnRectParameters { get => false; set { } }

    float BallRadius => cardRect.Height * BALL_CARD_RADIUS_RATIO;

    protected override void PlaceCards()
    {
        for (var i = 0; i < cards.Count; i++) AddPlace(cards[i]).position.Z = i;

        var (side, height) = (MathF.Min(playfieldRect.Width, playfieldRect.Height), playfieldRect.Height);
        var slowest = isPortrait ? MIN_Y_VEL_FACTOR_PORTRAIT : MIN_Y_VEL_FACTOR_LANDSCAPE;
        balls = new Ball[cards.Count / CARDS_PER_BALL];
        foreach (ref var ball in balls.AsSpan())
            ball.Velocity = new(Dice.Next(-side, side), Dice.Next(slowest, slowest * MAX_Y_VEL_FACTOR) * height);
    }

    /// <summary>The cards wait until their ball is thrown.</summary>
    protected override void BeginAnimation()
    {
        foreach (var place in cardDestinations)
        {
            place.card.Transform.LocalPosition = Vector3.Zero;
            place.card.SetVisibility(false, alsoSetShadowVisibility: false);
        }
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var thrown = Math.Min(balls.Length, (int)(elapsedPerformanceTime * DELAY_BETWEEN_BALL_INTROS));
        for (var i = 0; i < thrown; i++)
        {
            if (balls[i].Fan == 0) ShowCards(i);
            balls[i].Fan = MathF.Min(1, balls[i].Fan + FanSpeed * deltaTime);
            // MathF.Min returns exactly 1 at the end, so the comparison is reliable. Until then,
            // for about 2/3 s, the wheel opens on the spot.
            if (balls[i].Fan == 1) Fly(ref balls[i], deltaTime);
            Draw(balls[i], i * CARDS_PER_BALL);
        }
    }

    /// <summary>The balls drop out of the window and close.</summary>
    protected override void DoEndAnimation()
    {
        CancelAllTweeners(tweenValueToEnd: false);
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            // All cards of a ball meet at its lowest point, upside down.
            var below = new Vector3(balls[i / CARDS_PER_BALL].At.X, playfieldRect.Bottom - 2 * BallRadius + cardRect.Height / 2, place.position.Z);
            Track(place.destination.MoveTo(below, END_TWEEN_DURATION));
            Run(new KTRRotationTweener(place.destination.LocalAngles, new(0, 0, 180), place.destination, new(END_TWEEN_DURATION)));
        }
    }

    void Fly(ref Ball ball, float deltaTime)
    {
        ball.Angle -= ball.Velocity.X / unit * deltaTime * ROTATION_FROM_VEL_FACTOR;
        ball.At += ball.Velocity * deltaTime;
        // Sets the sign rather than flipping it: a wheel that is still past the wall in the next
        // frame would otherwise turn back into it.
        if (ball.At.X < playfieldRect.Left + BallRadius) ball.Velocity.X = MathF.Abs(ball.Velocity.X);
        else if (ball.At.X > playfieldRect.Right - BallRadius) ball.Velocity.X = -MathF.Abs(ball.Velocity.X);
        var floor = playfieldRect.Bottom + BallRadius;
        if (ball.At.Y < floor) (ball.At.Y, ball.Velocity) = (floor, new(ball.Velocity.X * BOUNCE_X_DECAY, MathF.Abs(ball.Velocity.Y) * BOUNCE_Y_DECAY));
        ball.Velocity.Y -= GRAVITY_FACTOR * playfieldRect.Height * deltaTime;
    }

    void ShowCards(int ball)
    {
        for (var i = 0; i < CARDS_PER_BALL; i++) cardDestinations[ball * CARDS_PER_BALL + i].card.SetVisibility(true, alsoSetShadowVisibility: false);
    }

    void Draw(in Ball ball, int firstCard)
    {
        var size = MathF.Min(1, ball.Fan / GrownFan);
        for (var i = 0; i < CARDS_PER_BALL; i++)
        {
            var place = cardDestinations[firstCard + i];
            // The last card keeps the ball's angle plus 180 and the others lag behind it, 360 / 13
            // or about 27.7 degrees apart once open. The radius runs to a card's middle, so its
            // outer edge lies BallRadius away.
            place.MoveOnCircle(ball.At, BallRadius - cardRect.Height / 2, ball.Angle + 180 - ball.Fan * (CARDS_PER_BALL - 1 - i) * 360f / CARDS_PER_BALL);
            place.destination.LocalScale = new(size, size, 1);
        }
    }
}
