namespace Gildrun.Events;

/// <summary>How a badge looks, which may depend on how far the player got.</summary>
public interface KTRIEventBadgeRewardDefinition : KTRIEventRewardDefinition
{
    Sprite GetBadgeSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status);
    Sprite? GetBadgeBorderSprite(KTRIEventDefinition definition, KTRIEventRewardsStatus status);
    Color GetBadgeColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status);
    Color GetBadgeBorderColor(KTRIEventDefinition definition, KTRIEventRewardsStatus status);
}
