namespace Gildrun.CardGame;

/// <summary>A picture in an atlas; its place is given in fractions from the lower left.</summary>
public readonly record struct KTRAtlasSprite(string spriteName, Rect spriteRect);
