namespace Gildrun.Customization;

/// <summary>What the player can dress the table with.</summary>
public enum CustomizationType { CardFace = 0, CardBack = 1, Backgrounds = 2 }
