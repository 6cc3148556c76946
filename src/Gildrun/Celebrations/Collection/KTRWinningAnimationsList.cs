/*
 * Holds the catalogue of celebrations twice: as packs in the order of collecting, and as one flat
 * array for weighted draws and lookups by name. KTRWinningAnimations takes the first incomplete
 * pack as the current one, so an animation or pack inserted further forward sends players who had
 * got past that place back to it. An entry's name is what gets saved, and it also picks the icon
 * file, so changing it loses both. Entries that set no animType are HARD_CODED, the zero value,
 * and hardCodedAnimType then decides.
 */
using Gildrun.Services;
using static Gildrun.Celebrations.KTRWinningAnimationObject;

namespace Gildrun.Celebrations;

/// <summary>All winning animations, in the packs in which players collect them.</summary>
public sealed class KTRWinningAnimationsList(params KTRWinningAnimationPack[] packs)
{
    /// <summary>Those of this game. Only kinds that are finished stand here; a pack is complete when all in it have been seen.</summary>
    public static readonly KTRWinningAnimationsList Default = new(
        new KTRWinningAnimationPack("Pack1",
        [
            new("Fans", LocKey.KTR.WINNING_ANIMATION_NAME_FOUR_FANS) { hardCodedAnimType = HardCodedAnimType.FANS },
            new("BouncingBall", LocKey.KTR.WINNING_ANIMATION_NAME_BOUNCING_WHEELS) { hardCodedAnimType = HardCodedAnimType.BOUNCING_BALLS },
            new("Gears", LocKey.KTR.WINNING_ANIMATION_NAME_CLOCKWORK) { hardCodedAnimType = HardCodedAnimType.GEARS },
            new("Flag", LocKey.KTR.WINNING_ANIMATION_NAME_FLAG_IN_THE_WIND) { hardCodedAnimType = HardCodedAnimType.FLAG },
            new("SimpleCastle", LocKey.KTR.WINNING_ANIMATION_NAME_CASTLE_WALL) { hardCodedAnimType = HardCodedAnimType.SIMPLE_CASTLE },
            new("PathZ", LocKey.KTR.WINNING_ANIMATION_NAME_ZIGZAG_TRAIL) { hardCodedAnimType = HardCodedAnimType.PATH_Z },
        ]),
        new KTRWinningAnimationPack("Pack2",
        [
            new("Bounce", LocKey.KTR.WINNING_ANIMATION_NAME_BOUNCING_CARDS) { hardCodedAnimType = HardCodedAnimType.BOUNCE },
            new("NestedCircles", LocKey.KTR.WINNING_ANIMATION_NAME_RING_IN_A_RING) { hardCodedAnimType = HardCodedAnimType.NESTED_CIRCLES },
            new("Spider", LocKey.KTR.WINNING_ANIMATION_NAME_LONG_LEGGED_SPIDER) { hardCodedAnimType = HardCodedAnimType.SPIDER },
            new("FallZigZag", LocKey.KTR.WINNING_ANIMATION_NAME_FALLING_LEAVES) { hardCodedAnimType = HardCodedAnimType.FALL_ZIGZAG },
            new("Star", LocKey.KTR.WINNING_ANIMATION_NAME_FIVE_POINTED_STAR) { animType = AnimType.PATH_SHAPE, sideCount = 5, skipCount = 2 },
            new("SpaceInvaders", LocKey.KTR.WINNING_ANIMATION_NAME_MARCHING_CARDS) { hardCodedAnimType = HardCodedAnimType.SPACE_INVADERS },
        ]),
        new KTRWinningAnimationPack("Pack3",
        [
            new("BounceTrails", LocKey.KTR.WINNING_ANIMATION_NAME_LONG_RIBBONS) { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS },
            new("CastleCollapse", LocKey.KTR.WINNING_ANIMATION_NAME_TUMBLING_CASTLE) { hardCodedAnimType = HardCodedAnimType.CASTLE_COLLAPSE },
            new("PacMan", LocKey.KTR.WINNING_ANIMATION_NAME_HUNGRY_CARDS) { hardCodedAnimType = HardCodedAnimType.PACMAN },
            new("SimpleParticles", LocKey.KTR.WINNING_ANIMATION_NAME_BURST_OF_CARDS) { hardCodedAnimType = HardCodedAnimType.SIMPLE_PARTICLE_EXPLOSION },
            new("PathSquare", LocKey.KTR.WINNING_ANIMATION_NAME_ROUND_THE_TABLE) { hardCodedAnimType = HardCodedAnimType.PATH_SQUARE },
            new("RandomZoomOut", LocKey.KTR.WINNING_ANIMATION_NAME_INTO_THE_DISTANCE) { hardCodedAnimType = HardCodedAnimType.RANDOM_ZOOM_OUT },
        ]),
        new KTRWinningAnimationPack("Pack4",
        [
            new("Fountain", LocKey.KTR.WINNING_ANIMATION_NAME_FOUNTAIN) { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS_SEPARATE },
            new("Breakout", LocKey.KTR.WINNING_ANIMATION_NAME_BALL_AND_BRICKS) { hardCodedAnimType = HardCodedAnimType.BREAKOUT },
            new("SquareZoomIn", LocKey.KTR.WINNING_ANIMATION_NAME_TOGETHER_AND_APART) { hardCodedAnimType = HardCodedAnimType.SQUARE_ZOOM_IN },
            new("FallDown", LocKey.KTR.WINNING_ANIMATION_NAME_RAIN_ON_THE_WINDOW) { hardCodedAnimType = HardCodedAnimType.FALL_DOWN },
            new("PathEight", LocKey.KTR.WINNING_ANIMATION_NAME_FIGURE_OF_EIGHT) { hardCodedAnimType = HardCodedAnimType.PATH_EIGHT },
            new("RandomPoints", LocKey.KTR.WINNING_ANIMATION_NAME_WANDERING_CARDS) { hardCodedAnimType = HardCodedAnimType.RANDOM_POINTS, shrinkAtEnd = true },
        ]),
        new KTRWinningAnimationPack("Pack5",
        [
            Drawing("SleepyOwl", LocKey.KTR.WINNING_ANIMATION_NAME_SLEEPY_OWL, "sleepy-owl"),
            Line("SnailShell", LocKey.KTR.WINNING_ANIMATION_NAME_SNAIL_SHELL, "snail-shell"),
            Effect("Fireworks", LocKey.KTR.WINNING_ANIMATION_NAME_FIREWORKS, Fireworks.Effect, Fireworks.Duration),
            Drawing("SailingBoat", LocKey.KTR.WINNING_ANIMATION_NAME_SAILING_BOAT, "sailing-boat"),
            Drawing("FirTree", LocKey.KTR.WINNING_ANIMATION_NAME_FIR_TREE, "fir-tree"),
            Line("WindingBrook", LocKey.KTR.WINNING_ANIMATION_NAME_WINDING_BROOK, "winding-brook"),
        ]),
        new KTRWinningAnimationPack("Pack6",
        [
            Effect("FallingSuits", LocKey.KTR.WINNING_ANIMATION_NAME_FALLING_SUITS, Rain.Suits, Rain.Duration),
            Drawing("LeapingFish", LocKey.KTR.WINNING_ANIMATION_NAME_LEAPING_FISH, "leaping-fish"),
            Line("LoopTheLoop", LocKey.KTR.WINNING_ANIMATION_NAME_LOOP_THE_LOOP, "loop-the-loop"),
            Drawing("Snowflake", LocKey.KTR.WINNING_ANIMATION_NAME_SNOWFLAKE, "snowflake"),
            Effect("Confetti", LocKey.KTR.WINNING_ANIMATION_NAME_CONFETTI, Rain.Confetti, Rain.Duration),
            Drawing("Windmill", LocKey.KTR.WINNING_ANIMATION_NAME_WINDMILL, "windmill"),
        ]),
        new KTRWinningAnimationPack("Pack7",
        [
            new("OutsideCylinder", LocKey.KTR.WINNING_ANIMATION_NAME_CAROUSEL) { hardCodedAnimType = HardCodedAnimType.OUTSIDE_CYLINDER },
            Model("Lighthouse", LocKey.KTR.WINNING_ANIMATION_NAME_LIGHTHOUSE, "lighthouse"),
            new("Honeycomb", LocKey.KTR.WINNING_ANIMATION_NAME_HONEYCOMB) { animType = AnimType.PATH_SHAPE, sideCount = 6, skipCount = 5 },
            new("Saturn", LocKey.KTR.WINNING_ANIMATION_NAME_RINGED_PLANET) { hardCodedAnimType = HardCodedAnimType.SATURN },
            Model("SpiralStairs", LocKey.KTR.WINNING_ANIMATION_NAME_SPIRAL_STAIRS, "spiral-stairs"),
            new("RoundDance", LocKey.KTR.WINNING_ANIMATION_NAME_ROUND_DANCE) { animType = AnimType.PATH_SHAPE, sideCount = 12, skipCount = 11 },
        ]),
        new KTRWinningAnimationPack("Pack8",
        [
            new("HouseOfCards", LocKey.KTR.WINNING_ANIMATION_NAME_HOUSE_OF_CARDS) { hardCodedAnimType = HardCodedAnimType.HOUSE_OF_CARDS },
            Line("CompassStar", LocKey.KTR.WINNING_ANIMATION_NAME_COMPASS_STAR, "compass-star"),
            Model("BigWheel", LocKey.KTR.WINNING_ANIMATION_NAME_BIG_WHEEL, "big-wheel"),
            new("CardDancer", LocKey.KTR.WINNING_ANIMATION_NAME_CARD_DANCER) { animType = AnimType.RIGGED_3D_MODEL, dancers = [new(Ballerina.Template, Dances.Ballet)] },
            new("InsideCylinder", LocKey.KTR.WINNING_ANIMATION_NAME_INSIDE_THE_CAROUSEL) { hardCodedAnimType = HardCodedAnimType.INSIDE_CYLINDER },
            new("DanceForTwo", LocKey.KTR.WINNING_ANIMATION_NAME_DANCE_FOR_TWO)
            {
                animType = AnimType.MULTIPLE_RIGGED_3D_MODELS, cameraSensorSize = 1.05f,
                dancers = [new(Cavalier.Template, Dances.His), new(Ballerina.Template, Dances.Hers)],
            },
        ]));

