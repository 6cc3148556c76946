/*
 * Adds the progression bar to the words of praise: the header tells the experience won, the
 * subheader the reasons. The base class runs the words while the bar is shown, and once the bar
 * reports back the experience starts to fly from the words into it. Natural end and cancel both go
 * through EndBar, which settles the bar and hides it.
 */
using Gildrun.CardGame;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Celebrations;

/// <summary>Says how much experience a win has brought, and why, while it flies into its bar.</summary>
public sealed class KTRVictoryExperienceAnimationSequence(KTRVictoryAnimation victoryUI, KTRGameWonExpResult result) : KTRVictoryAnimationSequence(
    victoryUI, KTRLocalization.Get(LocKey.KTR.ADD_XP, result.GetTotalExpApplied().ToDelimitedString()), GetBonusXPString(result), gotNewRecord: false)
{
    /// <summary>
    /// Set once the step is ending, because the bar's callback may come only after that and must
    /// not start a flight then.
    /// </summary>
    bool isStopping;

    public override bool canBeAutoSkipped => false;

    protected override bool IsLong => result.HasExtraBonus();

    static UIManager Hud => UIManager.instance;

    /// <summary>A line for each reason that the player is told.</summary>
    public static string GetBonusXPString(KTRGameWonExpResult result) => string.Join('\n',
        from bonus in result.bonusesApplied
        where KTRGameWonExpResult.IsPriorityBonus(bonus.type)
        orderby bonus.type
        select KTRLocalization.Get(bonus.type switch
        {
            // One line per bonus in enum order, joined by line breaks; with no priority bonus the
            // text is empty. Any priority type not named here gets the booster's text.
            KTRGameWonExpResult.BonusType.FirstWinOfTheDay => LocKey.KTR.BONUS_EXP_EARNED_FIRST_WIN_OF_THE_DAY,
            KTRGameWonExpResult.BonusType.FifthWinOfTheDay => LocKey.KTR.BONUS_EXP_EARNED_FIFTH_WIN_OF_THE_DAY,
            KTRGameWonExpResult.BonusType.TenthWinOfTheDay => LocKey.KTR.BONUS_EXP_EARNED_TENTH_WIN_OF_THE_DAY,
            _ => LocKey.KTR.VKM_BONUS_EXP_HAS_DOUBLE_XP_BOOSTER,
        }));

    public override void StartSequence(Action? onComplete)
    {
        base.StartSequence(onComplete);
        Hud.ShowProgressionUI(withInteraction: false, () =>
        {
            if (!isStopping) Hud.StartProgressionAnimation(VictoryUI.particleSpawnPos, result.GetTotalExpApplied());
        });
        if (result.HasExtraBonus()) KTRCoreAudioHooks.instance.bonusXPMessageSound.Play();
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        base.CancelSequence(performCallback, immediate);
        Hud.CancelProgressionAnimations(useOnCompleteCallback: false);
        EndBar();
    }

    protected override void OnAnimationComplete()
    {
        // Comes before the base call, which may start the next step at once. KTRLevelUpSequence,
        // for one, shows the same bar in its start, and hiding it afterwards would take it away
        // again.
        EndBar();
        base.OnAnimationComplete();
    }

    void EndBar()
    {
        isStopping = true;
        KTRProgressionManager.instance.DequeueProgressionDeltaQueue();
        Hud.progressionBarController.ReloadView();
        Hud.HideProgressionUI();
    }
}
