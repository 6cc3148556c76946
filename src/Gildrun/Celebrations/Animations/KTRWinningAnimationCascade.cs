using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>
/// The cards fly to their places in a figure, one after another; the figure moves; the cards leave. A kind says what the figure is
/// and how it moves:
/// <code>
/// /// &lt;summary&gt;A wheel of all cards that turns.&lt;/summary&gt;
/// public sealed class KTRWinningAnimationWheel : KTRWinningAnimationCascade
/// {
///     protected override void PlaceCards()
///     {
///         for (var i = 0; i &lt; cards.Count; i++) AddPlace(cards[i]).PlaceOnCircle(Vector2.Zero, playfieldRect.Height / 2, 360f * i / cards.Count);
///     }
///
///     protected override void DoPerformanceUpdate(float deltaTime, float elapsedTime) =>
///         containerObject.Transform.LocalRotation = Angles.About(Vector3.UnitZ, 60 * elapsedTime);
/// }
/// </code>
/// Places count from the middle of the figure, which is scaled to fill the window, unless <see cref="autoAdjustCoordScale"/> is off.
/// All else has a default to be overridden: where the cards come from, how each one flies, where it goes in the end. The times are
/// set in the constructor. Movements that a kind starts itself are handed to <see cref="Track"/>, so that an early end stops them.
/// </summary>
public abstract class KTRWinningAnimationCascade : KTRWinningAnimationBase
{
    const float DEFAULT_BEGIN_DURATION = 1.5f;
    const float DEFAULT_PERFORMANCE_DURATION = 5.5f;
    const float DEFAULT_END_DURATION = 1;

    // Shares of the shorter side of the playfield that a figure takes.
    const float PortraitShare = 0.95f;
    const float LandscapeShare = 0.85f;
    const float SpaceShare = 0.8f;

    const float OutOfSight = 0.53f;

    // For a game that lags behind the clock.
    const float SafetyTime = 1;

    readonly List<KTRTweenerBase> tweeners = [];
    bool beginAnimationComplete, endAnimationStarted, endAnimationComplete;
    KTRCountdownTimer? exitTimer;

    /// <summary>In seconds of the game, since the cards began to come.</summary>
    protected float elapsedTime { get; private set; }

    /// <summary>The figure, in the order in which its cards come: the first lies undermost.</summary>
    protected readonly List<KTRWinningAnimationCardDestination> cardDestinations = [];

    /// <summary>Lies in the middle of the window or of the playfield, and scales the figure. Only while the animation plays.</summary>
    protected SceneObject nodeHierarchy = null!;

    /// <summary>Holds the places, so that the whole figure can be turned and moved.</summary>
    protected SceneObject containerObject = null!;

    /// <summary>What the figure takes in the window, once it is scaled; its middle is that of the places.</summary>
    protected Bounds hierarchyBounds { get; private set; }

    /// <summary>Between two cards that set out, and how long each one flies.</summary>
    protected float beginInBetweenCardDelay = 0.019f, beginCardDuration = 0.6f;

    /// <summary>How long the cards come, the figure moves, and the cards leave.</summary>
    protected float beginDuration = DEFAULT_BEGIN_DURATION, performanceDuration = DEFAULT_PERFORMANCE_DURATION, endDuration = DEFAULT_END_DURATION;

    /// <summary>The figure has depth: it is scaled in all directions, and each card keeps its own distance.</summary>
    protected bool animationIs3D;

    /// <summary>Scales the figure to fill the window.</summary>
    protected bool autoAdjustCoordScale = true;

    /// <summary>The kind says itself which cards lie on which: the smaller z lies on top.</summary>
    protected bool useDestinationZFor2DAnimation;

    protected float totalDuration => beginDuration + performanceDuration + endDuration;

    /// <summary>How long the figure moves when the time limit leaves less than it wants.</summary>
    protected float availablePerformanceDuration =>
        timeLimit > 0 && timeLimit < totalDuration ? timeLimit - beginDuration - endDuration : performanceDuration;

    public override float GetDuration() => totalDuration;
    public override float GetCancelDuration() => endDuration;

