namespace Gildrun.Daily;

/// <summary>What the player has done with the deal of a day. Saved as its number, so the order stays.</summary>
public enum KTRDailyChallengeStatus
{
    NeverAttempted,
    Attempted,
    CompletedLate,
    /// <summary>Dealt on its own day; it may have been won after midnight.</summary>
    CompletedOnTime,
    Viewed,
    CompletedLatePerfect,
    CompletedOnTimePerfect,
}
