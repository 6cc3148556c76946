/*
 * Names what can be counted; a new member also needs an entry in
 * KTRConversionValueAnalytics.events, or looking it up throws.
 */
namespace Gildrun.Engagement;

/// <summary>What is counted in <see cref="KTRConversionValueAnalytics"/>.</summary>
public enum KTRConversionEventType
{
    InterstitialImpression, PaidInterstitialAndRVImpression, BonusCompleted, GoalCompleted, DailyChallengeCompleted, GamesDealt, LevelUp,
    LeaguesTierReached, GamesWon, Sessions, EventsBadgeEarned,
}
