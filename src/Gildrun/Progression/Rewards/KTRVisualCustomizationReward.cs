using Gildrun.CardGame;
using Gildrun.Game;

namespace Gildrun.Progression;

/// <summary>A look that is offered only to players who have earned it.</summary>
/// <param name="rewardKey">Saves and links know it by this name.</param>
public abstract class KTRVisualCustomizationReward(string rewardKey)
{
    public string rewardKey { get; } = rewardKey;

    protected static KTRCustomizationOptions Options => GameManager.instance.gameLogic.playCustomizationOptions;

    /// <summary>Null when the game has no such look.</summary>
    public abstract KTRResourceDefinition? GetCorrespondingCustomizationOption();

    public void SetRewardStatus(bool unlocked)
    {
        if (GetCorrespondingCustomizationOption() is { } look) look.IsActive = unlocked;
    }
}
