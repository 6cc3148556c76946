/*
 * Drives the main loop without a real window. Stage supplies a Host that takes made-up events and
 * sizes and keeps its own time; RunFrame does one step, by default 0.1 s long, while Loop.Run goes
 * on until App.Quit. Tests send events first, run frames, and then compare the screen, the clock
 * or the notes. A Watcher component writes these notes from inside the frames, so they show what a
 * program sees and in which order.
 */
using Engine.Input;

namespace Engine.Tests.Hosting;

public sealed class LoopTests
{
    readonly Stage stage = new();
    readonly List<string> notes = [];

    sealed class Watcher : Component, IEachFrame, IAppListener
    {
        /// <summary>
        /// Must be set before the first frame or event; Watch does so while adding the component.
        /// Without State, frames leave no note and only pauses and focus changes do.
        /// </summary>
        public Action<string> Note = null!;
        public Func<string>? State;

        public void EachFrame()
        {
            if (State is not null) Note(State());
        }

        public void OnPause(bool paused) => Note($"pause {paused}");
        public void OnFocus(bool focused) => Note($"focus {focused}");
    }

    void Watch(Func<string>? state = null) => new SceneObject("Watcher").Add<Watcher>(w => (w.Note, w.State) = (notes.Add, state));

    [Fact]
    public void Quick_clicks_lose_neither_a_press_nor_a_release_nor_their_places()
    {
        Watch(() => $"{(Pointer.Button.WasPressed ? "pressed" : Pointer.Button.WasReleased ? "released" : "held")} {Pointer.Position.X}");
        // All six events wait before the first frame. A frame takes them only up to the press or
        // release it shows, and leaves the rest: the move to 10 comes after the second press and
        // so waits for the fourth frame.
        stage.Host.Send(HostEvent.Move(5, 0), HostEvent.Press, HostEvent.Release, HostEvent.Move(9, 0), HostEvent.Press, HostEvent.Move(10, 0));

        for (var i = 0; i < 4; i++) stage.RunFrame();

        Assert.Equal(["pressed 5", "released 5", "pressed 9", "held 10"], notes);
    }

    [Fact]
    public void Minimising_pauses_and_no_frame_runs_until_the_window_is_back()
    {
        Watch(() => $"frame {Clock.Delta:0.0}");
        stage.RunFrame();
        // Losing focus twice is told once. The frame in which the window is minimised does not
        // reach EachFrame any more.
        stage.Host.Send(new(HostEventKind.Unfocused), new(HostEventKind.Unfocused), new(HostEventKind.Minimised));
        stage.RunFrame();
        stage.RunFrame(5);
        stage.Host.Send(new HostEvent(HostEventKind.Restored));
        stage.RunFrame();

        // The first frame after the pause counts the sleep in its delta: 5 s and its own 0.1.
        Assert.Equal(["frame 0.1", "focus False", "pause True", "pause False", "frame 5.1"], notes);
    }

    [Fact]
    public void What_changes_below_a_cover_is_drawn_when_the_cover_goes()
    {
        stage.RunFrame();
        var before = stage.Host.Pictures;
        Redraw.IsHeld = true;
        Redraw.Request();
        // The size that the window has: the system tells that, too.
        stage.Host.StillTime = 0.2;
        stage.Host.Resize(1280, 800);
        stage.RunFrame();
        // The request made under the cover is neither drawn nor forgotten: it leads to one picture
        // when the hold ends.
        Assert.Equal(before, stage.Host.Pictures);

        Redraw.IsHeld = false;
        stage.RunFrame();
        Assert.Equal(before + 1, stage.Host.Pictures);
    }

    [Fact]
    public void A_new_size_reaches_the_program_as_a_whole()
    {
        stage.Host.Resize(800, 1280);
        // Until a frame begins, the old size stays, so code within one frame never sees a new
        // width with an old height.
        Assert.Equal(1280, Screen.Width);
        stage.RunFrame();
        Assert.Equal((800, 1280, ScreenOrientation.Portrait), (Screen.Width, Screen.Height, Screen.Orientation));
        Assert.Equal(new(0, 0, 800, 1280), Screen.SafeArea);
    }

    [Fact]
    public void A_window_that_is_dragged_larger_has_its_new_size_only_when_it_rests()
    {
        stage.Host.StillTime = 0.2;
        // The sizes come 0.1 s apart, less than the 0.2 s of rest, so each one starts the wait
        // anew. Only the 0.3 s after the last are long enough.
        for (var width = 1300; width <= 1500; width += 50)
        {
            stage.Host.Resize(width, 900);
            stage.RunFrame();
            Assert.Equal((1280, 800), (Screen.Width, Screen.Height));
        }
        stage.RunFrame(0.3f);
        Assert.Equal((1500, 900), (Screen.Width, Screen.Height));
    }

