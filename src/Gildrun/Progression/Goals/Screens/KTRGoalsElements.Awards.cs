/*
 * Plays the awards on one layout and sets their end state on any. Each Animate method has a Show
 * method that stops what still runs and leaves the final look. The controller animates only the
 * displayed layout but calls Show on them all, also after a step that ran to its end, so Show must
 * work where nothing was animated.
 */
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Progression;

// Stars light up, and the chest shines.
public sealed partial class KTRGoalsElements
{
    const float SecondsBetweenStars = 0.16f, GlowLead = 0.083f;
    const float BonusFadeDelay = 0.66f, BonusGlowDelay = 0.916f;
    const float ChestSwell = 1.2f;

    KTRCountdownTimer? bonusFadeTimer;

    /// <summary>Leaves this much of the screen free for what lies over it.</summary>
    public void MakeRoom(float above, float below) =>
        presentationTarget!.Object.Parent!.Get<LineGroup>()!.Padding = new(Style.ScreenMargin, below + Style.Tight, Style.ScreenMargin, above + Style.Tight);

    public void AnimateGoalCompletion(int slot, Action then)
    {
        stars[slot].AnimateCompletion();
        goalViews[slot].AnimateGoalCompletion(then);
    }

    /// <summary>The end of that, at once.</summary>
    public void ShowGoalCompletion(int slot)
    {
        stars[slot].Settle();
        stars[slot].SetChecked(true);
        goalViews[slot].CancelAnimateGoalCompletion();
        goalViews[slot].SetViewChecked(true);
    }

    public void AnimateBonusAchieved()
    {
        for (var i = 0; i < stars.Count; i++)
        {
            stars[i].glow.Play(0.5f, SecondsBetweenStars * i);
            stars[i].Pulse(SecondsBetweenStars * i + GlowLead);
        }
        // The chest starts to swell at 0.916 - 0.66 = 0.256 s and is largest at 0.916 s, just as
        // its glow begins.
        bonusGlow.Play(0.66f, BonusGlowDelay);
        bonusCoinIconTransform.ScaleTo(ChestSwell, BonusFadeDelay, Easing.QuadOut, BonusGlowDelay - BonusFadeDelay,
            then: () => bonusCoinIconTransform.ScaleTo(1, BonusFadeDelay));
        bonusFadeTimer = KTRTimerManager.instance.StartCountdownTimer(BonusFadeDelay, _ => SetBonusAchieved(true, animated: true));
        KTRCoreAudioHooks.instance.goalBonus.Play();
    }

    /// <summary>The end of that, at once.</summary>
    public void ShowBonusAchieved()
    {
        // Null on a layout that did not play the animation.
        bonusFadeTimer?.Stop();
        bonusCoinIconTransform.ScaleTo(1, 0);
        bonusGlow.Stop();
        foreach (var star in stars) star.Settle();
        // In the middle of a fade both texts are active, so this does not return early but jumps
        // to the end.
        SetBonusAchieved(true, animated: false);
    }
}