    public sealed override void Initialize(KTRDeck newDeck, Rect newPlayfieldRect, Rect newScreenRect, Rect newCardRect)
    {
        base.Initialize(newDeck, newPlayfieldRect, newScreenRect, newCardRect);
        cardDestinations.Clear();
        PlaceCards();
    }

    /// <summary>Builds the figure with <see cref="AddPlace"/>. Cards without a place stay hidden.</summary>
    protected abstract void PlaceCards();

    protected KTRWinningAnimationCardDestination AddPlace(KTRCard card)
    {
        var place = new KTRWinningAnimationCardDestination(card);
        cardDestinations.Add(place);
        return place;
    }

    /// <summary>Puts the cards where they come from. If nothing is done here, that is below the window.</summary>
    protected virtual void PositionCardsForBeginning() { }

    protected virtual void BeginAnimation()
    {
        for (var i = 0; i < cardDestinations.Count; i++) AnimateCardToDestination(cardDestinations[i], beginCardDuration, beginInBetweenCardDelay * i);
    }

    protected virtual void AnimateCardToDestination(KTRWinningAnimationCardDestination place, float duration, float delay)
    {
        var card = place.card;
        Track(card.Transform.MoveTo(Vector3.Zero, duration, delay: delay));
        Track(card.Transform.TurnTo(Vector3.Zero, duration, delay: delay));
        Track(card.Transform.ScaleTo(card.GetNormalScale(), duration, delay: delay));
    }

    /// <summary>Once, when the figure is complete.</summary>
    protected virtual void DoPerformanceAnimation() { }

