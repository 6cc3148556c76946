namespace Gildrun.Maps;

/// <summary>A gift on the way, closed and open.</summary>
public sealed record MapGift(int Level, Sprite Closed, Sprite Open);
