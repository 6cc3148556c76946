namespace Gildrun.Daily;

/// <summary>What a won game has brought. Viewed stands for a day that had its crown before.</summary>
public record struct KTRDailyChallengeResults(KTRDailyChallengeStatus crownEarned, KTRDailyChallengeTrophyType trophyEarned)
{
    public readonly bool DidEarnCrown() => crownEarned.IsCompleted();
    public readonly bool DidEarnTrophy() => trophyEarned != KTRDailyChallengeTrophyType.None;
}
