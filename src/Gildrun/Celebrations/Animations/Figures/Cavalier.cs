/*
 * Sews the mesh of a gentleman from cards, each named by a slot that the model's controller later
 * fills with a picture. Dress adds limbs, trunk, head and coat tails to one Tailor, whose Finish
 * gives the mesh. Tails are sewn only on skirt parts less than 36% of their number away from the
 * middle one, which leaves a gap of about 28%.
 */
namespace Gildrun.Celebrations;

/// <summary>He wears a tail coat of card backs, and a top hat.</summary>
static class Cavalier
{
    /// <summary>
    /// The controller fills this slot with the card back in use, so the coat changes along with the
    /// player's choice.
    /// </summary>
    const int Back = KTRWinningAnimationRigged3DModelController.CARD_BACK_FACE_ID;

    /// <summary>
    /// The tailor and the puppet both read these measures. Head, hat and bow tie are placed from
    /// Neck, so they move along when it changes.
    /// </summary>
    static readonly Physique body = new()
    {
        Hips = 0.98f, Waist = 1.1f, Neck = 1.46f, Shoulder = new(0.19f, 1.4f), Elbow = 1.12f, Wrist = 0.86f,
        Thigh = new(0.085f, 0.95f), Knee = 0.52f, SkirtRadius = 0.13f, SkirtHeight = 1.06f,
    };

    /// <summary>
    /// Must stay below body, which is read as soon as this field is set.
    /// </summary>
    public static readonly Template<KTRWinningAnimationRigged3DModelController> Template = Figure.Template("Cavalier", body, new(Dress), skirtAngle: 12);

    static Mesh Dress()
    {
        var tailor = new Tailor(body);
        foreach (var side in (ReadOnlySpan<int>)[Tailor.Right, Tailor.Left])
        {
            tailor
                .Leg(side, [0.078f, 0.076f, 0.064f, 0.056f, 0.056f, 0.05f, 0.04f, 0.038f], new(0.18f, 0.13f), static (row, _) => Blue(row))
                .Foot(side, 0.052f, 0.11f, Back)
                .Arm(side, [0.05f, 0.052f, 0.046f, 0.041f, 0.042f, 0.038f, 0.034f], new(0.13f, 0.1f), static (_, _) => Back)
                .Hand(side, 0.08f, Tailor.SlotOf(Suit.Spades, Rank.Two));
        }
        // Within 25 degrees of angle 0 a shirt front shows, rising by one rank with each row: the
        // three of spades in row 0, the seven in row 4. The rest is coat.
        tailor
            .Neck(0.05f, 0.09f, Tailor.SlotOf(Suit.Spades, Rank.Two))
            .Trunk([0.08f, 0.2f, 0.2f, 0.18f, 0.155f, 0.14f, 0.14f, 0.14f], 0.68f, new(0.19f, 0.17f),
                static (row, angle) => MathF.Abs(angle) < 25 ? Tailor.SlotOf(Suit.Spades, Rank.Three + row) : Back);
        DressHead(tailor);
        // The front of the coat is open.
        for (var part = 0; part < body.SkirtParts; part++)
            if (MathF.Abs(part - body.SkirtParts / 2f) < body.SkirtParts * 0.36f)
                tailor.Skirt(part, 0.2f, 0.08f, 0.012f, Back).Skirt(part, 0.24f, 0.22f, 0, Back);
        return tailor.Finish();
    }

    static void DressHead(Tailor tailor)
    {
        var middle = new Vector3(0, body.Neck + 0.17f, 0);
        // The middle of the head is at 1.46 + 0.17 = 1.63, so the parts of the hat sit at 1.73,
        // 1.84 and 1.945. They hang on the head bone to turn with it.
        tailor
            .Head(middle, 0.125f, 0.155f, 0.15f, static (row, angle) => MathF.Abs(angle) < 75 && row > 0 ? Tailor.SlotOf(Suit.Spades, Rank.Two) : Blue(2))
            .Ruff(middle + new Vector3(0, 0.1f, 0), 0.16f, 14, 3.5f, 0.13f, static _ => Back, Bone.Head)
            .Ruff(middle + new Vector3(0, 0.21f, 0), 0.105f, 9, -0.12f, 0.24f, static _ => Back, Bone.Head)
            .Lid(middle + new Vector3(0, 0.315f, 0), Vector3.UnitY, Vector3.UnitZ, 0.19f, Back, Bone.Head);
        // A moustache and a bow tie.
        foreach (var side in (ReadOnlySpan<int>)[Tailor.Right, Tailor.Left])
            tailor
                .Sew(middle + new Vector3(side * 0.038f, -0.042f, -0.147f), new(side * 0.2f, 0, -1), new(side, -0.35f, 0), 0.085f, Back, new((int)Bone.Head))
                .Sew(new(side * 0.055f, body.Neck - 0.02f, -0.15f), -Vector3.UnitZ, new(side, 0.15f, 0), 0.11f, Tailor.SlotOf(Suit.Hearts, Rank.Jack), new((int)Bone.Chest));
    }

    /// <summary>Jack, Queen and King in turn.</summary>
    static int Blue(int number) => Tailor.SlotOf(Suit.Spades, Rank.Jack + number % 3);
}
