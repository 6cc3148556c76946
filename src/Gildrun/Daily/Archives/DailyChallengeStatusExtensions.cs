using static Gildrun.Daily.KTRDailyChallengeStatus;

namespace Gildrun.Daily;

/// <summary>What a status means for the day's crown.</summary>
public static class DailyChallengeStatusExtensions
{
    /// <summary>There is a crown for it.</summary>
    public static bool IsCompleted(this KTRDailyChallengeStatus status) =>
        status is CompletedLate or CompletedOnTime or CompletedLatePerfect or CompletedOnTimePerfect;

    /// <summary>The crown has jewels.</summary>
    public static bool IsJeweled(this KTRDailyChallengeStatus status) => status is CompletedOnTime or CompletedOnTimePerfect;

    public static bool IsAttempted(this KTRDailyChallengeStatus status) => status == Attempted || status.IsCompleted();
}
