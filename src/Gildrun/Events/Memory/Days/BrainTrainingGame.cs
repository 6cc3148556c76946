namespace Gildrun.Events;

/// <summary>What brings points: deals of cards, or the game beside them.</summary>
public enum BrainTrainingGame { CardGame, MiniGame }
