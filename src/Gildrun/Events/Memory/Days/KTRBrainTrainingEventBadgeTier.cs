namespace Gildrun.Events;

/// <summary>The badges that can be earned in one event, one after another.</summary>
public enum KTRBrainTrainingEventBadgeTier { NONE = 0, First = 1, Second = 2, Third = 3, Fourth = 4 }
