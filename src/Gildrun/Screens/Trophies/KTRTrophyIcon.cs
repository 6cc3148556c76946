using Gildrun.Daily;
using Gildrun.Ui;

namespace Gildrun.Screens;

/// <summary>One of the three trophies over the meter, and how many crowns it needs.</summary>
public sealed class KTRTrophyIcon : Component
{
    public KTRDailyChallengeTrophyType trophyType;
    public KTRTrophyMonthView trophyView = null!;
    public Label crownRequirementLabel = null!;
    public ClipPlayer stateTransitionAnimation = null!;

    public void SetState(bool isDecorated, bool isDisabled) => trophyView.LoadTrophy(trophyType, isDecorated, isDisabled);

    /// <summary>Stands where the bar will end with so many crowns.</summary>
    public void SetCrownRequirement(int count, int mostCrowns, KTRHorizontalFill bar)
    {
        crownRequirementLabel.Text = count.ToString();
        var place = (float)count / mostCrowns;
        (Rect.AnchorMin, Rect.AnchorMax) = (new(place, Rect.AnchorMin.Y), new(place, Rect.AnchorMax.Y));
        Rect.AnchoredPosition = new(bar.GetReach(place), 0);
    }

    public void PlayEarnedAnimation() => stateTransitionAnimation.Play();
}
