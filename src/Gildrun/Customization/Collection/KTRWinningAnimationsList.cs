/*
 * Holds a fixed catalogue of winning animations, grouped in packs, and finds one of them by name.
 * The constructor takes the packs and flattens them into one array, which Find searches from the
 * start. Default is made once, when the type is first used, and its packs hold six entries each.
 * Nearly all entries name a HardCodedAnimType; Star instead sets animType to PATH_SHAPE with a
 * sideCount and a skipCount.
 */
using static Gildrun.Customization.KTRWinningAnimationObject;

namespace Gildrun.Customization;

/// <summary>All winning animations, in the packs in which players collect them.</summary>
public sealed class KTRWinningAnimationsList(params KTRWinningAnimationPack[] packs)
{
    /// <summary>Those of this game. Only kinds that are finished stand here; a pack is complete when all in it have been seen.</summary>
    public static readonly KTRWinningAnimationsList Default = new(
        new KTRWinningAnimationPack("Pack1",
        [
            new("Fans") { hardCodedAnimType = HardCodedAnimType.FANS },
            new("BouncingBall") { hardCodedAnimType = HardCodedAnimType.BOUNCING_BALLS },
            new("Gears") { hardCodedAnimType = HardCodedAnimType.GEARS },
            new("Flag") { hardCodedAnimType = HardCodedAnimType.FLAG },
            new("SimpleCastle") { hardCodedAnimType = HardCodedAnimType.SIMPLE_CASTLE },
            new("PathZ") { hardCodedAnimType = HardCodedAnimType.PATH_Z },
        ]),
        new KTRWinningAnimationPack("Pack2",
        [
            new("Bounce") { hardCodedAnimType = HardCodedAnimType.BOUNCE },
            new("NestedCircles") { hardCodedAnimType = HardCodedAnimType.NESTED_CIRCLES },
            new("Spider") { hardCodedAnimType = HardCodedAnimType.SPIDER },
            new("FallZigZag") { hardCodedAnimType = HardCodedAnimType.FALL_ZIGZAG },
            new("Star") { animType = AnimType.PATH_SHAPE, sideCount = 5, skipCount = 2 },
            new("SpaceInvaders") { hardCodedAnimType = HardCodedAnimType.SPACE_INVADERS },
        ]),
        new KTRWinningAnimationPack("Pack3",
        [
            new("BounceTrails") { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS },
            new("CastleCollapse") { hardCodedAnimType = HardCodedAnimType.CASTLE_COLLAPSE },
            new("PacMan") { hardCodedAnimType = HardCodedAnimType.PACMAN },
            new("SimpleParticles") { hardCodedAnimType = HardCodedAnimType.SIMPLE_PARTICLE_EXPLOSION },
            new("PathSquare") { hardCodedAnimType = HardCodedAnimType.PATH_SQUARE },
            new("RandomZoomOut") { hardCodedAnimType = HardCodedAnimType.RANDOM_ZOOM_OUT },
        ]),
        new KTRWinningAnimationPack("Pack4",
        [
            new("Fountain") { hardCodedAnimType = HardCodedAnimType.BOUNCE_TRAILS_SEPARATE },
            new("Breakout") { hardCodedAnimType = HardCodedAnimType.BREAKOUT },
            new("SquareZoomIn") { hardCodedAnimType = HardCodedAnimType.SQUARE_ZOOM_IN },
            new("FallDown") { hardCodedAnimType = HardCodedAnimType.FALL_DOWN },
            new("PathEight") { hardCodedAnimType = HardCodedAnimType.PATH_EIGHT },
            new("RandomPoints") { hardCodedAnimType = HardCodedAnimType.RANDOM_POINTS, shrinkAtEnd = true },
        ]));

    /// <summary>
    /// When a caller hands over a ready array, this is that same array and not a copy. A pack
    /// swapped in it later would show here but not in winningAnimationObjects.
    /// </summary>
    public KTRWinningAnimationPack[] winningAnimationPacks { get; } = packs;
    /// <summary>
    /// Flattened once, at construction, in the order of the packs and then of the entries in each.
    /// In Default that makes 4 x 6 = 24 entries: Fans at index 0, Bounce at 6 and RandomPoints at
    /// 23. Find gives the first match, so an entry whose name differs from an earlier one only in
    /// case could not be found.
    /// </summary>
    public KTRWinningAnimationObject[] winningAnimationObjects { get; } = [.. packs.SelectMany(static pack => pack.winningAnimations)];

    /// <summary>Null when there is none of this name, in whichever case it is written.</summary>
    public KTRWinningAnimationObject? Find(string name) =>
        Array.Find(winningAnimationObjects, animation => animation.name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
