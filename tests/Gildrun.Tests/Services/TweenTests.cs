/*
 * Steps KTRTweenManager by hand and checks where things stand and which callbacks came. Update
 * passes a chosen time to the manager, X reads the rounded position of the shared thing, and notes
 * keeps the callbacks in their order. A started tweener lets its first update pass without moving,
 * which is why many tests call Update(0) before the time they measure. xUnit makes a new instance
 * for each test case, so stage, thing and notes start afresh.
 */
using Gildrun.Services;
using static Gildrun.Services.KTRTweenerBase;

namespace Gildrun.Tests.Services;

public sealed class TweenTests : IDisposable
{
    readonly GameStage stage = new();
    readonly Transform thing = new SceneObject("Thing").Transform;
    readonly List<string> notes = [];

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Rounding to three places takes away float errors, so positions can be compared exactly.
    /// </summary>
    float X => MathF.Round(thing.LocalPosition.X, 3);

    /// <summary>
    /// The way starts at x = 1, not 0: Move(11, 1) covers ten units and stands at 6 after half its
    /// time.
    /// </summary>
    KTRPositionTweener Move(float to, float seconds, float delay = 0, TweenEasing easing = TweenEasing.Linear, PlayStyle style = PlayStyle.Once) =>
        new(Vector3.UnitX, new(to, 0, 0), thing, new(seconds, delay, easing, () => notes.Add("done"), style));

    static void Update(float seconds) => KTRTweenManager.instance.DoUpdate(new(seconds, seconds));

    [Fact]
    public void A_tweener_shows_its_start_at_once_and_rests_in_its_first_update()
    {
        Move(11, 1).Start();
        Assert.Equal(1, X);
        // These 0.2 seconds do not count, as it is the first update. The next 0.5 give 1 + 10 *
        // 0.5 = 6, and the last 0.6 go past the end, where the value is held at 11.
        Update(0.2f);
        Assert.Equal(1, X);
        Update(0.5f);
        Assert.Equal(6, X);
        Update(0.6f);
        Assert.Equal(11, X);
        Assert.Equal(["done"], notes);
    }

    [Fact]
    public void What_a_frame_has_left_after_a_delay_is_not_lost()
    {
        Move(11, 1, delay: 0.5f).Start();
        // With a delay the start value 1 is not applied yet, so the thing keeps its own place at
        // 0.
        Assert.Equal(0, X);
        Update(0);
        Update(0.3f);
        Assert.Equal(0, X);
        // Together 0.6 seconds have passed, 0.1 more than the delay, and that rest moves the thing
        // to 1 + 10 * 0.1 = 2.
        Update(0.3f);
        Assert.Equal(2, X);
    }

    [Theory]
    [InlineData(0, PlayStyle.Once, 11)]
    [InlineData(0.5f, PlayStyle.PingPongOnce, 1)]
    public void A_tweener_ends_exactly_at_its_end(float seconds, PlayStyle style, float end)
    {
        Move(11, seconds, style: style).Start();
        // The first of the twelve updates does not count, which leaves 1.1 seconds: enough for the
        // way there and back at 0.5 each. The callback must come once, not at the turn as well.
        for (var i = 0; i < 12; i++) Update(0.1f);
        Assert.Equal(end, X);
        Assert.Equal(["done"], notes);
    }

    [Fact]
    public void A_callback_may_start_stop_and_fail_while_the_manager_walks()
    {
        var second = Move(5, 1);
        var first = new KTRGenericTweener(0, () =>
        {
            // This removes a tweener that is started but has not had its turn, while the manager
            // is in the middle of its update. It must jump to 5 and note "done" at once; "third"
            // then follows although this callback throws, so the exception may not leave DoUpdate
            // or end its work.
            second.Remove(tweenValueToEnd: true, callOnComplete: true);
            new KTRGenericTweener(0, () => notes.Add("third")).Start();
            throw new InvalidOperationException("A callback that fails");
        });
        first.Start();
        second.Start();
        for (var i = 0; i < 3; i++) Update(0.1f);
        Assert.Equal(["done", "third"], notes);
        Assert.Equal(5, X);
    }

