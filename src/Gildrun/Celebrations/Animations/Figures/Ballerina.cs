/*
 * Sews the mesh of a dancer from cards, each named by a slot that the model's controller later
 * fills with a picture. Dress works through limbs, trunk, head and skirt on one Tailor, whose
 * Finish gives the mesh. The same Physique goes to the tailor and to the puppet, so clothes and
 * bones agree.
 */
namespace Gildrun.Celebrations;

/// <summary>She wears a tutu of fanned cards, and a hand of them on her head.</summary>
static class Ballerina
{
    static readonly Physique body = new() { SkirtParts = 20 };
    static readonly int lace = Tailor.SlotOf(Suit.Hearts, Rank.Two);

    /// <summary>
    /// Must stay below body: static fields are set in the order of the text, and body is handed
    /// over at once. Dress waits until the mesh is first asked for, and its result is kept.
    /// </summary>
    public static readonly Template<KTRWinningAnimationRigged3DModelController> Template = Figure.Template("Ballerina", body, new(Dress), skirtAngle: 62);

    static Mesh Dress()
    {
        var tailor = new Tailor(body);
        foreach (var side in (ReadOnlySpan<int>)[Tailor.Right, Tailor.Left])
        {
            // Side is also a sign, which mirrors the shoulder ruff. Rows after 7 of the leg take
            // the king of hearts, like the foot.
            tailor
                .Leg(side, [0.068f, 0.064f, 0.053f, 0.043f, 0.046f, 0.041f, 0.03f, 0.028f], new(0.13f, 0.09f),
                    static (row, _) => row > 7 ? Red(2) : row % 2 == 0 ? lace : Tailor.SlotOf(Suit.Diamonds, Rank.Two))
                .Foot(side, 0.045f, 0.1f, Red(2))
                .Arm(side, [0.034f, 0.038f, 0.033f, 0.029f, 0.03f, 0.024f, 0.02f], new(0.1f, 0.075f), static (row, _) => row % 2 == 0 ? Tailor.SlotOf(Suit.Diamonds, Rank.Two) : lace)
                .Hand(side, 0.08f, lace)
                .Ruff(new(side * body.Shoulder.X, body.Shoulder.Y - 0.02f, 0), 0.062f, 8, 0.5f, 0.13f, Red, side == Tailor.Right ? Bone.RightArm : Bone.LeftArm);
        }
        tailor
            .Neck(0.043f, 0.09f, lace)
            .Trunk([0.06f, 0.15f, 0.15f, 0.125f, 0.1f, 0.09f, 0.11f, 0.13f], 0.72f, new(0.2f, 0.17f), static (row, _) => Red(row));
        DressHead(tailor);
        DressSkirt(tailor);
        return tailor.Finish();
    }

    static void DressHead(Tailor tailor)
    {
        var middle = new Vector3(0, body.Neck + 0.17f, 0);
        tailor.Head(middle, 0.125f, 0.15f, 0.15f, static (row, angle) => MathF.Abs(angle) < 75 && row > 0 ? lace : Tailor.SlotOf(Suit.Diamonds, Rank.Queen));
        // A hand of cards.
        for (var i = -3; i <= 3; i++)
        {
            // The seven cards fan out in steps of 23 degrees, from 69 on one side to 69 on the
            // other.
            var turn = Angles.About(Vector3.UnitY, -14 * i) * Angles.About(Vector3.UnitZ, -23 * i);
            var up = Vector3.Transform(Vector3.UnitY, turn);
            // Mirrored around the ace of hearts: kings of diamonds at 1 and -1, queens of hearts
            // at 2 and -2, jacks of diamonds at 3 and -3.
            var card = Tailor.SlotOf(i % 2 == 0 ? Suit.Hearts : Suit.Diamonds, i == 0 ? Rank.Ace : Rank.King + 1 - Math.Abs(i));
            tailor.Sew(middle + new Vector3(0, 0.1f, 0.008f * Math.Abs(i)) + up * 0.17f, Vector3.Transform(-Vector3.UnitZ, turn), up, 0.23f, card, new((int)Bone.Head), isLined: true);
        }
    }

    static void DressSkirt(Tailor tailor)
    {
        for (var part = 0; part < body.SkirtParts; part++)
        {
            // Ranks run from two to ten and start again at part 9, this time in the other suit.
            // With 20 parts, 18 and 19 repeat the cards of 0 and 1.
            tailor
                .Skirt(part, 0.3f, 0.2f, 0, Tailor.SlotOf(part % 2 == 0 ? Suit.Hearts : Suit.Diamonds, (Rank)(2 + part % 9)))
                .Skirt(part, 0.22f, 0.085f, 0.02f, Red(part));
        }
    }

    /// <summary>Jack, Queen and King in turn.</summary>
    static int Red(int number) => Tailor.SlotOf(Suit.Hearts, Rank.Jack + number % 3);
}
