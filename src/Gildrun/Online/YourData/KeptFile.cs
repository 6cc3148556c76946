namespace Gildrun.Online;

/// <summary>A file of the game, whether it is there or not.</summary>
/// <param name="About">Tells the player what it holds; null when nothing in it is theirs alone.</param>
public readonly record struct KeptFile(string Path, string? About = null);
