namespace Gildrun.Screens;

/// <summary>How a player stands in a match, and how far that fills their bar: from 0 to 1.</summary>
public readonly record struct KTRMultiplayerPlayerScore(int Score, float Fill, Color Color);
