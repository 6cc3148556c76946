namespace Gildrun.Events;

/// <summary>Where a timed event stands. It only ever goes on.</summary>
public enum KTRTimedEventStatus { NotStarted = 0, BeforePlayable = 1, Playable = 2, AfterPlayable = 3, Elapsed = 4 }
