/*
 * Shows one line of the results table, with numbers that count up to a ticking sound and a star
 * for a personal record. Configure resets the row and starts the counts, each with its own tick
 * timer if sound is wanted. StartStarRotation comes after Configure, which hides the star. At most
 * one tweener is kept for the star, and the list of timers tells which counts are still ticking.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Shows a line of the results table.</summary>
public sealed class KTRResultsElementsRow : Component
{
    const float CountUpDelay = 0.55f;
    const float VALUE_COUNT_UP_DURATION = 1;
    const float VALUE_COUNT_UP_END_BOUNCE_DURATION = 0.15f;
    const float VALUE_COUNT_UP_END_BOUNCE_SCALE_AMOUNT = 1.4f;
    const float SCORE_COUNT_UP_AUDIO_INTERVAL_TIME = 0.08f;

    public Label rowTitle = null!;
    public Label leftColumnValue = null!;
    public Label rightColumnValue = null!;
    public Label leaderboardRanking = null!;

    /// <summary>Plays its own clip when it appears.</summary>
    public ClipPlayer personalRecordStar = null!;

    /// <summary>Of all labels, without and with a rank.</summary>
    public Color normalColor = Color.White;
    public Color highlightedColor = Color.White;

    /// <summary>
    /// What moves the star now: first its appearance, then its turn.
    /// </summary>
    KTRTweenerBase? starRotationTweener;
    // One for each column that counts.
    readonly List<KTRTimerBase> scoreCountUpAudioTimers = [];
    bool shouldPlayScoreAudio;

    public void Configure(KTRResultDataRow row, bool playScoreAudio)
    {
        // A row can be filled again while it still counts; the old timers would otherwise tick on.
        StopTicking();
        rowTitle.Text = row.title;
        // Without both clips there is no sound at all, neither ticks nor the closing one.
        shouldPlayScoreAudio = playScoreAudio && Hooks.resultsScoreCountUp.clip.Exists() && Hooks.resultsScoreCountUpDone.clip.Exists();
        Show(leftColumnValue, row.leftValue);
        Show(rightColumnValue, row.rightValue);
        personalRecordStar.Object.Active = false;

        var hasRank = row.leaderboardRank != KTRResultDataRow.NoRank;
        leaderboardRanking.Object.Active = hasRank;
        if (hasRank) leaderboardRanking.Text = KTRLocalization.Get(LocKey.KTR.LEADERBOARD_RANK, row.leaderboardRank);
        // The colour is set in both cases, so that a row used again loses the highlight of an
        // earlier rank.
        foreach (var label in (ReadOnlySpan<Label>)[rowTitle, leftColumnValue, rightColumnValue, leaderboardRanking])
            label.Color = hasRank ? highlightedColor : normalColor;
    }

    public void SetVisible(bool visible) => Object.Active = visible;

    /// <summary>Puts the star of a personal record in the place of the rank; it appears, and turns from then on.</summary>
    public void StartStarRotation(float rotationDuration)
    {
        personalRecordStar.Object.Active = true;
        leaderboardRanking.Object.Active = false;
        // The turn can begin only when the clip has ended, so it starts from the completion
        // callback.
        MoveStar(new KTREngineAnimationTweener(
            personalRecordStar, null, new(KTREngineAnimationTweener.ClipLength, OnComplete: () => TurnStar(rotationDuration))));
    }

    /// <summary>
    /// Also ends the ticking, since it is the whole clean-up when the row is destroyed. It leaves
    /// the star visible.
    /// </summary>
    public void StopStarRotation()
    {
        starRotationTweener?.Remove();
        starRotationTweener = null;
        StopTicking();
    }

    protected override void OnDestroyed() => StopStarRotation();

    static KTRCoreAudioHooks Hooks => KTRAudioManager.instance.coreAudioHooks;

    /// <summary>
    /// The star may be gone when the callback comes, hence the check. A turn from 0 to -360 degrees
    /// ends where it began.
    /// </summary>
    void TurnStar(float seconds)
    {
        // Once: the window may stay open for hours.
        if (personalRecordStar.Exists())
            MoveStar(new KTRRotationTweener(Vector3.Zero, new(0, 0, -360), personalRecordStar.Transform, new(seconds)));
    }

    /// <summary>
    /// Removes the earlier tweener first, so that two never move the star together and
    /// StopStarRotation has just one to stop.
    /// </summary>
    void MoveStar(KTRTweenerBase tweener)
    {
        starRotationTweener?.Remove();
        starRotationTweener = tweener;
        tweener.Start();
    }

    void Show(Label label, KTRIResultsValue? value)
    {
        // An earlier count still running would write over the new text.
        KTRTweenManager.instance.RemoveTweenersForTarget(label);
        if (value is KTRResultsStaticValue { text: var text }) label.Text = text;
        if (value is KTRResultsTweenedValue number) CountUp(label, number);
    }

    void CountUp(Label label, KTRResultsTweenedValue number)
    {
        // Shows a formatted zero during the delay, instead of the text from before.
        label.Text = number.valueFormatter(0);
        // The callback below keeps this timer, so when two columns count, each ends its own
        // ticking.
        var ticking = shouldPlayScoreAudio ? StartTicking() : null;
        label.CountTo(number.targetValue, VALUE_COUNT_UP_DURATION, Easing.QuadOut, CountUpDelay, () =>
        {
            if (ticking is not null) EndTicking(ticking);
            label.Transform.Pulse(VALUE_COUNT_UP_END_BOUNCE_SCALE_AMOUNT, VALUE_COUNT_UP_END_BOUNCE_DURATION, Easing.QuadOut);
        }, number.valueFormatter);
    }

    KTRTimerBase StartTicking()
    {
        var timer = KTRTimerManager.instance.StartIntervalTimer(SCORE_COUNT_UP_AUDIO_INTERVAL_TIME, _ => Hooks.resultsScoreCountUp.Play());
        // Quiet until the number moves.
        timer.SetTime(SCORE_COUNT_UP_AUDIO_INTERVAL_TIME - CountUpDelay);
        scoreCountUpAudioTimers.Add(timer);
        return timer;
    }

    void EndTicking(KTRTimerBase timer)
    {
        timer.Stop();
        // The closing sound belongs to counts that ran to their end. If StopTicking has already
        // emptied the list, Remove returns false and nothing plays.
        if (scoreCountUpAudioTimers.Remove(timer)) Hooks.resultsScoreCountUpDone.Play();
    }

    /// <summary>
    /// Breaks off without the closing sound.
    /// </summary>
    void StopTicking()
    {
        foreach (var timer in scoreCountUpAudioTimers) timer.Stop();
        scoreCountUpAudioTimers.Clear();
    }
}
