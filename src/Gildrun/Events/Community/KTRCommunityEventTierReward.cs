using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;

namespace Gildrun.Events;

/// <summary>A look that a step of the total brings.</summary>
/// <param name="rewardID">The number of the look.</param>
/// <param name="optionalResourcesPathName">A picture to show in place of its own, or empty.</param>
public sealed record KTRCommunityEventTierReward(int rewardID, KTRVisualCustomizationRewardType type, string optionalResourcesPathName = "")
{
    KTRResourceDefinition? definition;

    /// <summary>Null when the game has no such look.</summary>
    public KTRResourceDefinition? GetResourceDefinitionForReward() => definition ??= Find();

    public void UnlockResource() => GameManager.instance.unlockableRewards.AttemptToUnlockDynamicReward(type, rewardID);

    KTRResourceDefinition? Find()
    {
        var looks = GameManager.instance.gameLogic.playCustomizationOptions;
        var (kind, found) = type switch
        {
            KTRVisualCustomizationRewardType.CardFace => ("Card Face", looks.GetCardFaceForId(rewardID)),
            KTRVisualCustomizationRewardType.Background => ("Background", looks.GetBackgroundForId(rewardID)),
            KTRVisualCustomizationRewardType.CardBack => ("Card Back", looks.GetCardBackForId(rewardID)),
            _ => ("", null),
        };
        if (found is null && kind != "")
            KTRLogger.LogErrorFormat("Unable to find {0} with ID: {1}.  Did you forget to update the VisualCustomizationOptions asset?", kind, rewardID);
        return found;
    }
}
