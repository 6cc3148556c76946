using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Customization;

/// <summary>A spider grows its legs and walks down through the window.</summary>
public sealed class KTRWinningAnimationSpider : KTRWinningAnimationBase
{
    const float SPIDER_BODY_FORM_TIME = 0.75f, SPIDER_LEG_GROWTH_TIME = 1.1f, SPIDER_LEG_WALKING_TIME = 5;
    const float SPIDER_LEG_RETRACT_MIN_PATH_LENGTH = 0.65f;
    const float StepTime = 0.5f, StepStagger = 0.05f;

    // Of the height of the window, above its middle.
    const float offsetFromTopMultiplier = 0.4f;

    /// <summary>In sizes of a card: where a leg begins, how high and how far it reaches, and the card of the body beside it.</summary>
    readonly record struct Leg(Vector2 Root, Vector2 Peak, Vector2 Foot, Vector2 Body, int Stagger);

    // The right ones; the left ones are their mirror images.
    static readonly Leg[] spiderLegs =
    [
        new(new(2, 0), new(1, 1.5f), new(3.5f, -2.25f), new(0, -2), 6),
        new(new(1.5f, -1), new(1, 1.5f), new(2.75f, -2), new(0.5f, -1), 4),
        new(new(1, -2), new(1, 1.5f), new(2, -1.75f), new(0.5f, 0), 2),
        new(new(0.5f, -3), new(0.5f, 1.5f), new(1.5f, -1.25f), new(1, 0), 0),
    ];

    KTRBezierCurve[] legCurves = [];
    float elapsedTime;

    int LegCount => 2 * spiderLegs.Length;
    int CardsPerLeg => cards.Count / LegCount;

    /// <summary>With a time limit the spider walks as fast as it must.</summary>
    float Haste => timeLimit > 0 ? MathF.Max(1, GetDuration() / timeLimit) : 1;

    public override float GetDuration() => SPIDER_BODY_FORM_TIME + SPIDER_LEG_GROWTH_TIME + SPIDER_LEG_WALKING_TIME;

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        (isRunning, elapsedTime) = (true, 0);
        legCurves = [.. Enumerable.Range(0, LegCount).Select(CurveOf)];
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!isRunning) return;

        elapsedTime += timeVals.deltaGameTime * Haste;
        for (var i = 0; i < LegCount; i++) ShowLeg(i);
        if (elapsedTime >= GetDuration()) Cleanup(performCallback: true);
    }

    void ShowLeg(int index)
    {
        var leg = spiderLegs[index / 2];
        var size = cardRect.Size * SideOf(index);
        var walkingTime = elapsedTime - SPIDER_BODY_FORM_TIME - SPIDER_LEG_GROWTH_TIME;
        var fall = MathF.Max(0, walkingTime) / SPIDER_LEG_WALKING_TIME * screenRect.Height * 1.3f;
        var middle = new Vector2(0, screenRect.Height * offsetFromTopMultiplier - fall);
        var formed = MathF.Min(1, elapsedTime / SPIDER_BODY_FORM_TIME);
        var root = (middle + leg.Root * size) * formed;

        var first = index * CardsPerLeg;
        Put(cards[first], root, -index, 0);
        Put(cards[first + 1], (middle + leg.Body * size) * formed, -LegCount - index, 0);

        var growth = Math.Clamp((elapsedTime - SPIDER_BODY_FORM_TIME) / SPIDER_LEG_GROWTH_TIME, 0, 1);
        for (var i = 2; i < CardsPerLeg; i++)
        {
            var along = growth * Curl(walkingTime - StepStagger * (leg.Stagger + index % 2)) * (i - 1) / (CardsPerLeg - 2);
            var tangent = legCurves[index].GetTangentAlongCurve(along);
            var at = legCurves[index].GetPointAlongCurve(along);
            Put(cards[first + i], root + new Vector2(at.X, at.Y), i, MathF.Atan2(tangent.Y, tangent.X) * (180 / MathF.PI) - 90);
        }
    }

    KTRBezierCurve CurveOf(int index)
    {
        var (leg, size) = (spiderLegs[index / 2], cardRect.Size * SideOf(index));
        return new(default, new(leg.Peak * size, 0), new(leg.Foot * size, 0));
    }

    static Vector2 SideOf(int leg) => new(leg % 2 == 0 ? 1 : -1, 1);

    static void Put(KTRCard card, Vector2 at, int depth, float angle)
    {
        card.Transform.LocalPosition = new(at, depth);
        card.Transform.LocalRotation = Angles.About(Vector3.UnitZ, angle);
    }

    /// <summary>How far a leg is stretched: it draws in and reaches out with each step.</summary>
    static float Curl(float walkingTime)
    {
        if (walkingTime <= 0) return 1;

        var step = walkingTime % StepTime / StepTime;
        return float.Lerp(1, SPIDER_LEG_RETRACT_MIN_PATH_LENGTH, 1 - MathF.Abs(1 - 2 * step));
    }
}