    /// <summary>
    /// Order is progress here: a restore link for 3 gives back the first three packs, and the
    /// header shows the index plus one. At least one pack is needed, because an empty list makes
    /// the current index -1, and the first must not be empty, because ReportCollected divides by
    /// its length. With six in each pack, the 12th animation collected is reported as
    /// animationpack_2; packs of unequal size would put that number out of step.
    /// </summary>
    public KTRWinningAnimationPack[] winningAnimationPacks { get; } = packs;
    /// <summary>
    /// Flattened once, when the list is made, from the same objects as the packs and in their
    /// order; Default yields 8 x 6 = 48. The weighted list draws from it once nothing is left to
    /// collect, and its length is the total in the support text, as in 7/48. Names must be unique:
    /// the saved set counts a duplicate once, so that total could not be reached, and Find would
    /// return only the first of the two.
    /// </summary>
    public KTRWinningAnimationObject[] winningAnimationObjects { get; } = [.. packs.SelectMany(static pack => pack.winningAnimations)];

    /// <summary>Null when there is none of this name, in whichever case it is written.</summary>
    public KTRWinningAnimationObject? Find(string name) =>
        Array.Find(winningAnimationObjects, animation => animation.name.Equals(name, StringComparison.OrdinalIgnoreCase));

    /// <summary>
    /// The file is named without folder or ending: "snowflake" is loaded as Formations/snowflake,
    /// and only when GetWinningAnimation makes the animation, not when the list is built. A text
    /// that is not found becomes an empty one there, so a misspelt name does not show up at this
    /// point.
    /// </summary>
    static KTRWinningAnimationObject Drawing(string name, LocKey.KTR title, string file) => new(name, title) { animType = AnimType.SVG, textAsset = file };

