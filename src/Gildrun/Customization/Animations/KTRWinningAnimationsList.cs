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
        ]));

    public KTRWinningAnimationPack[] winningAnimationPacks { get; } = packs;
    public KTRWinningAnimationObject[] winningAnimationObjects { get; } = [.. packs.SelectMany(static pack => pack.winningAnimations)];

    /// <summary>Null when there is none of this name, in whichever case it is written.</summary>
    public KTRWinningAnimationObject? Find(string name) =>
        Array.Find(winningAnimationObjects, animation => animation.name.Equals(name, StringComparison.OrdinalIgnoreCase));
}