    /// <summary>Moves the figure, in each frame.</summary>
    protected virtual void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime) { }

    /// <summary>Lets the cards go. Here they leave their places, so that <see cref="MoveCardToEndPosition"/> counts from the middle of the window.</summary>
    protected virtual void DoEndAnimation()
    {
        CancelAllTweeners(tweenValueToEnd: false);
        ReturnCards();
        foreach (var place in cardDestinations) MoveCardToEndPosition(place);
    }

    /// <summary>If nothing else is said, beyond the upper left corner.</summary>
    protected virtual void MoveCardToEndPosition(KTRWinningAnimationCardDestination place)
    {
        var card = place.card.Transform;
        var end = new Vector2(-(screenRect.Width + cardRect.Width), screenRect.Height + cardRect.Height) * OutOfSight;
        Track(card.MoveTo(new Vector3(end, card.LocalPosition.Z), endDuration, Easing.QuadIn));
    }

    /// <summary>A movement of the animation, to be stopped with it.</summary>
    protected void Track(KTRTweenerBase? tweener)
    {
        if (tweener is not null) tweeners.Add(tweener);
    }

    /// <inheritdoc cref="Track"/>
    protected void Run(KTRTweenerBase tweener)
    {
        Track(tweener);
        tweener.Start();
    }

    protected void CancelAllTweeners(bool tweenValueToEnd)
    {
        foreach (var tweener in tweeners) tweener.Remove(tweenValueToEnd);
        tweeners.Clear();
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        beginAnimationComplete = endAnimationStarted = endAnimationComplete = false;
        isRunning = true;
        elapsedTime = 0;
        StartAnimationTimer(totalDuration + SafetyTime);
        SetAllCardsVisibility(false);
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var place = cardDestinations[i];
            place.card.SetVisibility(true, alsoSetShadowVisibility: false);
            if (!animationIs3D && !useDestinationZFor2DAnimation) place.position.Z = cardDestinations.Count - i;
            place.card.Transform.LocalPosition = place.card.Transform.LocalPosition with { Z = place.position.Z };
        }
        PositionCardsForBeginning();
        BuildNodeHierarchy();
        BeginAnimation();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!isRunning) return;

        elapsedTime += timeVals.deltaGameTime;
        var elapsedPerformanceTime = elapsedTime - beginDuration;
        if (elapsedPerformanceTime >= 0 && !beginAnimationComplete)
        {
            beginAnimationComplete = true;
            DoPerformanceAnimation();
        }
        if (elapsedPerformanceTime >= 0 && elapsedPerformanceTime < performanceDuration) DoPerformanceUpdate(timeVals.deltaGameTime, elapsedPerformanceTime);
        if (elapsedPerformanceTime >= performanceDuration && !endAnimationStarted)
        {
            endAnimationStarted = true;
            DoEndAnimation();
        }
        if (elapsedTime >= totalDuration) CancelSequence(performCallback: true, immediate: false);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (!isRunning)
        {
            if (immediate) Finish(performCallback);
            return;
        }
        // A figure that fits into its time limit is leaving when that runs out.
        if (!immediate && endAnimationStarted && elapsedTime < totalDuration) return;

        isRunning = false;
        if (endAnimationStarted)
        {
            if (!endAnimationComplete) Finish(performCallback);
            return;
        }
        endAnimationStarted = true;
        DoEndAnimation();
        if (immediate) Finish(performCallback);
        else exitTimer = KTRTimerManager.instance.StartCountdownTimer(endDuration, _ => Finish(performCallback));
    }

    protected override void Cleanup(bool performCallback)
    {
        exitTimer?.Stop();
        exitTimer = null;
        CancelAllTweeners(tweenValueToEnd: false);
        DestroyNodeHierarchy();
        deck.ReorderCardsInHierarchy();
        base.Cleanup(performCallback);
    }

    void Finish(bool performCallback)
    {
        endAnimationComplete = true;
        CancelAllTweeners(tweenValueToEnd: true);
        Cleanup(performCallback);
    }

    void BuildNodeHierarchy()
    {
        nodeHierarchy = new("WinningAnimationCascade", deck.Object.Parent);
        containerObject = new("Container", nodeHierarchy);
        foreach (var place in cardDestinations)
        {
            place.destination = new SceneObject(place.card.Name, containerObject).Transform;
            (place.destination.LocalPosition, place.destination.LocalRotation, place.destination.LocalScale) = (place.position, place.rotation, place.scale);
        }
        if (autoAdjustCoordScale && cardDestinations.Count > 0) FitFigure(MeasureFigure());
        if (centerOnRectParameters) nodeHierarchy.Transform.Position = new(playfieldRect.Center, 0);
        foreach (var place in cardDestinations) place.card.Object.SetParent(place.destination.Object, keepWorld: true);
    }

    Bounds MeasureFigure()
    {
        var card = new Bounds(default, new(cardRect.Size, 0));
        var figure = new Bounds(cardDestinations[0].position, default);
        foreach (var place in cardDestinations) figure = figure.Including(card.In(place.destination.Matrix));
        return figure;
    }

    void FitFigure(Bounds figure)
    {
        if (animationIs3D)
        {
            // It turns about its upright axis, which need not be in its middle. All are round or flat, so no corner needs more.
            var reach = figure.Size + Vector3.Abs(figure.Center);
            var room = playfieldRect.Size / new Vector2(MathF.Max(reach.X, reach.Z), reach.Y);
            nodeHierarchy.Transform.LocalScale = new(SpaceShare * MathF.Min(room.X, room.Y));
        }
        else
        {
            containerObject.Transform.LocalPosition = new(-figure.Center.X, -figure.Center.Y, 0);
            var room = MathF.Min(playfieldRect.Width, playfieldRect.Height);
            var scale = (isPortrait ? PortraitShare : LandscapeShare) * room / MathF.Max(figure.Size.X, figure.Size.Y);
            nodeHierarchy.Transform.LocalScale = new(scale, scale, 1);
        }
        hierarchyBounds = new(figure.Center, figure.Size * nodeHierarchy.Transform.LocalScale);
    }

    /// <summary>Back below the deck, where they lie now.</summary>
    void ReturnCards()
    {
        foreach (var place in cardDestinations) place.card.Object.SetParent(deck.Object, keepWorld: true);
    }

    void DestroyNodeHierarchy()
    {
        if (!nodeHierarchy.Exists()) return;

        ReturnCards();
        nodeHierarchy.Destroy();
    }
}
