namespace Gildrun.Expedition;

/// <summary>The chest of one day.</summary>
public sealed record DailyRewardElement(Picture Highlight, Label Day, Picture Chest, Label Amount);
