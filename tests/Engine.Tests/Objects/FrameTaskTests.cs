/*
 * Runs steps written as iterators on a component and notes how far they come. Run carries them to
 * their first wait before it returns; after that the frames of the stage take them on whenever the
 * wait is over. The component owns the task: when its object is hidden, the task ends. The notes
 * show the order, and IsRunning tells whether more is to come.
 */
namespace Engine.Tests.Objects;

public sealed class FrameTaskTests
{
    readonly Stage stage = new();
    readonly Recorder owner = new SceneObject("Owner").Add<Recorder>();
    readonly List<string> notes = [];

    [Fact]
    public void Steps_run_to_the_first_wait_at_once_and_go_on_when_it_is_over()
    {
        var ready = false;
        IEnumerator<Wait> Steps()
        {
            notes.Add("begun");
            yield return Wait.Frame;
            notes.Add("next frame");
            yield return Wait.Seconds(0.25f);
            notes.Add("later");
            yield return Wait.Until(() => ready);
            notes.Add("ready");
        }

        var task = owner.Run(Steps());
        Assert.Equal(["begun"], notes);

        stage.RunFrame(0.1f);
        stage.RunFrame(0.1f);
        // The wait of 0.25 seconds began in the first frame. Two more frames make 0.2, which is
        // too little; the fourth makes 0.3 and ends it.
        stage.RunFrame(0.1f);
        Assert.Equal(["begun", "next frame"], notes);
        stage.RunFrame(0.1f);
        Assert.Equal("later", notes[^1]);
        ready = true;
        stage.RunFrame(0.1f);
        Assert.Equal("ready", notes[^1]);
        // The step after the last wait runs to the end of the iterator, and that ends the task
        // within the same frame.
        Assert.False(task.IsRunning);
    }

    [Fact]
    public void A_task_ends_with_its_owners_activity_and_cleans_up()
    {
        // The loop has no end of its own, so its finally block runs only if the task disposes of
        // the iterator when it is stopped.
        IEnumerator<Wait> Steps()
        {
            try
            {
                while (true) yield return Wait.Frame;
            }
            finally
            {
                notes.Add("clean");
            }
        }

        var task = owner.Run(Steps());
        // Switching off the component alone leaves its tasks running; only hiding the object ends
        // them, and does so within the call.
        owner.Enabled = false;
        stage.RunFrame(0.1f);
        Assert.True(task.IsRunning);

        owner.Object.Active = false;
        Assert.Equal(["clean"], notes);
        Assert.False(task.IsRunning);
        // On a hidden owner a task is handed back already ended, so callers need no test for null.
        Assert.False(owner.Run(Steps()).IsRunning);
    }

    [Fact]
    public void A_step_may_stop_its_own_task()
    {
        FrameTask? task = null;
        IEnumerator<Wait> Steps()
        {
            // Run returns the task only after the first wait was reached, so before this line the
            // variable would still be null.
            yield return Wait.Frame;
            task!.Stop();
            yield return Wait.Frame;
            notes.Add("must not run");
        }

        task = owner.Run(Steps());
        // The first frame stops the task from within. The others would reach the note if it were
        // taken up again.
        for (var i = 0; i < 3; i++) stage.RunFrame(0.1f);
        Assert.Empty(notes);
    }
}