    /// <summary>
    /// Some values are not what one expects: ExpoIn starts at 2^-10 instead of 0, BackIn first
    /// swings below 0, and an undefined easing is treated as linear.
    /// </summary>
    [Theory]
    [InlineData(TweenEasing.QuadInOut, 0.5f, 0.5f)]
    [InlineData(TweenEasing.BackInOut, 0.5f, 0.5f)]
    [InlineData(TweenEasing.ExpoIn, 0, 0.0009765625f)]
    [InlineData(TweenEasing.ElasticOut, 1, 1)]
    [InlineData(TweenEasing.ElasticInOut, 0, 0)]
    [InlineData(TweenEasing.BackIn, 0.3f, -0.0802f)]
    [InlineData((TweenEasing)99, 0.3f, 0.3f)]
    public void Easings_have_their_known_values(TweenEasing easing, float at, float value) => Assert.Equal(value, EaseValue(easing, at), 4);

    [Fact]
    public void A_sequence_is_over_with_its_last_tweener()
    {
        var sequence = new KTRTweenSequenceController { onSequenceCompleted = (cancelled, undo) => notes.Add($"{cancelled} {undo}") };
        sequence.AddTweener(new KTRGenericTweener(0.1f, null));
        sequence.AddTweener(Move(3, 0.4f));
        // The tweeners of a sequence run side by side, so the total is the longest of 0.1 and 0.4,
        // not their sum.
        Assert.Equal(0.4f, sequence.CalculateTotalDuration());
        sequence.StartSequence();
        for (var i = 0; i < 8; i++) Update(0.1f);
        Assert.Equal(["done", "False False"], notes);
        Assert.False(sequence.isPlaying);

        sequence.StartSequence();
        Assert.Equal("False False", notes[^1]);
    }

    [Fact]
    public void Tweeners_are_found_by_what_they_move()
    {
        Move(5, 1).Start();
        Assert.True(KTRTweenManager.instance.HasTweenersForTarget(thing));
        // No update runs before the checks: the removal itself sets the end value and calls the
        // callback.
        KTRTweenManager.instance.RemoveTweenersForTarget(thing, tweenValueToEnd: true, callOnComplete: true);
        Assert.Equal(5, X);
        Assert.Equal(["done"], notes);
        Assert.False(KTRTweenManager.instance.HasTweenersForTarget(thing));
    }

    [Fact]
    public void A_movement_takes_the_place_of_the_running_one_and_begins_where_that_stands()
    {
        thing.MoveTo(new(10, 0, 0), 1, then: () => notes.Add("arrived"));
        Update(0);
        Update(0.6f);
        // The first movement stands at 6 here. The second goes from there to 0 in 0.5 seconds, so
        // it is at 3 after half of that. "arrived" must not be noted, since its movement was
        // replaced before its end.
        thing.MoveTo(Vector3.Zero, 0.5f, then: () => notes.Add("back"));
        Assert.Equal(6, X);
        Update(0);
        Update(0.25f);
        Assert.Equal(3, X);
        Update(0.5f);
        Assert.Equal(0, X);
        Assert.Equal(["back"], notes);
    }

    [Fact]
    public void What_bounces_or_shakes_again_rests_where_it_belongs()
    {
        thing.LocalScale = new(2, 2, 1);
        thing.MoveTo(new(8, 0, 0), 1);
        // Each round starts while the last bounce and shake are 0.3 seconds under way, so the
        // thing is out of shape and place. If a new effect took that for the state of rest, the
        // scale would not return to 2 nor the position to 8.
        for (var i = 0; i < 3; i++)
        {
            thing.Bounce(1);
            thing.Shake(Vector3.UnitX, 2, 1);
            Update(0);
            Update(0.3f);
        }
        Update(1);
        Assert.Equal(new(2, 2, 1), thing.LocalScale);
        Assert.Equal(8, X);
    }

    [Fact]
    public void What_bounces_again_and_again_still_rests_where_it_belongs()
    {
        GoOn();
        Update(0);
        Update(0.3f);
        thing.Bounce(1);
        Update(0);
        Update(1.1f);
        Assert.Equal(Vector3.One, thing.LocalScale);

        // The bounce passes this method on as its own callback, so one that ends would start the
        // next. The plain bounce above takes its place after 0.3 of 1 second and has to come to
        // rest at the normal scale.
        void GoOn() => thing.Bounce(1, then: GoOn);
    }

