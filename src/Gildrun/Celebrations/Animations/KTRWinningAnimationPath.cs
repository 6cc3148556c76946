using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>
/// The cards walk from point to point along a closed chain, each a little behind the one before, until their time is up. A kind
/// gives the points and says which one follows each of them.
/// </summary>
public abstract class KTRWinningAnimationPath : KTRWinningAnimationBase
{
    const float ANIMPATH_TOTAL_DURATION = 8;
    const float ANIMPATH_CANCEL_DURATION = 0.3f;
    const float ANIMPATH_DEFAULT_CARD_ANIMATION_DURATION = 0.3f;
    const float ANIMPATH_MIN_DURATION = 0.01f;
    const int ANIMPATH_MAX_ANIMATIONS = 1000;

    // In shorter sides of the playfield a second.
    const float ANIM_PATH_CARD_SPEED_FACTOR = 0.65f;

    // The height of a card, as a share of that side: a figure can only be read when it is much larger than its cards.
    const float HighestCard = 0.14f;

    const float DelayBetweenCards = 0.05f;
    const float SafetyTime = 1;
    const float OutOfSight = 0.53f;

    // A moment after the cards have gone.
    const float ExitTime = 0.35f;

    /// <summary>A card between two points.</summary>
    struct Walk
    {
        public Vector2 From, To;

        /// <summary>Below 0 the card still waits.</summary>
        public float Elapsed;
        public float Duration;
        public int Destination;
    }

    Vector2[] path = [];
    Walk[] walks = [];
    KTRCountdownTimer? exitTimer;
    float elapsedTime, cardScale;
    int animCount;
    bool isLeaving;

    public override float GetDuration() => ANIMPATH_TOTAL_DURATION;
    public override float GetCancelDuration() => ANIMPATH_CANCEL_DURATION;

    public sealed override void Initialize(KTRDeck newDeck, Rect newPlayfieldRect, Rect newScreenRect, Rect newCardRect)
    {
        base.Initialize(newDeck, newPlayfieldRect, newScreenRect, newCardRect);
        cardScale = MathF.Min(1, HighestCard * MathF.Min(playfieldRect.Width, playfieldRect.Height) / cardRect.Height);
        cardRect = new(cardRect.Min * cardScale, cardRect.Size * cardScale);
        path = MakePath();
    }

    /// <summary>The points, from the middle of the window.</summary>
    protected abstract Vector2[] MakePath();

    /// <summary>How many points on the next one lies; it may lie before.</summary>
    protected abstract int GetStep(int point);

    /// <summary>Points on a circle as high and as wide as the playfield allows, the first one at an angle in degrees, the next ones against the clock.</summary>
    protected Vector2[] GenerateCirclePath(int sideCount, float startingAngle)
    {
        var radius = (isPortrait ? playfieldRect.Width - cardRect.Width : playfieldRect.Height - cardRect.Height) / 2;
        var points = new Vector2[sideCount];
        for (var i = 0; i < sideCount; i++)
        {
            var (sine, cosine) = MathF.SinCos((startingAngle + 360f * i / sideCount) * MathF.PI / 180);
            points[i] = new(radius * cosine, radius * sine);
        }
        // A triangle reaches higher above the middle of its circle than below.
        var (lowest, highest) = (points.Aggregate(Vector2.Min), points.Aggregate(Vector2.Max));
        var shift = playfieldRect.Center - (lowest + highest) / 2;
        for (var i = 0; i < sideCount; i++) points[i] += shift;
        return points;
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        (isRunning, isLeaving, elapsedTime, animCount) = (true, false, 0, 0);
        StartAnimationTimer(ANIMPATH_TOTAL_DURATION + SafetyTime);
        SortCardsByRank();
        ReorderZValues(ascending: false);
        walks = new Walk[cards.Count];
        for (var i = 0; i < walks.Length; i++)
        {
            GoTo(ref walks[i], i, Place(cards[i]));
            cards[i].Transform.ScaleTo(cards[i].GetNormalScale() * new Vector3(cardScale, cardScale, 1),
                ANIMPATH_DEFAULT_CARD_ANIMATION_DURATION, delay: DelayBetweenCards * i);
            (walks[i].Elapsed, walks[i].Duration) = (-DelayBetweenCards * i, ANIMPATH_DEFAULT_CARD_ANIMATION_DURATION);
        }
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate)
        {
            Cleanup(performCallback);
            return;
        }
        if (!isRunning || isLeaving) return;

        isLeaving = true;
        var exit = new Vector2(-(screenRect.Width + cardRect.Width), screenRect.Height + cardRect.Height) * OutOfSight;
        foreach (var card in cards) card.Transform.MoveTo(new Vector3(exit, card.Transform.LocalPosition.Z), ANIMPATH_CANCEL_DURATION);
        exitTimer = KTRTimerManager.instance.StartCountdownTimer(ExitTime, _ => Cleanup(performCallback));
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!isRunning || isLeaving) return;

        elapsedTime += timeVals.deltaGameTime;
        for (var i = 0; i < walks.Length; i++) Advance(ref walks[i], cards[i], timeVals.deltaGameTime);
        if (elapsedTime >= ANIMPATH_TOTAL_DURATION || animCount >= ANIMPATH_MAX_ANIMATIONS) CancelSequence(performCallback: true, immediate: false);
    }

    protected override void Cleanup(bool performCallback)
    {
        exitTimer?.Stop();
        exitTimer = null;
        base.Cleanup(performCallback);
    }

    void Advance(ref Walk walk, KTRCard card, float delta)
    {
        walk.Elapsed += delta;
        while (walk.Elapsed >= walk.Duration)
        {
            // What is left of the frame belongs to the next way, or the cards would lose their distance.
            var rest = walk.Elapsed - walk.Duration;
            GoTo(ref walk, walk.Destination + GetStep(walk.Destination), walk.To);
            walk.Elapsed = rest;
        }
        if (walk.Elapsed > 0)
            card.Transform.LocalPosition = new(Vector2.Lerp(walk.From, walk.To, walk.Elapsed / walk.Duration), card.Transform.LocalPosition.Z);
    }

    void GoTo(ref Walk walk, int point, Vector2 from)
    {
        animCount++;
        walk.Destination = (point % path.Length + path.Length) % path.Length;
        (walk.From, walk.To) = (from, path[walk.Destination]);
        var speed = ANIM_PATH_CARD_SPEED_FACTOR * MathF.Min(playfieldRect.Width, playfieldRect.Height);
        walk.Duration = MathF.Max(ANIMPATH_MIN_DURATION, Vector2.Distance(walk.From, walk.To) / speed);
    }

    static Vector2 Place(KTRCard card) => new(card.Transform.LocalPosition.X, card.Transform.LocalPosition.Y);
}
