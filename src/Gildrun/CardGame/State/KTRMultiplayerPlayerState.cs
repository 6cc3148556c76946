namespace Gildrun.CardGame;

/// <summary>How the player stands in a match. Servers know the numbers.</summary>
public enum KTRMultiplayerPlayerState { PlayerLosing = 0, PlayerTied = 1, PlayerWinning = 2 }
