namespace Gildrun.Events;

/// <summary>Which event has written the record of a week.</summary>
public enum KTRWeeklyEventType { TRAVEL = 1, HOLIDAY = 2 }
