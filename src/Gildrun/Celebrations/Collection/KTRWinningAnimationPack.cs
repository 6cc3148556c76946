namespace Gildrun.Celebrations;

/// <summary>Winning animations that are collected together.</summary>
public readonly record struct KTRWinningAnimationPack(string packName, KTRWinningAnimationObject[] winningAnimations);