    [Fact]
    public void A_picture_that_fades_while_it_changes_its_colour_stays_away()
    {
        var picture = SceneObject.ForInterface("Picture").Add<Picture>();
        picture.ColorTo(Color.Black, 1);
        Update(0);
        // The fade is over after 0.2 seconds, while the colour goes on changing until 1. Those
        // later updates must not write the old alpha back.
        picture.FadeTo(0, 0.2f);
        for (var i = 0; i < 12; i++) Update(0.1f);
        Assert.Equal(0, picture.Color.A);
    }

    [Fact]
    public void A_movement_takes_over_from_one_that_was_reset_in_its_last_frame()
    {
        var mover = thing.MoveTo(new(5, 0, 0), 0.1f)!;
        Update(0);
        Update(0.2f);
        mover.Reset();
        thing.MoveTo(new(8, 0, 0), 0.1f);
        Update(0);
        Update(0.2f);
        Assert.Equal(8, X);
    }

    [Fact]
    public void A_label_counts_on_from_what_it_shows()
    {
        var label = SceneObject.ForInterface("Score").Add<Label>();
        label.Text = 1000.ToDelimitedString();
        // This count is still waiting for its delay when the next one replaces it. The label then
        // goes from the 1000 it shows to 2000 and reads 1500 half way.
        label.CountTo(5000, 1, delay: 1);
        label.CountTo(2000, 1);
        Update(0);
        Update(0.5f);
        Assert.Equal(1500.ToDelimitedString(), label.Text);
        label.CountTo(0, 0);
        Update(0.2f);
        Assert.Equal("0", label.Text);
    }

    [Fact]
    public void A_cancelled_sequence_stands_still_and_can_start_again()
    {
        var sequence = new KTRTweenSequenceController { onSequenceCompleted = (cancelled, _) => notes.Add($"cancelled {cancelled}") };
        var mover = Move(11, 1);
        mover.onTweenCleanup += _ => notes.Add("clean");
        sequence.AddTweener(mover);
        sequence.StartSequence();
        Update(0);
        Update(0.5f);
        // Half way the thing stands at 6 and stays there during the further updates. The clean-up
        // runs before the sequence reports its end, and "done" is not noted, because the tweener
        // did not complete.
        sequence.CancelSequence();
        for (var i = 0; i < 3; i++) Update(0.5f);
        Assert.Equal(6, X);
        Assert.Equal(["clean", "cancelled True"], notes);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_sequence_is_over_when_others_have_stopped_its_last_tweener(bool hasRun)
    {
        var sequence = new KTRTweenSequenceController();
        var mover = Move(11, 1);
        sequence.AddTweener(mover);
        sequence.StartSequence();
        if (hasRun) Update(0);
        mover.Remove();
        // The sequence notices the removal in an update, so one is needed before the check, also
        // when the tweener had none before.
        Update(0);
        Assert.False(sequence.isPlaying);
    }

    [Fact]
    public void A_tweener_may_start_again_in_the_frame_in_which_it_ended()
    {
        var mover = Move(11, 0.5f);
        mover.Start();
        Update(0);
        Update(1);
        // Reset and Start follow with no update after the one that ended the tweener. The new run
        // must begin at 1 again and stand at 6 after 0.25 of its 0.5 seconds.
        mover.Reset();
        mover.Start();
        Update(0);
        Update(0.25f);
        Assert.Equal(6, X);
    }

    [Fact]
    public void A_clean_up_that_fails_disturbs_no_later_frame()
    {
        var failing = new KTRGenericTweener(0, null);
        failing.onTweenCleanup += _ => throw new InvalidOperationException("A clean-up that fails");
        failing.Start();
        Update(0);
        Move(11, 1).Start();
        Update(0);
        // The first update of the movement was the one before, so these five make 0.5 seconds. A
        // smaller value would show that the failed clean-up cost later frames their time.
        for (var i = 0; i < 5; i++) Update(0.1f);
        Assert.Equal(6, X);
    }
}
