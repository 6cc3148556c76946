/*
 * Tests how KTRUIManager shows, stacks and dismisses views. Make creates small View components
 * that write each hook call with their name into the shared notes list, so a test can compare the
 * exact order of events. Showing and dismissing take time: the "will be" hooks run at once, the
 * "was" hooks when the movement ends. Tests therefore either check right after a call, to catch a
 * view on its way, or first run the stage for half a second.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Ui;

public sealed class ViewStackTests : IDisposable
{
    readonly GameStage stage = new();
    readonly List<string> notes = [];

    static KTRUIManager Manager => KTRUIManager.instance;

    public void Dispose() => stage.Dispose();

    View Make(string name) => SceneObject.ForInterface(name, Manager.uiRoot.Object).Add<View>(view => view.Notes = notes);

    [Fact]
    public void Hooks_come_before_and_after_the_movement_and_a_view_stays_until_it_has_gone()
    {
        var view = Make("a");
        Manager.ShowView(view, onComplete: () => notes.Add("a in"));
        Assert.Equal(["a will be shown"], notes);
        stage.RunFor(0.5f);

        Manager.DismissView(view, onComplete: () => notes.Add("a out"));
        // A view on its way out can not be dismissed again. Until it has gone it still counts by
        // its type, but no longer as a displayed view, and its Group takes no input.
        Assert.False(Manager.DismissView(view));
        Assert.True(Manager.IsViewTypeDisplayed(typeof(View)));
        Assert.False(Manager.IsViewDisplayed(view));
        Assert.False(view.Get<Group>()!.Interactable);
        stage.RunFor(0.5f);

        // The completion callbacks run after the view's own hooks.
        Assert.Equal(["a will be shown", "a was shown", "a in", "a will be dismissed", "a was dismissed", "a out"], notes);
        Assert.False(Manager.IsViewDisplayed());
    }

    [Fact]
    public void The_next_view_ends_the_way_in_of_the_one_before()
    {
        Manager.ShowView(Make("a"));
        Manager.ShowView(Make("b"));
        // No frame has run yet: showing "b" itself brings the way in of "a" to its end, and does
        // so before the first hook of "b".
        Assert.Equal(["a will be shown", "a was shown", "b will be shown"], notes);
        stage.RunFor(0.5f);
        Assert.Equal("b was shown", notes[^1]);
    }

    [Fact]
    public void A_view_can_show_and_dismiss_others_from_its_hooks()
    {
        var (a, b) = (Make("a"), Make("b"));
        // Each hook calls back into the manager while it is still busy reporting, which makes a
        // chain of four movements: a in, b in, a out, b out. The 3 seconds leave room for all of
        // them.
        a.WhenShown = () => Manager.ShowView(b);
        b.WhenShown = () => Manager.DismissView(a);
        a.WhenDismissed = () => Manager.DismissView(b);
        Manager.ShowView(a);
        stage.RunFor(3);

        Assert.Equal(
            ["a will be shown", "a was shown", "b will be shown", "b was shown", "a will be dismissed", "a was dismissed", "b will be dismissed", "b was dismissed"], notes);
        Assert.False(Manager.IsViewDisplayed());
    }

    [Fact]
    public void Another_window_size_ends_all_movements_where_they_lead()
    {
        var (a, b) = (Make("a"), Make("b"));
        Manager.ShowView(a);
        stage.RunFor(0.5f);
        Manager.DismissView(a);
        // A movement normally needs far more than the two frames that follow, so only the change
        // of size can have ended it.
        stage.Host.Resize(800, 1280);
        stage.RunFrame();
        stage.RunFrame();
        Assert.Equal("a was dismissed", notes[^1]);

        Manager.ShowView(b);
        stage.Host.Resize(1280, 800);
        stage.RunFrame();
        stage.RunFrame();
        Assert.Equal("b was shown", notes[^1]);
        // Ending the movement must also put the view in its final place, not leave it somewhere
        // along the way.
        Assert.Equal(Vector3.Zero, b.Transform.LocalPosition);
    }

    [Fact]
    public void Escape_goes_to_the_top_view_alone_and_is_taken_by_none_while_something_moves()
    {
        // With no view open the key is left to others. While a view moves the key is used up, yet
        // no view hears of it.
        Assert.False(Manager.OnAndroidBackButtonPressed());
        Manager.ShowView(Make("a"));
        Manager.ShowView(Make("b"));
        notes.Clear();
        Assert.True(Manager.OnAndroidBackButtonPressed());
        Assert.Empty(notes);
        stage.RunFor(0.5f);
        notes.Clear();

        Assert.True(Manager.OnAndroidBackButtonPressed());
        Assert.Equal(["b back"], notes);
    }

    [Fact]
    public void A_press_counts_only_while_a_view_stands_still()
    {
        var view = Make("a");
        // The view fills the screen and gets a HitArea, so the press at 640,100 lands on its
        // button.
        view.Object.Rect.Fill();
        view.Object.Add<HitArea>();
        view.Object.Add<Button>().Clicked.Add(() => notes.Add("clicked"));
        Manager.ShowView(view);
        notes.Clear();

        Press();
        stage.RunFor(0.5f);
        // The view has arrived by the time of the release, but the press began while it was
        // moving, so no click results.
        stage.Host.Send(HostEvent.Release);
        stage.RunFrame();
        Assert.Equal(["a was shown"], notes);

        stage.RunFor(0.5f);
        Click();
        Assert.Equal("clicked", notes[^1]);

        Manager.DismissView(view);
        notes.Clear();
        // Click runs only two frames of 0.01 seconds. The view is thus still leaving, and its "was
        // dismissed" can not get into the notes.
        Click();
        Assert.Empty(notes);

        void Click()
        {
            Press();
            stage.Host.Send(HostEvent.Release);
            stage.RunFrame(0.01f);
        }

        void Press()
        {
            stage.Host.Send(HostEvent.Move(640, 100), HostEvent.Press);
            stage.RunFrame(0.01f);
        }
    }

    [Fact]
    public void A_cover_hides_the_table_when_it_has_come_and_until_it_goes_whatever_leaves_below_it()
    {
        var (a, b, cover) = (Make("a"), Make("b"), Make("cover"));
        var table = GameManager.instance.gameLogic.playfield.Object;
        cover.IsCovering = true;
        foreach (var view in (View[])[a, b, cover]) Manager.ShowView(view);
        Manager.DismissView(a);
        // The cover is still coming in, so the table must stay visible behind it.
        Assert.True(table.Active);

        stage.RunFor(0.5f);
        Assert.False(table.Active);
        Manager.DismissView(b);
        Assert.False(table.Active);
        Manager.DismissView(cover);
        // The table returns as soon as the cover starts to leave, because it can be seen again
        // from then on.
        Assert.True(table.Active);
    }

    [Fact]
    public void A_view_that_was_destroyed_holds_nothing_up()
    {
        var (a, b) = (Make("a"), Make("b"));
        Manager.ShowView(a);
        Manager.ShowView(b);
        // Destroyed on its way in and without a dismissal, so the manager has to notice by itself
        // and let "a" be the top view again.
        b.Object.Destroy();
        stage.RunFor(0.5f);
        Assert.Same(a, Manager.GetTopmostUI());
        Assert.True(Manager.OnAndroidBackButtonPressed());
        Assert.Equal("a back", notes[^1]);

        a.Object.Destroy();
        stage.RunFrame();
        Assert.False(Manager.IsViewDisplayed());
    }

    /// <summary>
    /// Records its hooks in Notes, which Make sets while adding the component. WhenShown and
    /// WhenDismissed run after the note is written, so whatever they set off appears later in the
    /// list.
    /// </summary>
    sealed class View : Component, KTRIPresentableUIView, KTRIFullScreenCover
    {
        public List<string> Notes = null!;
        public Action? WhenShown, WhenDismissed;

        public bool IsCovering { get; set; }

        /// <summary>
        /// Gives the view the Group whose Interactable the tests read.
        /// </summary>
        protected override void OnCreated() => Object.Add<Group>();

        public void ViewWillBeShown() => Note("will be shown");

        public void ViewWasShown()
        {
            Note("was shown");
            WhenShown?.Invoke();
        }

        public void ViewWillBeDismissed() => Note("will be dismissed");

        public void ViewWasDismissed()
        {
            Note("was dismissed");
            WhenDismissed?.Invoke();
        }

        public bool HandleBackButtonPressed()
        {
            Note("back");
            // Reports the key as handled, so it goes no further.
            return true;
        }

        public KTRPresentationParams GetPresentationParams() => new();
        public Transform? GetPresentationTarget() => null;
        public void DoFirstUpdate() { }
        public void DoUpdate(KTRTimeVals timeVals) { }

        void Note(string what) => Notes.Add($"{Object.Name} {what}");
    }
}
