namespace Gildrun.Daily;

/// <summary>Which days the player may play at the moment. The archives ask whenever they look for one.</summary>
public interface KTRIDailyChallengeDays
{
    /// <summary>By the server's clock, which the player can't put forward.</summary>
    DateTime now { get; }

    /// <summary>The current month and those before it.</summary>
    int numViewableMonths { get; }

    bool CanPlayFutureDailyChallenges();

    int GetDailyChallengeDealTypeIndex(bool useCurrentDeal);
}
