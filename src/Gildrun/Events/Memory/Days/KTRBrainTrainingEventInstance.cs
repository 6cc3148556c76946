using static Gildrun.Events.KTRBrainTrainingEventBadgeTier;

namespace Gildrun.Events;

/// <summary>
/// One run of the memory days. Deals and the memory game bring points; with enough of both the player earns a badge, and begins anew for
/// the next one.
/// </summary>
public sealed partial class KTRBrainTrainingEventInstance
    : BoardEventInstance<KTRBrainTrainingEventDefinition, KTRBrainTrainingEventRewards, KTRBrainTrainingEventRewardsStatus>
{
    public const KTRBrainTrainingEventBadgeTier MAX_TIER = Fourth;

    KTRBrainTrainingEventTierPointsConfig[] brainTrainingTiers = [];

    public KTRBrainTrainingEventInstance(KTRBrainTrainingEventDefinition definition) : base(definition) { }
    public KTRBrainTrainingEventInstance(Func<int, KTRBrainTrainingEventDefinition?> findDefinition) : base(findDefinition) { }

    /// <summary>The badge that comes next; stays the last one when all are earned.</summary>
    public KTRBrainTrainingEventBadgeTier currentTier { get; private set; } = First;

    public BrainTrainingPoints cardGame { get; } = new(BrainTrainingGame.CardGame);
    public BrainTrainingPoints miniGame { get; } = new(BrainTrainingGame.MiniGame);

    public int totalMiniGamesCompleted { get; private set; }

    /// <summary>A badge is earned that the event's page has not shown yet.</summary>
    public bool hasPendingBadgeAnimation { get; set; }

    public bool hasSeenEventPage { get; private set; }

    public void MarkEventPageSeen() => hasSeenEventPage = true;

    /// <summary>For a new occurrence. What changes later is for the next one.</summary>
    public void SetBrainTrainingTiers(IReadOnlyList<KTRBrainTrainingEventTierPointsConfig> tiers) => brainTrainingTiers = [.. tiers];

    /// <summary>What its badges take; its own numbers count if there is one for each badge.</summary>
    public IReadOnlyList<KTRBrainTrainingEventTierPointsConfig> GetBrainTrainingTiers() =>
        brainTrainingTiers.Length == (int)MAX_TIER ? brainTrainingTiers : eventDefinition!.brainTrainingTiers;

    public int GetRequired(BrainTrainingPoints points) => GetRequired(points, currentTier);

    public int GetRequired(BrainTrainingPoints points, KTRBrainTrainingEventBadgeTier tier) =>
        GetBrainTrainingTiers().First(config => config.badgeTierLevel == tier).GetRequired(points.game);

    public bool HasCollectedAll(BrainTrainingPoints points) => points.collected >= GetRequired(points);

    /// <summary>Takes as many points as there is room for, and notes the others. Returns how many it took.</summary>
    public int AddPoints(BrainTrainingPoints points, int count)
    {
        var taken = Math.Clamp(count, 0, Math.Max(0, GetRequired(points) - points.collected));
        points.collected += taken;
        points.refused += count - taken;
        return taken;
    }

    /// <summary>Awards the badge when there are enough points of both kinds. After the last one both stay full.</summary>
    public bool AttemptToProgressToNextTier()
    {
        if (!HasCollectedAll(cardGame) || !HasCollectedAll(miniGame) || !rewardsStatus.Reach((int)currentTier)) return false;

        hasPendingBadgeAnimation = true;
        if (currentTier == MAX_TIER) return true;

        currentTier++;
        (cardGame.collected, miniGame.collected) = (0, 0);
        return true;
    }

    public void IncrementCompletedMiniGames() => totalMiniGamesCompleted++;

    public int GetTotalPointsEarned(BrainTrainingPoints points) =>
        points.collected + GetBrainTrainingTiers().Where(config => config.badgeTierLevel < currentTier).Sum(config => config.GetRequired(points.game));

    public int GetTotalPointsNeeded(BrainTrainingPoints points) => GetBrainTrainingTiers().Sum(config => config.GetRequired(points.game));

    /// <summary>For support.</summary>
    public string DescribeProgress() =>
        $"Tier: {currentTier}, Card: {cardGame.collected}/{GetRequired(cardGame)}, MiniGame: {miniGame.collected}/{GetRequired(miniGame)}";

    /// <summary>As support gives it back, without points.</summary>
    public void Restore(int pointsPerMiniGame)
    {
        rewardsStatus.badgeStep = (int)MAX_TIER;
        totalMiniGamesCompleted = pointsPerMiniGame > 0 ? GetTotalPointsNeeded(miniGame) / pointsPerMiniGame : 0;
    }

    protected override IBoardEvent Owner => KTRBrainTrainingEventsManager.instance;

    // Points are worth nothing but the way to the badge.
    protected override int Unused => 0;

    public override bool IsEventCompleted() => rewardsStatus.highestCompletedBadgeTier == MAX_TIER && HasCollectedAll(cardGame) && HasCollectedAll(miniGame);
    public override int GetEventProgress() => cardGame.collected + miniGame.collected;
    public override int GetNumberOfLevelsInEvent() => GetRequired(cardGame) + GetRequired(miniGame);
    public override bool HasMadeProgressInEvent() => rewardsStatus.IsRewardEarned() || GetEventProgress() > 0;

    protected override KTRBrainTrainingEventRewardsStatus CreateRewardsStatus() => new();
}
