using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>A spider grows its legs and walks down through the window.</summary>
public sealed class KTRWinningAnimationSpider : KTRWinningAnimationBase
{
    const float SPIDER_BODY_FORM_TIME = 0.75f, SPIDER_LEG_GROWTH_TIME = 1.1f, SPIDER_LEG_WALKING_TIME = 5;
    const float SPIDER_LEG_RETRACT_MIN_PATH_LENGTH = 0.65f;
    const float StepTime = 0.5f, StepStagger = 0.05f;

    // Where it sets out, in heights of the playfield above its middle: farther up the words of praise would hide it.
    const float offsetFromTopMultiplier = 0.4f;

    // How many cards beside and above one another it takes with some room to walk, and how many above the place from which it is measured.
    static readonly Vector2 reach = new(10, 5);
    const float Top = 1.3f;

    // The body is small beside the legs, which spread far from it.
    const float BodyScale = 0.5f, LegScale = 0.6f;

    /// <summary>In sizes of a card: where a leg begins, how high and how far it reaches, and the card of the body beside it.</summary>
    readonly record struct Leg(Vector2 Root, Vector2 Peak, Vector2 Foot, Vector2 Body, int Stagger);

    // The right ones; the left ones are their mirror images.
    static readonly Leg[] spiderLegs =
    [
        new(new(1.5f, 0), new(2, 2.5f), new(4, -1.5f), new(0, -2), 6),
        new(new(1.5f, -0.75f), new(1.75f, 2), new(3.25f, -1.75f), new(0.5f, -1), 4),
        new(new(1.25f, -1.5f), new(1.5f, 1.5f), new(2.5f, -1.75f), new(0.5f, 0), 2),
        new(new(0.75f, -2.25f), new(1, 1), new(1.75f, -1.75f), new(1, 0), 0),
    ];

    KTRBezierCurve[] legCurves = [];
    float elapsedTime, cardScale;

    int LegCount => 2 * spiderLegs.Length;
    int CardsPerLeg => cards.Count / LegCount;

    public override float GetDuration() => SPIDER_BODY_FORM_TIME + SPIDER_LEG_GROWTH_TIME + SPIDER_LEG_WALKING_TIME;

    public override void Initialize(KTRDeck newDeck, Rect newPlayfieldRect, Rect newScreenRect, Rect newCardRect)
    {
        base.Initialize(newDeck, newPlayfieldRect, newScreenRect, newCardRect);
        var room = playfieldRect.Size / (reach * cardRect.Size);
        cardScale = MathF.Min(1, MathF.Min(room.X, room.Y));
        cardRect = new(cardRect.Min * cardScale, cardRect.Size * cardScale);
    }

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        (isRunning, elapsedTime) = (true, 0);
        legCurves = [.. Enumerable.Range(0, LegCount).Select(CurveOf)];
        // No leg needs these.
        foreach (var card in cards.Skip(LegCount * CardsPerLeg)) card.SetVisibility(false, alsoSetShadowVisibility: false);
    }

    public override void CancelSequence(bool performCallback, bool immediate) => Cleanup(performCallback);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!isRunning) return;

        elapsedTime += timeVals.deltaGameTime * HasteFor(GetDuration());
        var walkingTime = elapsedTime - SPIDER_BODY_FORM_TIME - SPIDER_LEG_GROWTH_TIME;
        var walked = screenRect.Height * MathF.Max(0, walkingTime / SPIDER_LEG_WALKING_TIME);
        var middle = playfieldRect.Center + new Vector2(0, offsetFromTopMultiplier * playfieldRect.Height - walked);
        Show(middle, walkingTime);
        if (middle.Y + Top * cardRect.Height < screenRect.Bottom) Cleanup(performCallback: true);
    }

    void Show(Vector2 middle, float walkingTime)
    {
        // It grows out of the middle of the window.
        var formed = MathF.Min(1, elapsedTime / SPIDER_BODY_FORM_TIME);
        foreach (var card in cards) Scale(card, LegScale * formed);
        for (var i = 0; i < LegCount; i++) ShowLeg(i, middle, formed, walkingTime);
    }

    void ShowLeg(int index, Vector2 middle, float formed, float walkingTime)
    {
        var leg = spiderLegs[index / 2];
        var size = cardRect.Size * SideOf(index);
        var root = (middle + BodyScale * leg.Root * size) * formed;

        var first = index * CardsPerLeg;
        Put(cards[first], root, -index, 0);
        Put(cards[first + 1], (middle + BodyScale * leg.Body * size) * formed, -LegCount - index, 0);
        Scale(cards[first], BodyScale * formed);
        Scale(cards[first + 1], BodyScale * formed);

        var growth = Math.Clamp((elapsedTime - SPIDER_BODY_FORM_TIME) / SPIDER_LEG_GROWTH_TIME, 0, 1);
        for (var i = 2; i < CardsPerLeg; i++)
        {
            var along = growth * Curl(walkingTime - StepStagger * (leg.Stagger + index % 2)) * (i - 1) / (CardsPerLeg - 2);
            var tangent = legCurves[index].GetTangentAlongCurve(along);
            var at = legCurves[index].GetPointAlongCurve(along);
            Put(cards[first + i], root + new Vector2(at.X, at.Y), i, MathF.Atan2(tangent.Y, tangent.X) * (180 / MathF.PI) - 90);
        }
    }

    void Scale(KTRCard card, float scale) => card.Transform.LocalScale = card.GetNormalScale() * new Vector3(cardScale * scale, cardScale * scale, 1);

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

        return float.Lerp(1, SPIDER_LEG_RETRACT_MIN_PATH_LENGTH, 1 - MathF.Abs(1 - 2 * (walkingTime % StepTime / StepTime)));
    }
}
