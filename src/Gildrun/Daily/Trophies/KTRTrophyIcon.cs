using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>One of the three trophies over the meter, and how many crowns it needs. Where the meter is short, it gets smaller.</summary>
public sealed class KTRTrophyIcon : Component, IRectListener
{
    // How much of the bar each of them may take: a third of a month lies between two.
    const float Share = 0.32f;

    public KTRDailyChallengeTrophyType trophyType;

    /// <summary>Holds the trophy, which has movements of its own.</summary>
    public UIRect stand = null!;
    public KTRTrophyMonthView trophyView = null!;
    public Label crownRequirementLabel = null!;
    public ClipPlayer stateTransitionAnimation = null!;

    public void SetState(int month, bool isDecorated, bool isDisabled) => trophyView.LoadTrophy(month, trophyType, isDecorated, isDisabled);

    /// <summary>Stands where the bar will end with so many crowns.</summary>
    public void SetCrownRequirement(int count, int mostCrowns, KTRHorizontalFill bar)
    {
        crownRequirementLabel.Text = count.ToString();
        var place = (float)count / mostCrowns;
        (Rect.AnchorMin, Rect.AnchorMax) = (new(place - Share / 2, Rect.AnchorMin.Y), new(place + Share / 2, Rect.AnchorMax.Y));
        Rect.AnchoredPosition = new(bar.GetReach(place), 0);
    }

    public void OnRectChanged() => stand.LocalScale = new(MathF.Min(1, Rect.Size.X / trophyView.Rect.Size.X));

    public void PlayEarnedAnimation() => stateTransitionAnimation.Play();
}
