namespace Gildrun.Events;

/// <summary>A week's gardens: the one that is being watered, those that are in full bloom, and the cans that are left.</summary>
public sealed partial class KTRRoyalGardenEventInstance : BoardEventInstance<KTRRoyalGardenEventDefinition, KTRRoyalGardenEventRewards, KTRRoyalGardenEventRewardsStatus>
{
    public KTRRoyalGardenEventInstance(KTRRoyalGardenEventDefinition definition) : base(definition) { }
    public KTRRoyalGardenEventInstance(Func<int, KTRRoyalGardenEventDefinition?> findDefinition) : base(findDefinition) { }

    /// <summary>From 0; the number of gardens when all are done.</summary>
    public int currentTierIndex => eventProgress;
    public bool completedAllTiers => IsEventCompleted();

    /// <summary>Empty until the player first comes to see it. After the last garden it stays that one.</summary>
    public KTRRoyalGardenMiniGameData gardenGameData { get; private set; } = new();

    public List<KTRRoyalGardenMiniGameData> completedGardensGameData { get; private set; } = [];

    protected override IBoardEvent Owner => KTRRoyalGardenEventsManager.instance;

    public override int GetNumberOfLevelsInEvent() => GildrunGardens.Definition.tierDatas.Length;

    /// <summary>Begins the garden that comes next. The last one stays as it is, for whoever still shows it.</summary>
    public void PlantNextGarden()
    {
        gardenGameData = new();
        KTRRoyalGardenMiniGameLogic.CreateNewGame(GildrunGardens.Definition, gardenGameData, currentTierIndex);
    }

    /// <summary>Leads on to the next garden, which is planted when the player is ready for it.</summary>
    public void CompleteTier()
    {
        if (completedAllTiers) return;

        gardenGameData.rewardCollected = true;
        completedGardensGameData.Add(gardenGameData.Clone());
        cansUsedCurrentTier = 0;
        SetEventProgress(currentTierIndex + 1);
        rewardsStatus.Reach(currentTierIndex);
    }

    protected override KTRRoyalGardenEventRewardsStatus CreateRewardsStatus() => new();
}
