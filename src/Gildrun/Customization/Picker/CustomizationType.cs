namespace Gildrun.Customization;

/// <summary>What the player can dress the table with. An extension is what a derived picker offers.</summary>
public enum CustomizationType { Extension = -100, CardFace = 0, CardBack = 1, Backgrounds = 2 }