    /// <summary>
    /// Both path settings have to be given, because left out they would be 0 and false. With 1 and
    /// true the cards go around once and turn with the path. The text comes from Formations, as for
    /// Drawing, but SVG_PATH hands it to the class that moves cards along a line.
    /// </summary>
    static KTRWinningAnimationObject Line(string name, LocKey.KTR title, string file) =>
        new(name, title) { animType = AnimType.SVG_PATH, textAsset = file, stepSpeedFactor = 1, cardsAlignWithPath = true };

    /// <summary>
    /// Only for models described by a text among the formations. Rigged models take their dancers
    /// instead and no text, so CardDancer and DanceForTwo are written out in full.
    /// </summary>
    static KTRWinningAnimationObject Model(string name, LocKey.KTR title, string file) => new(name, title) { animType = AnimType.MODEL_3D, textAsset = file };

    /// <summary>
    /// GetWinningAnimation passes the template on without a null check, so an entry of this kind
    /// must have one; taking it as a parameter sees to that. The duration comes from the caller,
    /// since it belongs to the effect: FallingSuits and Confetti share Rain.Duration. The time for
    /// ending early is 1 for all that are made here.
    /// </summary>
    static KTRWinningAnimationObject Effect(string name, LocKey.KTR title, Template<Particles> effect, float duration) =>
        new(name, title) { animType = AnimType.PARTICLES, prefabToInstantiate = effect, particleDuration = duration, particleCancelDuration = 1 };
}
