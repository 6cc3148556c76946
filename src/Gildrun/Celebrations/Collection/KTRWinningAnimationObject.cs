using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Describes a winning animation, and makes it. The player collects it under its name, which is therefore never changed.</summary>
public sealed class KTRWinningAnimationObject(string name, LocKey.KTR title) : KTRIWeightedItem
{
    public enum AnimType
    {
        HARD_CODED = 0, PATH_SHAPE = 1, SVG_LEGACY = 2, MODEL_3D = 3, SVG_PATH = 4, PARTICLES = 5,
        RIGGED_3D_MODEL = 6, MULTIPLE_RIGGED_3D_MODELS = 7, SVG = 8,
    }

    public enum HardCodedAnimType
    {
        PATH_Z = 0, PATH_EIGHT = 1, PATH_SQUARE = 2, OUTSIDE_CYLINDER = 3, INSIDE_CYLINDER = 4, BOUNCE_TRAILS_SEPARATE = 5,
        BOUNCE_TRAILS = 6, FLAG = 7, BOUNCING_BALLS = 8, GEARS = 9, NESTED_CIRCLES = 10, HOUSE_OF_CARDS = 11, FALL_DOWN = 12,
        FALL_ZIGZAG = 13, FANS = 14, SQUARE_ZOOM_IN = 15, BOUNCE = 16, RANDOM_POINTS = 17, RANDOM_ZOOM_OUT = 18, SPIDER = 19,
        SIMPLE_CASTLE = 20, CASTLE_COLLAPSE = 21, SPACE_INVADERS = 22, PACMAN = 23, BREAKOUT = 24, SATURN = 25, SIMPLE_PARTICLE_EXPLOSION = 26,
    }

    public string name { get; } = name;

    /// <summary>What players call it.</summary>
    public LocKey.KTR title { get; } = title;

    /// <summary>A picture of it, taken while it plays, or null. It is read anew each time, and belongs to the caller.</summary>
    public Texture? winningAnimationIcon => Resources.LoadBytes($"Images/Animations/{name}.jpg") is { } file ? Texture.FromPhoto(file) : null;

    public AnimType animType { get; init; }
    public HardCodedAnimType hardCodedAnimType { get; init; }

    /// <summary>How often it is chosen, compared with the others.</summary>
    public int weight { get; init; } = 10;

    /// <summary>For <see cref="AnimType.PATH_SHAPE"/>: the corners, and how many of them on the next one lies.</summary>
    public int sideCount { get; init => field = value > 0 ? value : throw new ArgumentOutOfRangeException(nameof(value), value, "A shape has corners"); }
    public int skipCount { get; init; } = 1;

    /// <summary>For drawings, paths and models: a file among the formations.</summary>
    public string textAsset { get; init; } = "";

    /// <summary>For <see cref="AnimType.SVG_PATH"/>: how often the cards go around, and whether they turn with the path.</summary>
    public float stepSpeedFactor { get; init; }
    public bool cardsAlignWithPath { get; init; }

    /// <summary>For <see cref="AnimType.PARTICLES"/>: the effect, how long it lasts, and how long it takes to end early.</summary>
    public Template<Particles>? prefabToInstantiate { get; init; }
    public float particleDuration { get; init; }
    public float particleCancelDuration { get; init; }

    /// <summary>For <see cref="AnimType.RIGGED_3D_MODEL"/> one, for <see cref="AnimType.MULTIPLE_RIGGED_3D_MODELS"/> one on the left and one on the right.</summary>
    public Dancer[] dancers { get; init; } = [];

    /// <summary>For more than one: how much more the camera must see.</summary>
    public float cameraSensorSize { get; init; } = 1.8f;

    /// <summary>For <see cref="HardCodedAnimType.RANDOM_POINTS"/>: the cards shrink in the end, in place of fading.</summary>
    public bool shrinkAtEnd { get; init; }

    string Text => Resources.Load<string>($"Formations/{textAsset}") ?? "";

