using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>
/// Card after card bounces out of the window, and each leaves a trail of its pictures. They jump off piles at the edge, or out of
/// the middle like a fountain.
/// </summary>
public sealed class KTRWinningAnimationBounceTrail : KTRWinningAnimationBounce
{
    const float DURATION_SPLIT = 9, DURATION_FOUNDATION = 12;

    // The last card has jumped by then when there are five seconds in all.
    const float FadeTime = 0.5f;

    // In sizes of the window a second.
    const float GRAVITY_HEIGHT_MODIFIER = 3;
    const float MIN_VELOCITY_HEIGHT_MODIFIER = 0.25f, MAX_VELOCITY_HEIGHT_MODIFIER = 0.5f;
    const float SPLIT_MIN_VELOCITY_HEIGHT_MODIFIER = 0.5f, SPLIT_MAX_VELOCITY_HEIGHT_MODIFIER = 1;
    const float MIN_VELOCITY_X_WIDTH_CAP_MODIFIER = 1 / 6f;

    // A card that is nearer to an edge than this speed reaches goes the other way.
    const float NearEdge = 1 / 8f;

    readonly bool isSplit;
    KTRWinningAnimationBounceTrailCamera? trail;
    int numCardsPopped;

    public KTRWinningAnimationBounceTrail(bool isSplit)
    {
        this.isSplit = isSplit;
        endDuration = FadeTime;
        performanceDuration = (isSplit ? DURATION_SPLIT : DURATION_FOUNDATION) - FadeTime;
    }

    public override bool centerOnRectParameters { get => false; set { } }

    protected override void BeginAnimation()
    {
        base.BeginAnimation();
        numCardsPopped = 0;
        trail = KTRWinningAnimationBounceTrailCamera.AddTo(deck.Object.Parent!, screenRect, layer);
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        // Only the sides let them out.
        var room = RoomForCards(screenRect);
        room = room with { X = room.X - screenRect.Width, Width = room.Width + 2 * screenRect.Width };
        for (var i = projectiles.Count - 1; i >= 0; i--)
        {
            var projectile = projectiles[i];
            var wasWaiting = !projectile.IsOnItsWay;
            projectile.Move(deltaTime, room, GRAVITY_HEIGHT_MODIFIER * screenRect.Height, slides: true);
            if (wasWaiting && projectile.IsOnItsWay) Launch(projectile.Place);
            if (MathF.Abs(projectile.Place.destination.Position.X - screenRect.Center.X) < (screenRect.Width + cardRect.Width) / 2) continue;

            trail!.RemoveItem(projectile.Place.card);
            projectile.Place.card.SetVisibility(false, alsoSetShadowVisibility: false);
            projectiles.RemoveAt(i);
        }
        trail!.DoUpdate(deltaTime);
        if (projectiles.Count == 0) CancelSequence(performCallback: true, immediate: false);
    }

    protected override void DoEndAnimation()
    {
        base.DoEndAnimation();
        var fading = new KTRGenericTweener(progress => trail!.SetAlpha(1 - progress), new(FadeTime));
        fading.Start();
        Track(fading);
    }

    protected override void Cleanup(bool performCallback)
    {
        if (trail.Exists()) trail.Object.Destroy();
        base.Cleanup(performCallback);
    }

    /// <summary>The fountain has two piles on either side of the middle, the upper ones farther apart.</summary>
    protected override Vector2 PileAt(int pile)
    {
        if (!isSplit) return base.PileAt(pile);

        var row = pile / 2;
        return new Vector2((pile % 2 == 0 ? 1 : -1) * (row + 1) / 2f, row - 0.5f) * cardRect.Size;
    }

    protected override Vector2 StartVelocity(float x)
    {
        var slowest = MIN_VELOCITY_X_WIDTH_CAP_MODIFIER * screenRect.Width;
        if (isSplit)
            return new(x < screenRect.Center.X ? -slowest : slowest, Dice.Next(SPLIT_MIN_VELOCITY_HEIGHT_MODIFIER, SPLIT_MAX_VELOCITY_HEIGHT_MODIFIER) * screenRect.Height);

        var (left, right, near) = ((screenRect.Left - x) * VELOCITY_X_MODIFIER, (screenRect.Right - x) * VELOCITY_X_MODIFIER, NearEdge * screenRect.Width);
        var aside = Dice.Next(left > -near ? near : left, right < near ? -near : right);
        if (MathF.Abs(aside) < slowest) aside = MathF.CopySign(slowest, aside);
        return new(aside, -Dice.Next(MIN_VELOCITY_HEIGHT_MODIFIER, MAX_VELOCITY_HEIGHT_MODIFIER) * screenRect.Height);
    }

    /// <summary>Each one flies in front of those before it.</summary>
    void Launch(KTRWinningAnimationCardDestination place)
    {
        place.destination.LocalPosition = place.destination.LocalPosition with { Z = -CARD_Z_OFFSET * numCardsPopped++ };
        trail!.AddTrackingItem(place.card);
    }
}
