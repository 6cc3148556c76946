/*
 * Shows a barrier below a level, made of one whole picture, two hidden halves and a countdown.
 * Init must run first, since it creates the pictures and stores the callback; SetBlockedLevel then
 * places the barrier, and SetUnblockTime starts the countdown that EachFrame keeps up to date.
 * When time is up only the callback runs: the barrier breaks when PlayUnblockAnimation is called.
 * Afterwards everything is reset, so the same object can block another level.
 */
using System.Text;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Maps;

/// <summary>A barrier across the way to a locked level, with the time after which it opens.</summary>
public sealed class KTREventsHubSagaMapBlocker : Component, IEachFrame
{
    const float blockAnimationDuration = 0.4f, BreakTime = 0.55f, FadeTime = 0.25f;

    // From the middle of the level.
    const float Below = 170;

    // The middle of the beam.
    static readonly Vector2 Beam = new(384, 132);

    // Where the halves fall to.
    static readonly Vector3 Fallen = new(150, -40, 0);
    const float Turn = 20;

    static readonly Vector2 TimerArea = new(300, 84);

    // From the middle of the beam; aside from the marker, which waits at the level before.
    const float TimerBelow = 112, TimerAside = 140;

    /// <summary>
    /// Kept and cleared for each frame, so that no new builder is needed.
    /// </summary>
    readonly StringBuilder timerStringBuilder = new();
    SpriteRenderer whole = null!;
    SpriteRenderer[] halves = [];
    SceneObject timer = null!;
    TextRenderer timerText = null!;
    /// <summary>
    /// Has a meaning only while the timer is active.
    /// </summary>
    DateTime unblockTime;
    Action onBlockerTimerReachedZero = null!;

    internal void Init(MapPictures pictures, Action timeIsUp)
    {
        onBlockerTimerReachedZero = timeIsUp;
        whole = Object.AddPicture("Barrier", pictures.Part("blocker", Beam), MapOrder.Blocker);
        halves = [AddHalf("left"), AddHalf("right")];
        timer = Object.AddPicture("Timer", pictures.Part("blocker-timer"), MapOrder.Blocker).Object;
        timerText = timer.Add<TextRenderer>(static text =>
            (text.Order, text.Area, text.Style, text.Color) = (MapOrder.Blocker, TimerArea, Style.NumberText with { Align = TextAlign.Center }, Style.Ivory));
        ResetBlocker();

        SpriteRenderer AddHalf(string side) => Object.AddPicture(side, pictures.Part($"blocker-{side}", Beam), MapOrder.Blocker);
    }

    /// <param name="level">None below 1.</param>
    public void SetBlockedLevel(int level)
    {
        Object.Active = level > 0;
        if (level <= 0) return;

        var place = MapPlan.PlaceOf(level);
        Transform.LocalPosition = new(place - new Vector2(0, Below), 0);
        // The sign moves the timer away from the level before: if that lies to the left, the timer
        // stands 140 to the right. With both at the same X the sign is 0 and the timer is centred.
        timer.Transform.LocalPosition = new(TimerAside * MathF.Sign(place.X - MapPlan.PlaceOf(level - 1).X), -TimerBelow, 0);
    }

    /// <summary>
    /// A time already past is allowed: the next frame shows zero and runs the callback.
    /// </summary>
    public void SetUnblockTime(DateTime time)
    {
        unblockTime = time;
        timer.Active = true;
    }

    public void CancelUnblockTimer() => timer.Active = false;

    public FrameTask PlayUnblockAnimation() => Run(Break());

    /// <summary>Puts it up.</summary>
    public void PlayBlockAnimation()
    {
        Transform.LocalScale = new(0, 0, 1);
        Transform.ScaleTo(1, blockAnimationDuration, Easing.BackOut);
    }

    void IEachFrame.EachFrame()
    {
        if (!timer.Active) return;

        var left = unblockTime - KTRDateTime.Now;
        timerStringBuilder.Clear();
        // Whole seconds are cut off, not rounded, so the last 0.9 seconds already read as zero;
        // Max keeps a late frame from showing a negative time.
        KTRLocalization.AppendTimeStringHours(Math.Max(0, (int)left.TotalSeconds), timerStringBuilder);
        // The text is set only when it differs, which is far less often than once a frame.
        if (!timerStringBuilder.Equals(timerText.Text)) timerText.Text = timerStringBuilder.ToString();
        if (left > TimeSpan.Zero) return;

        // Stopped before the callback, so that it runs once, and so that a new time set within it
        // is not switched off again.
        CancelUnblockTimer();
        onBlockerTimerReachedZero.InvokeNullCheck();
    }

    IEnumerator<Wait> Break()
    {
        CancelUnblockTimer();
        KTRCoreAudioHooks.instance.sagaMapBlockerBreak.Play();
        whole.Enabled = false;
        for (var i = 0; i < halves.Length; i++)
        {
            // Gives -1 for the left half and 1 for the right: the left one moves to X -150 and
            // turns by 20, the right one to 150 and by -20.
            var side = i * 2 - 1;
            halves[i].Enabled = true;
            halves[i].Transform.MoveTo(Fallen with { X = Fallen.X * side }, BreakTime, Easing.CubeOut);
            halves[i].Transform.TurnTo(new(0, 0, -Turn * side), BreakTime, Easing.CubeOut);
        }
        // The fade waits until the halves have fallen.
        new KTRGenericTweener(Fade, new(FadeTime, BreakTime)).Start();
        // Covers fall and fade, 0.55 + 0.25 = 0.8 seconds; a reset any sooner would put the whole
        // barrier back in sight of the falling halves.
        yield return Wait.Seconds(BreakTime + FadeTime);

        ResetBlocker();
    }

    void Fade(float part)
    {
        foreach (var half in halves) half.Color = Color.White.WithAlpha(1 - part);
    }

    /// <summary>
    /// Leaves the timer off, the barrier whole and the halves hidden, opaque and back in place,
    /// ready for the next break.
    /// </summary>
    void ResetBlocker()
    {
        CancelUnblockTimer();
        whole.Enabled = true;
        foreach (var half in halves)
        {
            (half.Enabled, half.Color) = (false, Color.White);
            half.Transform.MoveTo(default, 0);
            half.Transform.TurnTo(default, 0);
        }
    }
}
