namespace Gildrun.Ads;

/// <summary>A banner of the game's own, and where it leads.</summary>
public sealed record KTRInternalBannerAdDefinition(Sprite image, string clickUrl);
