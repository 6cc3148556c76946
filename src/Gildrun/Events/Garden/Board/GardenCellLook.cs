namespace Gildrun.Events;

/// <summary>How far a cell of a garden has come.</summary>
public enum GardenCellLook { Covered, Watered, InBloom }
