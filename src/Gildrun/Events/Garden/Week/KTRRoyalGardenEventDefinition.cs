namespace Gildrun.Events;

/// <summary>A week's gardens, which have the name of a flower. A badge shows it wherever the event does.</summary>
public sealed class KTRRoyalGardenEventDefinition(string flower) : KTREventDefinitionSO, KTRIEventAssets
{
    public override KTRIEventAssets assets => this;
    public override KTREventRewards rewards { get; } = new KTRRoyalGardenEventRewards(flower);

    /// <summary>As it grows in its pot.</summary>
    public Sprite plantSprite => FlowerPot.GetPlant(flower);

    public Sprite finishedBadgeSprite => SteppedBadge.Load($"flower-{flower}");

    public Sprite eventHubIcon => finishedBadgeSprite;
    public Sprite? eventHubIconCompleted => finishedBadgeSprite;
    public Sprite? eventHubIconShadow => null;
    public Sprite? eventHubLockedOverlay => null;
    public Sprite? eventHubBackground => GardenPictures.Load("ground-1");
    public Sprite playfieldButtonIcon => finishedBadgeSprite;
    public Sprite eventPromptIcon => finishedBadgeSprite;
    public Sprite? eventHubIconBarEmptyIcon => null;
    public Sprite? GetEventHubBarIcon(int index) => null;
    public override KTREventHubWidgetThemeDefinition GetEventHubTheme() => new(Color.FromHex("#8DB86C"), Color.FromHex("#2F6340"));
}