    /// <summary>A new animation, not initialized yet. The Z stands in for kinds that are unknown.</summary>
    public KTRWinningAnimationBase GetWinningAnimation() => animType switch
    {
        AnimType.HARD_CODED => GetHardCodedAnimation(),
        AnimType.PATH_SHAPE => new KTRWinningAnimationPathShape(sideCount, skipCount),
        AnimType.SVG => new KTRWinningAnimationSVG(Text),
        AnimType.SVG_LEGACY => new KTRWinningAnimationSVG(Text, usesLegacyParser: true),
        AnimType.SVG_PATH => new KTRWinningAnimationSVGPath(Text, stepSpeedFactor, cardsAlignWithPath),
        AnimType.RIGGED_3D_MODEL => new KTRWinningAnimationRigged3DModel(dancers[0]),
        AnimType.MULTIPLE_RIGGED_3D_MODELS => new KTRWinningAnimationMultipleRigged3DModels(dancers, cameraSensorSize),
        AnimType.MODEL_3D => new KTRWinningAnimationModel3D(Text),
        AnimType.PARTICLES => new KTRWinningAnimationParticles(prefabToInstantiate!, particleDuration, particleCancelDuration),
        _ => GetStandIn("Invalid AnimType ({0})", (int)animType),
    };

    KTRWinningAnimationBase GetHardCodedAnimation() => hardCodedAnimType switch
    {
        HardCodedAnimType.PATH_Z => new KTRWinningAnimationPathZ(),
        HardCodedAnimType.PATH_EIGHT => new KTRWinningAnimationPathEight(),
        HardCodedAnimType.PATH_SQUARE => new KTRWinningAnimationPathSquare(),
        HardCodedAnimType.OUTSIDE_CYLINDER => new KTRWinningAnimationOutsideCylinder(),
        HardCodedAnimType.INSIDE_CYLINDER => new KTRWinningAnimationInsideCylinder(),
        HardCodedAnimType.HOUSE_OF_CARDS => new KTRWinningAnimationHouseOfCards(),
        HardCodedAnimType.SATURN => new KTRWinningAnimationSaturn(),
        HardCodedAnimType.FLAG => new KTRWinningAnimationFlag(),
        HardCodedAnimType.BOUNCING_BALLS => new KTRWinningAnimationBouncingBall(),
        HardCodedAnimType.GEARS => new KTRWinningAnimationGears(),
        HardCodedAnimType.NESTED_CIRCLES => new KTRWinningAnimationNestedCircles(),
        HardCodedAnimType.FALL_DOWN => new KTRWinningAnimationFallDown(),
        HardCodedAnimType.FALL_ZIGZAG => new KTRWinningAnimationFallZigZag(),
        HardCodedAnimType.FANS => new KTRWinningAnimationFans(),
        HardCodedAnimType.SQUARE_ZOOM_IN => new KTRWinningAnimationSquareZoomIn(),
        HardCodedAnimType.BOUNCE => new KTRWinningAnimationBounce(),
        HardCodedAnimType.RANDOM_ZOOM_OUT => new KTRWinningAnimationRandomZoomOut(),
        HardCodedAnimType.SPIDER => new KTRWinningAnimationSpider(),
        HardCodedAnimType.SIMPLE_CASTLE => new KTRWinningAnimationSimpleCastle(),
        HardCodedAnimType.CASTLE_COLLAPSE => new KTRWinningAnimationCastleCollapse(),
        HardCodedAnimType.SPACE_INVADERS => new KTRWinningAnimationSpaceInvaders(),
        HardCodedAnimType.PACMAN => new KTRWinningAnimationPacMan(),
        HardCodedAnimType.BREAKOUT => new KTRWinningAnimationBreakout(),
        HardCodedAnimType.SIMPLE_PARTICLE_EXPLOSION => new KTRWinningAnimationSimpleParticles(),
        HardCodedAnimType.BOUNCE_TRAILS => new KTRWinningAnimationBounceTrail(isSplit: false),
        HardCodedAnimType.BOUNCE_TRAILS_SEPARATE => new KTRWinningAnimationBounceTrail(isSplit: true),
        HardCodedAnimType.RANDOM_POINTS => new KTRWinningAnimationRandomPoints(shrinkAtEnd),
        _ => GetStandIn("Invalid HardCodedAnimType ({0})", (int)hardCodedAnimType),
    };

    static KTRWinningAnimationPathZ GetStandIn(string complaint, int type)
    {
        KTRLogger.LogErrorFormat(complaint, type);
        return new();
    }
}
