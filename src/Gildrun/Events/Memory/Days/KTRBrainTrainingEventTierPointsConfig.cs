namespace Gildrun.Events;

/// <summary>How many points of each kind a badge takes.</summary>
public sealed record KTRBrainTrainingEventTierPointsConfig(KTRBrainTrainingEventBadgeTier badgeTierLevel, int cardGamePointsRequired, int miniGamePointsRequired)
{
    public int GetRequired(BrainTrainingGame game) => game == BrainTrainingGame.CardGame ? cardGamePointsRequired : miniGamePointsRequired;
}
