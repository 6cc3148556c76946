namespace Gildrun.Events;

/// <summary>What has happened since the player last saw the event's page.</summary>
public sealed class BrainTrainingNews
{
    readonly BrainTrainingRise cardGame, miniGame;

    /// <summary>Takes what is new: it is told once.</summary>
    public BrainTrainingNews(KTRBrainTrainingEventInstance days)
    {
        if (days.hasPendingBadgeAnimation) newBadge = days.rewardsStatus.highestCompletedBadgeTier;
        days.hasPendingBadgeAnimation = false;
        (cardGame, miniGame) = (Take(days, days.cardGame), Take(days, days.miniGame));
    }

    /// <summary>Null when there is none.</summary>
    public KTRBrainTrainingEventBadgeTier? newBadge { get; }

    public bool IsEmpty => newBadge is null && !cardGame.IsHigher && !miniGame.IsHigher;

    public BrainTrainingRise this[BrainTrainingGame game] => game == BrainTrainingGame.CardGame ? cardGame : miniGame;

    BrainTrainingRise Take(KTRBrainTrainingEventInstance days, BrainTrainingPoints points)
    {
        var full = days.GetRequired(points, newBadge ?? days.currentTier);
        var to = newBadge is null ? points.collected : full;
        var from = Math.Min(points.shown, to);
        // After the last badge the bar stays full: its points are no further ones.
        var further = newBadge is not null && !days.IsEventCompleted() ? points.collected : 0;
        var rise = new BrainTrainingRise(from, to, full, to - from + further, points.refused > 0);
        (points.shown, points.refused) = (points.collected, 0);
        return rise;
    }
}
