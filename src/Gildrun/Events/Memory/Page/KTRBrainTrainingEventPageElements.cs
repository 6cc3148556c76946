namespace Gildrun.Events;

/// <summary>The event's page: both games, a light between them, and the badges.</summary>
public sealed class KTRBrainTrainingEventPageElements : BoardElements
{
    public BrainTrainingSection cardGameSection = null!, miniGameSection = null!;

    /// <summary>Lights up when a badge is earned.</summary>
    public Picture brainBulbImage = null!, brainLightRays = null!;

    /// <summary>One place for each badge, in their order.</summary>
    public Picture[] badges = [];

    /// <summary>Holds what only moves over the page.</summary>
    public SceneObject stage = null!;

    public BrainTrainingSection[] Sections => [cardGameSection, miniGameSection];

    /// <summary>All badges up to one, and an empty place for the next.</summary>
    public void ShowBadges(KTRBrainTrainingEventDefinition definition, int earned)
    {
        for (var i = 0; i < badges.Length; i++)
        {
            badges[i].Object.Active = i <= earned;
            badges[i].Sprite = definition.GetBadgeSpriteForTier(i < earned ? (KTRBrainTrainingEventBadgeTier)(i + 1) : KTRBrainTrainingEventBadgeTier.NONE);
        }
    }

    /// <param name="strength">From 0 to 1.</param>
    public void ShowLight(float strength)
    {
        brainBulbImage.Color = Color.Lerp(BrainTrainingPageView.Unlit, Color.White, strength);
        brainLightRays.Color = Color.White.WithAlpha(strength);
    }
}
