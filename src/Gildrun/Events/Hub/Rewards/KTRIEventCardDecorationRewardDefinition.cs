namespace Gildrun.Events;

/// <summary>Decorated cards, and the backs that may come with them.</summary>
public interface KTRIEventCardDecorationRewardDefinition : KTRIEventRewardDefinition
{
    bool shouldAlsoAwardCardBacks { get; }
    IReadOnlyList<Texture> GetCardDecorationTextures(KTRIEventInstance instance);
    IReadOnlyList<KTRIEventCardBackRewardDefinition> GetCardBackReward(KTRIEventInstance instance);
}
