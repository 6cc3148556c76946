namespace Gildrun.Maps;

/// <summary>Where a level stands between the sides of its map.</summary>
public enum SagaMapNodeLocation { Left = 0, CenterLeft = 1, Center = 2, CenterRight = 3, Right = 4 }
