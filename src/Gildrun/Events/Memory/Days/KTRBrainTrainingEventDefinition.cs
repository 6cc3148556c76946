using Gildrun.MiniGames;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Some days with a game beside the cards: what it is called, how it looks, and what its badges take.</summary>
/// <param name="badge">The name of its picture, of which there is one for each tier.</param>
public sealed class KTRBrainTrainingEventDefinition(string badge) : KTREventDefinitionSO, KTRIEventAssets
{
    /// <summary>How the page speaks of one of the two games. {0} in the description is the name of this program.</summary>
    public sealed record BrainTrainingEventGameType(LocString brainGameName, LocString brainGameDescription, string picture)
    {
        public Sprite icon => GamePictures.Load(picture);
    }

    public required BrainTrainingEventGameType cardGameTypeData { get; init; }
    public required BrainTrainingEventGameType miniGameTypeData { get; init; }

    /// <summary>The name of the mini game, on its button and in the notice that invites to it.</summary>
    public required LocString eventPageNewMiniGameButtonText { get; init; }

    /// <summary>One for each tier, in their order.</summary>
    public required KTRBrainTrainingEventTierPointsConfig[] brainTrainingTiers { get; init; }

    public KTRBrainTrainingEventRewards brainTrainingEventRewards { get; } = new(badge);
    public override KTREventRewards rewards => brainTrainingEventRewards;
    public override KTRIEventAssets assets => this;

    public Sprite eventHubIcon => miniGameTypeData.icon;
    public Sprite? eventHubIconCompleted => GetBadgeSpriteForTier(KTRBrainTrainingEventInstance.MAX_TIER);
    public Sprite? eventHubIconShadow => null;
    public Sprite? eventHubLockedOverlay => null;
    public Sprite? eventHubBackground => null;
    public Sprite playfieldButtonIcon => miniGameTypeData.icon;
    public Sprite eventPromptIcon => miniGameTypeData.icon;
    public Sprite? eventHubIconBarEmptyIcon => GetBadgeSpriteForTier(KTRBrainTrainingEventBadgeTier.NONE);
    public Sprite GetEventHubBarIcon(int index) => GetBadgeSpriteForTier((KTRBrainTrainingEventBadgeTier)(index + 1));
    public override KTREventHubWidgetThemeDefinition GetEventHubTheme() => new(Color.FromHex("#1B3558"), Style.Night);

    public Sprite GetBadgeSpriteForTier(KTRBrainTrainingEventBadgeTier tier) => brainTrainingEventRewards.brainTrainingEventBadgeReward.GetBadgeSpriteForTier(tier);

    public BrainTrainingEventGameType GetGameType(BrainTrainingGame game) => game == BrainTrainingGame.CardGame ? cardGameTypeData : miniGameTypeData;
}
