using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Celebrations;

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
    const float SPARKLE_END_DELAY = 0.3f;
    const float DISMISS_PAUSE_DURATION = 1.5f;
    const int SparksOnMeter = 30;

    // The crown is on its way to a place, or has arrived there. It keeps to it also when the window changes meanwhile.
    Picture? place;
    Vector3 start;
    float startSize, progress;

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;

    KTRDailyChallengesEndGameCalendar Calendar => Victory.calendar;
    Picture DayCrown => Calendar.calendar.GetDayIconForDate(day).crownImage;

    public override float GetDuration() => Victory.victoryAnimation.Find(KTRDailyChallengeVictoryAnimation.CLIP_HALF_A_ANIM)!.Length + 2
        + Victory.victoryAnimation.Find(KTRDailyChallengeVictoryAnimation.CLIP_HALF_B_ANIM)!.Length;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (!place.Exists()) return;

        Victory.iconRoot.Position = Vector3.Lerp(start, place.Transform.Position, progress);
        Victory.iconRoot.LocalScale = new(new(float.Lerp(startSize, place.Rect.Size.Y / DailyVictoryView.IconSize, progress)), 1);
    }

    protected override void Play()
    {
        UIManager.instance.ShowHUD(false);
        Sounds.crownAppear.Play();
        Victory.SetCrownView(KTRDailyChallengesManager.instance.archives.GetStatusForDay(day));
        Run(Victory.MakeTweener(KTRDailyChallengeVictoryAnimation.CLIP_HALF_A_ANIM, ShowCalendar));
    }

    void ShowCalendar()
    {
        // In a wide window the calendar covers the line.
        if (!UIManager.isPortrait) UIManager.instance.SetTapToSkipVisibility(false);
        Calendar.Object.Active = true;
        Calendar.ShowBefore(day);
        Run(UIManager.instance.CreateTweener(Calendar.Transform, Presentations.Popup.presentParameters, onComplete: DropCrown)!);
    }

    void DropCrown()
    {
        Sounds.crownDrop.Play();
        Fly(DayCrown, new(CROWN_TO_CALENDAR_ANIMATION_DURATION, OnComplete: LandOnDay));
    }

    void LandOnDay()
    {
        Calendar.calendar.Refresh();
        Victory.Sparkle();
        Run(Animate("anim_calendar_crown_pulse", GoToMeter));
    }

    void GoToMeter() => Wait(CROWN_TO_TROPHY_METER_ANIMATION_DELAY, () =>
        Fly(Calendar.trophyMeter.crownIcon, new(CROWN_TO_TROPHY_METER_ANIMATION_DURATION, Easing: Easing.SineIn, OnComplete: ReachMeter)));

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
        ghost.Color = Color.White;
        ghost.Transform.LocalScale = Victory.iconRoot.LocalScale;
        var start = ghost.Transform.Position = Victory.iconRoot.Position;
        var sparks = 0;
        Run(new KTRGenericTweener(
            progress =>
            {
                ghost.Transform.Position = Vector3.Lerp(start, Calendar.trophyMeter.GetParticleEffectTargetPosition(), progress);
                Victory.SparkleAlong(ghost.Transform, (int)(progress * SparksOnMeter) - sparks);
                sparks = (int)(progress * SparksOnMeter);
            },
            new(GHOST_CROWN_POSITION_ANIMATION_DURATION, Easing: Easing.QuadIn, OnComplete: FillMeter)));
    }

    // The shadow rests at the end of the bar while that begins to grow.
    void FillMeter()
    {
        Run(new PictureAlphaTweener(0, Victory.ghostCrown, new(GHOST_CROWN_FADE_OUT_ANIMATION_DURATION, SPARKLE_END_DELAY)));
        Run(Calendar.trophyMeter.AnimateState(day, () => Wait(DISMISS_PAUSE_DURATION, Leave)));
    }

    // A trophy takes the calendar's place in the same night.
    void Leave()
    {
        Run(UIManager.instance.CreateTweener(Calendar.Transform, Presentations.Popup.dismissParameters, onComplete: isTrophyNext ? Finish : null)!);
        if (!isTrophyNext) Finish();
    }

    KTREngineAnimationTweener Animate(string clip, Action? then) =>
        new(Victory.iconAnimation, Victory.iconAnimation.Find(clip), new(KTREngineAnimationTweener.ClipLength, OnComplete: then));

    /// <summary>Until the crown covers the other picture, wherever that stands by then.</summary>
    void Fly(Picture newPlace, TweenTiming timing)
    {
        (place, start, startSize, progress) = (newPlace, Victory.iconRoot.Position, Victory.iconRoot.LocalScale.X, 0);
        Run(new KTRGenericTweener(reached => progress = reached, timing));
    }
}
