/*
 * Plays the crown's way from the victory view to its day in the calendar and on to the trophy
 * meter. The steps form a chain in which the end of one movement or pause starts the next, from
 * Play through to Leave, which ends in Finish. They share the view's crown and its ghost, so each
 * step begins where the one before left these. Movements are started through the base class's Run,
 * which lets a cancelled sequence stop them.
 */
using Gildrun.Daily;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Customization;

/// <summary>The crown of a won day lands on its place in the calendar, and goes on into the month's trophy meter.</summary>
/// <param name="isTrophyNext">The trophy's step goes on in the same place.</param>
public sealed class KTRCrownVictoryAnimationSequence(DateTime day, bool isTrophyNext, KTRDailyChallengeVictoryAnimation victoryUI)
    : KTRDailyChallengeVictoryAnimationSequence(victoryUI)
{
    const float CROWN_TO_CALENDAR_ANIMATION_DURATION = 0.5f;
    const float CROWN_TO_TROPHY_METER_ANIMATION_DURATION = 0.5f;
    const float CROWN_TO_TROPHY_METER_ANIMATION_DELAY = 0.6f;
    const float CROWN_FADE_OUT_ANIMATION_DURATION = 0.2f;
    const float GHOST_CROWN_POSITION_ANIMATION_DURATION = 0.7f;
    const float GHOST_CROWN_POSITION_ANIMATION_DELAY = 0.6f;
    const float GHOST_CROWN_FADE_OUT_ANIMATION_DURATION = 0.2f;
    const float DISMISS_PAUSE_DURATION = 1.5f;

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    KTRDailyChallengesEndGameCalendar Calendar => Victory.calendar;
    Picture DayCrown => Calendar.calendar.GetDayIconForDate(day).crownImage;

    /// <summary>
    /// Made up of the two clips' lengths and 2 more, not of the durations above, so changing those
    /// doesn't change this. Both clips have to exist.
    /// </summary>
    public override float GetDuration() => Victory.victoryAnimation.Find(KTRDailyChallengeVictoryAnimation.CLIP_HALF_A_ANIM)!.Length + 2
        + Victory.victoryAnimation.Find(KTRDailyChallengeVictoryAnimation.CLIP_HALF_B_ANIM)!.Length;

    protected override void Play()
    {
        Sounds.crownAppear.Play();
        Victory.SetCrownView(KTRDailyChallengesManager.instance.archives.GetStatusForDay(day));
        Run(Victory.MakeTweener(KTRDailyChallengeVictoryAnimation.CLIP_HALF_A_ANIM, ShowCalendar));
    }

    void ShowCalendar()
    {
        Calendar.Object.Active = true;
        Calendar.ShowBefore(day);
        // The crown waits for the calendar to finish coming in before it drops.
        Run(UIManager.instance.CreateTweener(Calendar.Transform, Presentations.Popup.presentParameters, onComplete: DropCrown)!);
    }

    void DropCrown()
    {
        Sounds.crownDrop.Play();
        Fly(Victory.iconRoot, DayCrown, new(CROWN_TO_CALENDAR_ANIMATION_DURATION, Easing: Easing.QuadIn, OnComplete: LandOnDay));
    }

    void LandOnDay()
    {
        // Not refreshed earlier, so that the day changes as the crown arrives.
        Calendar.calendar.Refresh();
        Victory.Sparkle();
        Run(Animate("anim_calendar_crown_pulse", GoToMeter));
    }

    void GoToMeter() => Fly(Victory.iconRoot, Calendar.trophyMeter.crownIcon,
        new(CROWN_TO_TROPHY_METER_ANIMATION_DURATION, CROWN_TO_TROPHY_METER_ANIMATION_DELAY, Easing.SineIn, ReachMeter));

    /// <summary>
    /// The number, the sound, the bar's clip and the fading start together. The clip has nothing to
    /// follow it; the chain goes on through the Wait alone. The fade takes 0.2 of its 0.6, so the
    /// crown is gone before the ghost sets out.
    /// </summary>
    void ReachMeter()
    {
        Calendar.trophyMeter.UpdateCounterLabel(day);
        Sounds.dcNumberIncrease.Play();
        Run(Animate("anim_calendar_crown_trophy_bar", null));
        Run(new PictureAlphaTweener(0, Victory.iconView, new(CROWN_FADE_OUT_ANIMATION_DURATION)));
        Wait(GHOST_CROWN_POSITION_ANIMATION_DELAY, MoveAlongMeter);
    }

    // The crown itself has gone into the number; its shadow takes the bar along.
    void MoveAlongMeter()
    {
        Sounds.crownMoveOnMeter.Play();
        var ghost = Victory.ghostCrown;
        ghost.Object.Active = true;
        // FillMeter fades the ghost to nothing, so it must be made opaque again before it is used.
        ghost.Color = Color.White;
        ghost.Transform.LocalScale = Victory.iconRoot.LocalScale;
        // The crown's picture has faded, but its root still stands at the meter, and the ghost
        // takes over from there in the same size.
        var start = ghost.Transform.Position = Victory.iconRoot.Position;
        Run(new KTRGenericTweener(
            progress => ghost.Transform.Position = Vector3.Lerp(start, Calendar.trophyMeter.GetParticleEffectTargetPosition(), progress),
            new(GHOST_CROWN_POSITION_ANIMATION_DURATION, Easing: Easing.QuadIn, OnComplete: FillMeter)));
    }

    void FillMeter()
    {
        Run(new PictureAlphaTweener(0, Victory.ghostCrown, new(GHOST_CROWN_FADE_OUT_ANIMATION_DURATION)));
        // The pause before leaving starts when the meter is done, not when the ghost has faded.
        Run(Calendar.trophyMeter.AnimateState(day, () => Wait(DISMISS_PAUSE_DURATION, Leave)));
    }

    /// <summary>
    /// With a trophy to come only the calendar goes, as the next step uses the same place;
    /// otherwise the view plays its closing half. Either way Finish hides the view and reports the
    /// end.
    /// </summary>
    void Leave() => Run(Victory.MakeTweener(
        isTrophyNext ? KTRDailyChallengeVictoryAnimation.CalendarLeaves : KTRDailyChallengeVictoryAnimation.CLIP_HALF_B_ANIM, Finish));

    /// <summary>
    /// Runs for the clip's own length. Pass null when nothing is to follow.
    /// </summary>
    KTREngineAnimationTweener Animate(string clip, Action? then) =>
        new(Victory.iconAnimation, Victory.iconAnimation.Find(clip), new(KTREngineAnimationTweener.ClipLength, OnComplete: then));

    /// <summary>Until it covers the other picture, wherever that stands by then.</summary>
    void Fly(Transform crown, Picture place, TweenTiming timing)
    {
        // The start is read once, at the call and so before any delay, while the target is read
        // again at each step.
        var (start, size) = (crown.Position, crown.LocalScale.X);
        Run(new KTRGenericTweener(progress =>
        {
            crown.Position = Vector3.Lerp(start, place.Transform.Position, progress);
            // The target scale is the picture's height against the icon's size. For a picture half
            // as high, a crown of scale 1 is at 0.75 halfway and ends at 0.5. Width and height get
            // the same scale, so reading X alone is enough for the start.
            crown.LocalScale = new(new(float.Lerp(size, place.Rect.Size.Y / DailyVictoryView.IconSize, progress)), 1);
        }, timing));
    }
}