    [Fact]
    public void A_window_that_fills_the_screen_has_its_new_size_after_one_stretched_picture()
    {
        stage.Host.StillTime = 0.2;
        stage.Host.Resize(1920, 1080);
        stage.RunFrame(0.02f);
        Assert.Equal((1280, 800), (Screen.Width, Screen.Height));
        // Only 0.04 s have passed, far less than StillTime, so this size does not wait for the
        // window to rest.
        stage.RunFrame(0.02f);
        Assert.Equal((1920, 1080), (Screen.Width, Screen.Height));
    }

    [Theory]
    [InlineData(30)]
    [InlineData(60)]
    public void Frames_come_as_often_as_the_program_wants_whatever_the_display_does(int rate)
    {
        // 144 is no multiple of either rate: at 30 a frame lasts 4.8 refreshes. Waiting for a
        // fixed whole number of them would miss the second that is checked below.
        stage.Host.RefreshRate = 144;
        App.TargetFrameRate = rate;
        var frames = 0;
        Watch(() =>
        {
            if (++frames == rate) App.Quit();
            return "";
        });
        var start = stage.Host.RealTime;
        stage.Loop.Run();
        Assert.Equal(1, stage.Host.RealTime - start, 1);
    }

    [Fact]
    public void A_window_in_which_nothing_moves_rests_until_the_player_does_something()
    {
        List<float> deltas = [];
        Watch(() =>
        {
            deltas.Add(Clock.Delta);
            // A long delta after 3 s means that the loop is resting, and the move must wake it.
            // The last fifty frames, at about 60 a second, then all lie behind that move.
            if (Clock.Time > 4) App.Quit();
            else if (Clock.Time > 3 && deltas[^1] > 0.05f) stage.Host.Send(HostEvent.Move(5, 5));
            return "";
        });
        stage.Loop.Run();
        Assert.Equal(0.1f, deltas.Max(), 3);
        // At once, and then as smoothly as ever.
        Assert.All(deltas[^50..], static delta => Assert.InRange(delta, 0, 0.017f));
    }

    [Fact]
    public void Time_does_not_stand_still_after_days()
    {
        // At three million seconds a float moves in steps of 0.25, so adding 0.016 to one would
        // change nothing.
        for (var i = 0; i < 3; i++) stage.RunFrame(1e6f);
        var before = Clock.Time;
        stage.RunFrame(0.016f);
        Assert.Equal(0.016, Clock.Time - before, 3);
    }

    [Theory]
    [InlineData("https://example.org/a", true)]
    [InlineData("mailto:a@example.org", true)]
    [InlineData("file:///etc/passwd", false)]
    [InlineData("javascript:alert(1)", false)]
    [InlineData("no link", false)]
    public void Only_pages_and_mails_are_opened(string link, bool opens) => Assert.Equal(opens, App.OpenLink(link));

    [Fact]
    public void A_script_replays_its_lines_in_time()
    {
        Watch(() => $"{Pointer.Position} {Pointer.Button.IsHeld}");
        stage.Loop.Replay("""
            wait 0.15   # comment
            click 10 20
            quit
            """);
        for (var i = 0; i < 3; i++) stage.RunFrame();
        // The script counts y from the top and the pointer from below: 800 - 20 = 780. A click
        // holds the button for one frame and releases it in the next, and quit has to wait until
        // that is done.
        Assert.Equal(["<0, 0> False", "<0, 0> False", "<10, 780> True"], notes);
        stage.RunFrame();
        Assert.Equal("<10, 780> False", notes[^1]);
        stage.RunFrame();
        Assert.True(App.IsQuitting);
    }

    [Fact]
    public void A_script_can_wait_for_what_the_log_says()
    {
        // Part of a log line is enough: the awaited words are followed by more.
        stage.Loop.Replay("await All is ready\nquit");
        stage.RunFrame();
        Assert.False(App.IsQuitting);

        Log.Info("All is ready after 2 s");
        stage.RunFrame();
        Assert.True(App.IsQuitting);
    }

    [Fact]
    public void A_press_that_is_held_back_does_not_keep_a_minimised_window_from_coming_back()
    {
        Watch();
        // No frame runs while the window is minimised, so none can use up the press. If the events
        // behind it had to wait for that, Restored would never be read.
        stage.Host.Send(HostEvent.Press, new(HostEventKind.Minimised));
        stage.RunFrame();
        stage.Host.Send(HostEvent.Release, new(HostEventKind.Restored));
        stage.RunFrame();
        stage.RunFrame();

        Assert.Equal(["pause True", "pause False"], notes);
        Assert.False(Pointer.Button.IsHeld);
    }

    [Fact]
    public async Task A_minimised_program_rests_between_its_looks_at_the_window()
    {
        stage.Host.Send(new HostEvent(HostEventKind.Minimised));
        stage.Loop.Replay("wait 1\nquit");

        // Run blocks its thread, so it gets one of its own, and a loop that never ends fails after
        // ten seconds. The script goes on while minimised, and its wait of 1 s must show on the
        // host's clock.
        await Task.Run(stage.Loop.Run).WaitAsync(TimeSpan.FromSeconds(10));
        Assert.True(stage.Host.RealTime >= 1);
    }
}
