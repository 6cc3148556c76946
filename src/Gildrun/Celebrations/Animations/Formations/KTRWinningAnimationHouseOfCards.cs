namespace Gildrun.Celebrations;

/// <summary>A house of five storeys is built of cards that fall from above, and turns. The low hearts are left over.</summary>
public sealed class KTRWinningAnimationHouseOfCards : KTRWinningAnimationModel3D
{
    const int BIG_TRIANGLE_SIZE = 5;
    const float OVERRIDE_SPIN_SPEED = 45;

    // In degrees.
    const float ForwardTilt = -22.5f;

    // In heights of a card: of a storey, of the middle of a leaning card above its floor, and from the ground to the middle of the triangle.
    const float Storey = 0.8660254f, Leaning = 0.4330127f, Ground = 1.443376f;

    public KTRWinningAnimationHouseOfCards() => (beginDuration, performanceDuration) = (2.5f, 5);

    protected override void PlaceCards()
    {
        SortCardsBySuit();
        cards.Reverse();
        for (var storey = 0; storey < BIG_TRIANGLE_SIZE; storey++)
        {
            // The high cards are at the top.
            var above = BIG_TRIANGLE_SIZE - storey - 1;
            var next = 3 * above * (above + 1) / 2;
            for (var i = 0; i <= above; i++, next += 3)
            {
                var corner = new Vector3(storey * 0.5f - BIG_TRIANGLE_SIZE / 2f + i, storey * Storey - Ground, 0);
                Put(next + 2, corner + new Vector3(0.5f, 0, 0), new(90, 0, -90));
                Put(next, corner + new Vector3(0.25f, Leaning, 0), new(30, 90, 0));
                Put(next + 1, corner + new Vector3(0.75f, Leaning, 0), new(30, -90, 0));
            }
        }
    }

    protected override void BeginAnimation()
    {
        foreach (var place in cardDestinations)
        {
            var card = place.card.Transform;
            card.Position = place.destination.Position + new Vector3(0, playfieldRect.Height, 0);
            // Only the last one comes down without turning over.
            if (place != cardDestinations[^1]) card.LocalAngles = new(180, 0, 180);
        }
        base.BeginAnimation();
        nodeHierarchy.Transform.LocalAngles = new(ForwardTilt, 0, 0);
        // Once it stands, it shows its front.
        ApplySpinSpeed(-OVERRIDE_SPIN_SPEED * (beginDuration + availablePerformanceDuration / 2));
        ResetSpinSpeeds(OVERRIDE_SPIN_SPEED);
    }

    protected override void DoPerformanceAnimation() { }

    /// <summary>The house turns on its own ground, which stays tilted towards the viewer.</summary>
    protected override void ApplySpinSpeed(float degrees) => containerObject.Transform.LocalRotation *= Angles.About(Vector3.UnitY, -degrees);

    void Put(int card, Vector3 position, Vector3 angles)
    {
        var place = AddPlace(cards[card]);
        (place.position, place.rotation) = (position * cardRect.Height, Angles.ToRotation(angles));
    }
}
