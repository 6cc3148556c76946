/*
 * Turns a card between front and back, and holds the scale and angle at which it rests. An
 * animated flip is two scale tweeners started together, the second delayed by the length of the
 * first: one narrows the card and then swaps its angles, the other widens it and raises
 * onCardFlipped. The new sideShown is set before either starts, so it names the coming side while
 * the old one is still seen. The reset methods lead back to normalScale and normalRotationZ after
 * any passing change.
 */
using Gildrun.Services;

namespace Gildrun.CardGame;

public partial class KTRCard
{
    public const float FLIP_DURATION = 0.23f;

    // A card turned on its edge is not drawn thinner than this.
    const float EdgeScale = 0.1f;

    /// <summary>
    /// Slot 0 narrows the card, slot 1 widens it; a slot is null when its half has been cleaned up.
    /// </summary>
    readonly KTRScaleTweener?[] flipTweeners = new KTRScaleTweener?[2];
    float normalScale = 1;
    /// <summary>
    /// In degrees, folded by SetNormalRotationZ: 370 becomes 10, and -30 becomes 360 - 30 = 330.
    /// </summary>
    float normalRotationZ;
    bool animatingFlip;

    /// <summary>Raised when the card shows another side, at the end of its turn.</summary>
    public event Action<KTRCard>? onCardFlipped;

    public bool IsAnimatingFlip => animatingFlip;

    public void UpdateNormalScale(float newNormalScale)
    {
        if (newNormalScale == normalScale) return;

        normalScale = newNormalScale;
        ResetScaleToNormal();
    }

    public Vector3 GetNormalScale() => new(normalScale, normalScale, 1);
    public void ResetScaleToNormal() => Transform.LocalScale = GetNormalScale();

    /// <summary>The angle at which the card rests; it does not turn now.</summary>
    public void SetNormalRotationZ(float rotationZ) => normalRotationZ = rotationZ switch
    {
        < 0 => 360 - -rotationZ % 360,
        >= 360 => rotationZ % 360,
        _ => rotationZ,
    };

    public Quaternion GetRotationForSide(Side side) => Angles.ToRotation(AnglesForSide(side));
    public Quaternion GetNormalRotation() => GetRotationForSide(sideShown);
    public void ResetRotation() => Transform.LocalRotation = GetNormalRotation();
    public void SetRotation(Quaternion rotation) => Transform.LocalRotation = rotation;

    public void SetSideShownDataOnly(Side side) => sideShown = side;
    public void FlipToSideRotationOnly(Side side) => Transform.LocalRotation = GetRotationForSide(side);

    /// <summary>
    /// Turns the card. Animated, it narrows to its edge, changes sides, and widens again; returns the second half.
    /// </summary>
    public KTRScaleTweener? FlipToSide(Side side, bool animate = false, float animDelay = 0, float flipDuration = FLIP_DURATION,
        float midYScale = 1, Easing tweenFirst = Easing.Linear, Easing tweenSecond = Easing.Linear, bool forceFlip = false)
    {
        // Nothing to do for the side already set, and a caller who animates gets the second half
        // still running, or null. An instant call during a flip goes on, so that the flip is cut
        // short.
        if (!forceFlip && side == sideShown && (animate || !animatingFlip)) return flipTweeners[1];

        SetSideShownDataOnly(side);
        // Must come before the new halves: they take over the slots, and the first one starts from
        // the scale that is left here.
        EndFlip();
        if (!animate)
        {
            Transform.LocalAngles = AnglesForSide(side);
            onCardFlipped?.Invoke(this);
            return null;
        }

        var half = flipDuration / 2;
        var edge = new Vector3(normalScale * EdgeScale, normalScale * midYScale, 1);
        StartHalf(0, Transform.LocalScale, edge, new(half, animDelay, tweenFirst, () =>
        {
            if (this.Exists()) Transform.LocalAngles = AnglesForSide(side);
        }));
        // With a duration of 0.23 and a delay of 0.1, the card narrows from 0.1 to 0.215 and
        // widens from there to 0.33.
        StartHalf(1, edge, GetNormalScale(), new(half, half + animDelay, tweenSecond, () =>
        {
            animatingFlip = false;
            onCardFlipped?.Invoke(this);
        }));
        animatingFlip = true;
        return flipTweeners[1];
    }

    void StartHalf(int half, Vector3 from, Vector3 to, TweenTiming timing)
    {
        var tweener = new KTRScaleTweener(from, to, Transform, timing);
        tweener.onTweenCleanup += _ =>
        {
            // A tweener cleaned up late must not empty a slot that a newer flip has filled.
            if (flipTweeners[half] == tweener) flipTweeners[half] = null;
        };
        flipTweeners[half] = tweener;
        tweener.Start();
    }

    void EndFlip()
    {
        if (!animatingFlip) return;

        // The order of the slots counts: the first half ends at the edge and the second at the
        // normal scale, so the card is left at full size.
        foreach (var tweener in flipTweeners) tweener?.Remove(tweenValueToEnd: true);
        animatingFlip = false;
    }

    /// <summary>
    /// The half turn about Y mirrors a turn about Z, hence the other sign: a resting angle of 10
    /// gives (0, 0, 10) for the front and (0, 180, -10) for the back.
    /// </summary>
    Vector3 AnglesForSide(Side side) => side == Side.Front ? new(0, 0, normalRotationZ) : new(0, 180, -normalRotationZ);
}
