using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Daily;

/// <summary>Shows how far the crowns of a month have come on the way to its trophies.</summary>
public sealed class KTRTrophyMeterView : Component
{
    const float SLIDER_ANIMATION_DURATION = 0.7f;

    public Label crownCountLabel = null!;
    public KTRHorizontalFill progressBar = null!;
    public Picture crownIcon = null!;

    /// <summary>Bronze, silver and gold.</summary>
    public KTRTrophyIcon[] trophyIcons = [];

    /// <summary>Leads to the trophies of all months. The meter after a win has none.</summary>
    public KTRTMPButton? trophyRoomButton;

    static KTRDailyChallengesArchives Archives => KTRDailyChallengesManager.instance.archives;

    /// <summary>Shows a month at once.</summary>
    /// <param name="progressModifier">-1 for how it was before the last crown.</param>
    public void SetStateImmediate(DateTime month, int progressModifier = 0)
    {
        UpdateCounterLabel(month, progressModifier);
        progressBar.FillAmount = ProgressOf(month, progressModifier);
        foreach (var icon in trophyIcons) UpdateTrophyIcon(icon, month, progressModifier);
        UpdateButtonBadge();
    }

    /// <summary>Fills up to the present crowns, and celebrates a trophy that they have brought.</summary>
    public KTRTweenerBase AnimateState(DateTime month, Action? onAnimationComplete = null)
    {
        UpdateCounterLabel(month);
        var (start, end) = (progressBar.FillAmount, ProgressOf(month));
        var tweener = new KTRGenericTweener(progress => progressBar.FillAmount = float.Lerp(start, end, progress),
            new(SLIDER_ANIMATION_DURATION, Easing: Easing.QuadIn, OnComplete: Arrive));
        tweener.Start();
        return tweener;

        void Arrive()
        {
            foreach (var icon in trophyIcons)
            {
                UpdateTrophyIcon(icon, month);
                if (CrownsOf(month) == Archives.GetNumCrownsNeededForTrophy(icon.trophyType, month)) Celebrate(icon);
            }
            onAnimationComplete?.Invoke();
        }
    }

    public void UpdateCounterLabel(DateTime month, int progressModifier = 0) => crownCountLabel.Text =
        KTRLocalization.Get(LocKey.KTR.CROWN_COUNTER, CrownsOf(month) + progressModifier, Archives.GetMaxNumCrownsForMonth(month));

    /// <summary>Calls for a look at the first trophy, until the player has had one.</summary>
    public void UpdateButtonBadge()
    {
        if (!trophyRoomButton.Exists()) return;

        KTRBadge.Remove(trophyRoomButton.Object);
        if (!KTRDailyChallengesManager.instance.hasViewedFirstTrophy && Archives.GetTotalNumberOfTrophiesEarned() > 0)
            KTRBadge.Attach(trophyRoomButton.Object).SetContent(KTRLocalization.Get(LocKey.KTR.TROPHY_BADGE_TEXT));
    }

    /// <summary>The end of what is filled, in the world.</summary>
    public Vector3 GetParticleEffectTargetPosition()
    {
        var fill = progressBar.Rect;
        return Vector3.Transform(new(fill.Area.Right, fill.Area.Center.Y, 0), fill.Matrix);
    }

    static int CrownsOf(DateTime month) => Archives.GetNumEarnedCrownsForMonth(month, jeweledOnly: false);

    static float ProgressOf(DateTime month, int progressModifier = 0) => (float)(CrownsOf(month) + progressModifier) / Archives.GetMaxNumCrownsForMonth(month);

    // Only the highest trophy is decorated.
    void UpdateTrophyIcon(KTRTrophyIcon icon, DateTime month, int progressModifier = 0)
    {
        var reached = Archives.GetCurrentTrophyForMonth(month, progressModifier);
        icon.SetState(month.Month, isDecorated: icon.trophyType == reached, isDisabled: icon.trophyType > reached);
        icon.SetCrownRequirement(Archives.GetNumCrownsNeededForTrophy(icon.trophyType, month), Archives.GetMaxNumCrownsForMonth(month), progressBar);
    }

    static void Celebrate(KTRTrophyIcon icon)
    {
        icon.PlayEarnedAnimation();
        KTRCoreAudioHooks.instance.trophyEarnedOnMeter.Play();
    }
}
