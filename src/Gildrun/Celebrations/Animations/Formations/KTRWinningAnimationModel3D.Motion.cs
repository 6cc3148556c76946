using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

// How the cards come to their places, and how the sculpture moves.
public partial class KTRWinningAnimationModel3D
{
    protected enum PerformanceType { WAVE, SPIN, FASTSPIN, FASTSPINBOUNCE }

    // In degrees a second.
    const float DealSpin = 10, SlowSpin = 20, PopSpin = 90, FastSpin = 180;

    const float DealTime = 0.3f, DropTime = 0.75f, PopTime = 0.6f;

    // Of the height of the window. Behind the table the viewer sees farther up.
    const float DropHeight = 1.3f;

    // When there is no time limit; the first suit is on its way for most of it.
    const float FlightTime = 9, LongestFlight = 6, LongestWait = 3;
    const float FlightSpin = 5;

    // Of its flight: a card would be too large to appear all at once.
    const float FadeInShare = 0.25f;

    // In units of the sculpture.
    const float HopHeight = 5, JumpHeight = 10;
    const float HopTime = 1.1f, JumpTime = 2, HopSpread = 0.25f;

    // They begin to hop and to jump a little after the sculpture is complete.
    const float Rest = 0.2f;

    protected PerformanceType performanceType;
    float currentSpinSpeed, beginSpinSpeed, performanceSpinSpeed;
    Vector3 restingPlace;

    protected void ResetSpinSpeeds(float speed) => currentSpinSpeed = beginSpinSpeed = performanceSpinSpeed = speed;

    /// <summary>Turns the sculpture about its upright axis, in each frame.</summary>
    protected virtual void ApplySpinSpeed(float degrees) => nodeHierarchy.Transform.LocalRotation *= Angles.About(Vector3.UnitY, -degrees);

    protected override void BeginAnimation()
    {
        if (model is not null)
            nodeHierarchy.Transform.LocalScale = new(MathF.Min(playfieldRect.Width, playfieldRect.Height) / ModelHeight * ModelShare);
        nodeHierarchy.Transform.Rotation = Angles.About(Vector3.UnitY, 90);
        foreach (var place in cardDestinations) place.card.Transform.LocalScale = Vector3.Zero;
        if (beginType == BeginType.DEAL) ResetSpinSpeeds(DealSpin);
        if (beginType == BeginType.POPINTOEXISTENCE) ResetSpinSpeeds(PopSpin);
        if (beginType == BeginType.FLYIN)
        {
            if (timeLimit > 0 && timeLimit < beginDuration) beginDuration = timeLimit - performanceDuration - endDuration;
            ResetSpinSpeeds(FlightSpin * FlightTime / beginDuration);
            return;
        }
        for (var i = 0; i < cardDestinations.Count; i++) Begin(cardDestinations[i], i);
    }

    protected override void DoPerformanceAnimation()
    {
        restingPlace = nodeHierarchy.Transform.LocalPosition;
        if (beginType != BeginType.FLYIN) performanceSpinSpeed = performanceType == PerformanceType.SPIN ? SlowSpin : FastSpin;
    }

    protected override void DoPerformanceUpdate(float deltaTime, float elapsedPerformanceTime)
    {
        var gained = KTRTweenerBase.EaseValue(Easing.IOSEaseInOut, MathF.Min(1, elapsedPerformanceTime));
        currentSpinSpeed = float.Lerp(beginSpinSpeed, performanceSpinSpeed, gained);
        if (performanceType == PerformanceType.WAVE) Hop(elapsedPerformanceTime);
        if (performanceType == PerformanceType.FASTSPINBOUNCE) Jump(elapsedPerformanceTime - Rest);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        if (!isRunning || elapsedTime >= beginDuration + performanceDuration) return;

        if (beginType == BeginType.FLYIN) FlyIn();
        ApplySpinSpeed(currentSpinSpeed * timeVals.deltaGameTime);
    }

