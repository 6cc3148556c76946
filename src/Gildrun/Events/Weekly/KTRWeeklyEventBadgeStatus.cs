namespace Gildrun.Events;

/// <summary>How many badges a week has brought.</summary>
public enum KTRWeeklyEventBadgeStatus { NONE = 0, FirstBadge = 1, SecondBadge = 2, ThirdBadge = 3, FourthBadge = 4, FifthBadge = 5 }
