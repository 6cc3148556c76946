namespace Gildrun.Customization;

/// <summary>A house of five storeys is built of cards that fall from above, and turns. The low hearts are left over.</summary>
public sealed class KTRWinningAnimationHouseOfCards : KTRWinningAnimationModel3D
{
    const int BIG_TRIANGLE_SIZE = 5;
    const float OVERRIDE_SPIN_SPEED = 45;

    // In degrees.
    const float ForwardTilt = -22.5f;

    // A corner that turns towards the viewer reaches far down: the house is smaller, and stands a share of the playfield higher.
    const float Size = 0.9f, Lift = 0.05f;

    // It shows its front soon after the last card has come.
    const float FirstAngle = 130;

    // In heights of a card: of a storey, and of the middle of a leaning card above its floor.
    const float Storey = 0.8660254f, Leaning = 0.4330127f;

    public KTRWinningAnimationHouseOfCards()
    {
        beginType = BeginType.BUILDUP;
        (beginDuration, performanceDuration, figureShare) = (2.5f, 5, Size);
    }

    protected override void PlaceCards()
    {
        SortCardsBySuit();
        cards.Reverse();
        var (next, height) = (0, cardRect.Height);
        for (var storey = BIG_TRIANGLE_SIZE - 1; storey >= 0; storey--)
        {
            for (var i = 0; i < BIG_TRIANGLE_SIZE - storey; i++)
            {
                var corner = new Vector3(storey * 0.5f - BIG_TRIANGLE_SIZE / 2f + i, (storey - BIG_TRIANGLE_SIZE / 2f) * Storey, 0) * height;
                Put(next++, corner + new Vector3(0.25f, Leaning, 0) * height, new(30, 90, 0));
                Put(next++, corner + new Vector3(0.75f, Leaning, 0) * height, new(30, -90, 0));
                Put(next++, corner + new Vector3(0.5f, 0, 0) * height, new(90, 0, -90));
            }
        }
        // The last card that comes is the topmost one.
        cardDestinations.Reverse();
    }

    protected override void BeginAnimation()
    {
        nodeHierarchy.Transform.Position += new Vector3(0, Lift * playfieldRect.Height, 0);
        base.BeginAnimation();
        nodeHierarchy.Transform.LocalAngles = new(ForwardTilt, 0, 0);
        containerObject.Transform.LocalRotation = Angles.About(Vector3.UnitY, FirstAngle);
        ResetSpinSpeeds(OVERRIDE_SPIN_SPEED);
    }

    protected override void DoPerformanceAnimation() { }

    /// <summary>The house turns on its own ground, which stays tilted towards the viewer.</summary>
    protected override void ApplySpinSpeed(float degrees) => containerObject.Transform.LocalRotation *= Angles.About(Vector3.UnitY, -degrees);

    void Put(int card, Vector3 position, Vector3 angles)
    {
        var place = AddPlace(cards[card]);
        (place.position, place.rotation) = (position, Angles.ToRotation(angles));
    }
}
