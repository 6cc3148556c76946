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

    /// <summary>Burst out of a new badge, and of its place in the row.</summary>
    public Particles leaves = null!, rowLeaves = null!;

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

    /// <summary>How strong it is, and how far it reaches, both from 0 to 1.</summary>
    public void ShowLight(float strength, float rays = 0)
    {
        brainBulbImage.Color = Color.Lerp(BrainTrainingPageView.Unlit, Color.White, strength);
        brainLightRays.Color = Color.White.WithAlpha(rays);
    }
}