    void Begin(KTRWinningAnimationCardDestination place, int index)
    {
        var card = place.card.Transform;
        switch (beginType)
        {
            case BeginType.BUILDUP:
                card.LocalPosition = place.destination.VectorToLocal(new(0, DropHeight * screenRect.Height, 0));
                card.LocalScale = place.card.GetNormalScale();
                Drop(card, Share(place, Vector3.UnitY) * (beginDuration - DropTime), index == cardDestinations.Count - 1);
                break;
            case BeginType.POPINTOEXISTENCE:
                var delay = KTRTweenerBase.EaseValue(Easing.IOSEaseIn, Share(place, Vector3.UnitZ)) * (beginDuration - PopTime);
                card.LocalPosition = Vector3.Zero;
                Track(card.ScaleTo(place.card.GetNormalScale(), PopTime, delay: delay));
                Run(new KTRRotationTweener(new(360, 360, 0), Vector3.Zero, card, new(PopTime, delay)));
                break;
            default:
                AnimateCardToDestination(place, DealTime, (beginDuration - DealTime) / cardDestinations.Count * index);
                break;
        }
    }

    /// <summary>Tumbling; the last card tumbles twice as fast.</summary>
    void Drop(Transform card, float delay, bool isLast)
    {
        var turn = isLast ? 1080 : 540;
        Track(card.MoveTo(Vector3.Zero, DropTime, delay: delay));
        Run(new KTRRotationTweener(new(turn, 0, turn), Vector3.Zero, card, new(DropTime, delay)));
    }

    /// <summary>From the viewer's eye to the moving sculpture.</summary>
    void FlyIn()
    {
        var haste = FlightTime / beginDuration;
        for (var i = 0; i < cardDestinations.Count; i++)
        {
            var (place, card) = (cardDestinations[i], cardDestinations[i].card);
            var flown = (elapsedTime * haste - MathF.Max(0, LongestWait - i / 13f)) / (LongestFlight - i / 13f);
            if (flown <= 0) continue;

            var left = 1 - KTRTweenerBase.EaseValue(Easing.IOSEaseOut, MathF.Min(1, flown));
            card.ResetScaleToNormal();
            card.SetVertexColor(Color.White.WithAlpha(MathF.Min(1, flown / FadeInShare)));
            card.Transform.Position = place.destination.Position + new Vector3(0, 0, left * viewer.Transform.Position.Z);
            card.Transform.LocalAngles = new(360 * left, 360 * left, 0);
        }
    }

    /// <summary>A wave runs through the sculpture, and each card hops when it comes by.</summary>
    void Hop(float elapsed)
    {
        var time = Fitting(HopTime, availablePerformanceDuration);
        elapsed -= Rest;
        foreach (var place in cardDestinations)
        {
            var waves = (elapsed - HopSpread * Share(place, Vector3.UnitY)) / time - Share(place, Vector3.UnitZ);
            var height = waves < 0 ? 0 : Math.Clamp(2 * MathF.Sin(MathF.Tau * waves) - 1, 0, 1);
            place.destination.LocalPosition = place.position + new Vector3(0, HopHeight * height, 0);
        }
    }

    /// <summary>Twice in its time; only half as high once it turns at full speed.</summary>
    void Jump(float elapsed)
    {
        if (elapsed < 0) return;

        var time = availablePerformanceDuration == performanceDuration ? JumpTime : 2 * Fitting(1, availablePerformanceDuration - Rest);
        var strength = 1 - KTRTweenerBase.EaseValue(Easing.IOSEaseInOut, MathF.Min(1, currentSpinSpeed / performanceSpinSpeed)) / 2;
        var height = MathF.Abs(MathF.Sin(MathF.Tau * elapsed / time)) * strength;
        nodeHierarchy.Transform.LocalPosition = restingPlace + new Vector3(0, JumpHeight * nodeHierarchy.Transform.LocalScale.Y * height, 0);
    }

    /// <summary>Where a card lies between the first and the last one in a direction, from 0 to 1.</summary>
    float Share(KTRWinningAnimationCardDestination place, Vector3 direction)
    {
        float lowest = float.MaxValue, highest = float.MinValue;
        foreach (var other in cardDestinations)
        {
            var at = Vector3.Dot(other.position, direction);
            (lowest, highest) = (MathF.Min(lowest, at), MathF.Max(highest, at));
        }
        // All may lie equally high.
        return highest > lowest ? (Vector3.Dot(place.position, direction) - lowest) / (highest - lowest) : 0;
    }

    /// <summary>A time near the wanted one that goes into the whole without a rest.</summary>
    static float Fitting(float wanted, float whole) => whole / MathF.Max(1, MathF.Round(whole / wanted));
}
