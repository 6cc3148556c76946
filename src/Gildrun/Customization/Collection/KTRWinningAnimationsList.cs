using static Gildrun.Customization.KTRWinningAnimationObject;

namespace Gildrun.Customization;

/// <summary>All winning animations, in the packs in which players collect them.</summary>
public sealed class KTRWinningAnimationsList(params KTRWinningAnimationPack[] packs)
{
    /// <summary>Those of this game. Only kinds that are finished stand here.</summary>
    public static readonly KTRWinningAnimationsList Default = new(
        new KTRWinningAnimationPack("Pack1",
        [
            new("PathZ") { hardCodedAnimType = HardCodedAnimType.PATH_Z },
            new("Flag") { hardCodedAnimType = HardCodedAnimType.FLAG },
            new("BouncingBall") { hardCodedAnimType = HardCodedAnimType.BOUNCING_BALLS },
            new("Gears") { hardCodedAnimType = HardCodedAnimType.GEARS },
            new("NestedCircles") { hardCodedAnimType = HardCodedAnimType.NESTED_CIRCLES },
            new("FallDown") { hardCodedAnimType = HardCodedAnimType.FALL_DOWN },
            new("FallZigZag") { hardCodedAnimType = HardCodedAnimType.FALL_ZIGZAG },
            new("Fans") { hardCodedAnimType = HardCodedAnimType.FANS },
            new("SquareZoomIn") { hardCodedAnimType = HardCodedAnimType.SQUARE_ZOOM_IN },
            new("Bounce") { hardCodedAnimType = HardCodedAnimType.BOUNCE },
            new("RandomZoomOut") { hardCodedAnimType = HardCodedAnimType.RANDOM_ZOOM_OUT },
            new("Spider") { hardCodedAnimType = HardCodedAnimType.SPIDER },
            new("SimpleCastle") { hardCodedAnimType = HardCodedAnimType.SIMPLE_CASTLE },
            new("CastleCollapse") { hardCodedAnimType = HardCodedAnimType.CASTLE_COLLAPSE },
            new("SpaceInvaders") { hardCodedAnimType = HardCodedAnimType.SPACE_INVADERS },
            new("PacMan") { hardCodedAnimType = HardCodedAnimType.PACMAN },
            new("Breakout") { hardCodedAnimType = HardCodedAnimType.BREAKOUT },
            new("SimpleParticles") { hardCodedAnimType = HardCodedAnimType.SIMPLE_PARTICLE_EXPLOSION },
            new("BounceTrails") { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS },
            new("Fountain") { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS_SEPARATE },
            new("RandomPoints") { hardCodedAnimType = HardCodedAnimType.RANDOM_POINTS, shrinkAtEnd = true },
        ]));

    public KTRWinningAnimationPack[] winningAnimationPacks { get; } = packs;
    public KTRWinningAnimationObject[] winningAnimationObjects { get; } = [.. packs.SelectMany(static pack => pack.winningAnimations)];

    /// <summary>Null when there is none of this name, in whichever case it is written.</summary>
    public KTRWinningAnimationObject? Find(string name) =>
        Array.Find(winningAnimationObjects, animation => animation.name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
