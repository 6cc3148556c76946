/*
 * Pins down which hooks of a component run, in which order, and when objects come into being and
 * go. Recorder components write their hooks into one static list, and the tests compare that list
 * after building, showing, hiding, destroying or running a frame. Creation, enabling and disabling
 * happen within the call that causes them, while starting, the removal of destroyed objects and
 * the loading of scenes wait for a frame.
 */
namespace Engine.Tests.Objects;

public sealed class LifeTests
{
    readonly Stage stage = new();

    /// <summary>
    /// The list is static and outlives a test, so it is emptied before each one.
    /// </summary>
    public LifeTests() => Recorder.Calls.Clear();

    [Fact]
    public void A_template_is_whole_before_its_hooks_run_and_they_before_the_copy_returns()
    {
        SceneObject? seen = null;
        var template = Template.ForWorld<Recorder>("Two", first =>
        {
            first.Mark = "a";
            // Sees the child only if the whole tree stands before the first hook runs.
            first.WhenCreated = me => seen = me.Object.Children.Count == 1 ? me.Object.Children[0] : null;
            new SceneObject("Child", first.Object).Add<Recorder>(second => second.Mark = "b");
        });

        var copy = template.Copy();

        // All are created before any is enabled, parents before children, and no frame was needed
        // for it.
        Assert.Equal(["a created", "b created", "a enabled", "b enabled"], Recorder.Calls);
        Assert.Same(copy.Object.Children[0], seen);
        Assert.Equal("Two", copy.Object.Name);
    }

    [Fact]
    public void A_hidden_component_is_created_at_once_and_enabled_when_shown()
    {
        var parent = new SceneObject("Parent") { Active = false };
        new SceneObject("Child", parent).Add<Recorder>();
        stage.RunFrame(0.1f);
        // The frame brings nothing more: a component below a hidden object is neither enabled nor
        // started.
        Assert.Equal(["created"], Recorder.Calls);

        parent.Active = true;
        stage.RunFrame(0.1f);
        parent.Active = false;
        Assert.Equal(["created", "enabled", "started", "frame", "late", "disabled"], Recorder.Calls);
    }

    [Fact]
    public void No_hook_runs_on_a_prototype()
    {
        var template = Template.ForWorld<Recorder>("Inert", r => r.Mark = "value");

        Assert.Equal("value", template.Prototype.Mark);
        stage.RunFrame(0.1f);
        template.Prototype.Object.Active = false;
        Assert.Empty(Recorder.Calls);
        // A prototype is not part of the world, not even as a hidden object.
        Assert.Empty(Scenes.All<Recorder>(inactiveToo: true));
    }

    [Fact]
    public void A_destroyed_object_is_gone_for_all_who_ask_but_works_until_the_frame_ends()
    {
        var thing = new SceneObject("Thing");
        var recorder = thing.Add<Recorder>();
        var child = new SceneObject("Child", thing);
        var saved = new SceneObject("Saved", thing);
        IEachFrame throughInterface = recorder;

        thing.Destroy();
        // The second call must change nothing: the list below holds each hook once.
        thing.Destroy();

        Assert.False(thing.Exists());
        // The same answer is needed when the object is only known by an interface.
        Assert.False(throughInterface.Exists());
        Assert.Null(recorder.OrNull());
        Assert.Null(thing.Get<Recorder>());
        Assert.True(child.Exists());
        // The children last until the frame ends, so one that is moved out before then survives
        // its parent.
        saved.SetParent(null, keepWorld: true);

        stage.RunFrame(0.1f);
        Assert.False(child.Exists());
        Assert.True(saved.Exists());
        // Neither started nor frame is in the list, as the object was gone before its first frame.
        Assert.Equal(["created", "enabled", "disabled", "destroyed"], Recorder.Calls);
    }

    [Fact]
    public void An_object_may_destroy_itself_while_it_is_created()
    {
        new SceneObject("Shy").Add<Recorder>(r => r.WhenCreated = me => me.Object.Destroy());
        stage.RunFrame(0.1f);
        // Never enabled, and so never disabled either.
        Assert.Equal(["created", "destroyed"], Recorder.Calls);
    }

    [Fact]
    public void Components_may_come_and_go_while_the_frame_walks_over_them()
    {
        // Made first but given its component last, so its hook would come third in the frame. The
        // order is that of the components, not of the objects.
        var third = new SceneObject("3");
        new SceneObject("1").Add<Recorder>(r =>
        {
            r.Mark = "1";
            r.WhenFrame = me =>
            {
                third.DestroyNow();
                new SceneObject("4").Add<Recorder>(x => x.Mark = "4");
                // Cleared before the throw, so that the second frame passes without a failure.
                me.WhenFrame = null;
                throw new InvalidOperationException("A hook that fails");
            };
        });
        new SceneObject("2").Add<Recorder>(r => r.Mark = "2");
        third.Add<Recorder>(r => r.Mark = "3");

        stage.RunFrame(0.1f);
        // The failing hook does not keep 2 from running, 3 is gone before its turn, and 4, made
        // during the walk, waits for the next frame.
        Assert.Equal(["1 frame", "2 frame"], Recorder.Calls.Where(c => c.EndsWith("frame")));
        Recorder.Calls.Clear();
        stage.RunFrame(0.1f);
        Assert.Equal(["1 frame", "2 frame", "4 frame"], Recorder.Calls.Where(c => c.EndsWith("frame")));
    }

    [Fact]
    public void A_copy_of_a_live_object_starts_as_built_but_stands_where_the_original_stands()
    {
        // The function that builds the object is kept with it, and a copy runs it again. That is
        // why the mark changed later is not copied, while position and activity are.
        var built = SceneObject.MakeForInterface("Row", null, o => o.Add<Recorder>(r => r.Mark = "built"));
        built.Get<Recorder>()!.Mark = "changed";
        built.Rect.AnchoredPosition = new(5, 7);
        built.Active = false;

        var copy = built.Copy(null);

        Assert.Equal("built", copy.Get<Recorder>()!.Mark);
        Assert.Equal(new(5, 7), copy.Rect.AnchoredPosition);
        Assert.False(copy.Active);
        // The first two calls belong to the original. The copy is hidden like it and so must not
        // be enabled.
        Assert.DoesNotContain("built enabled", Recorder.Calls.Skip(2));
    }

    [Fact]
    public void A_scene_is_there_one_frame_after_it_was_asked_for()
    {
        SceneObject? scene = null;
        Scenes.Register("Main", root =>
        {
            scene = root;
            new SceneObject("A", root).Add<Recorder>(r => r.Mark = "a");
            new SceneObject("B", root).Add<Recorder>(r => r.Mark = "b");
        });
        Scenes.Load("Main");
        // Load only asks for the scene; its function runs in the next frame.
        Assert.Null(scene);

        stage.RunFrame(0.1f);
        // The whole scene is built and started within one frame. Take leaves out the frame hooks
        // that follow.
        Assert.Equal(["a created", "b created", "a enabled", "b enabled", "a started", "b started"], Recorder.Calls.Take(6));
        scene!.Destroy();
        stage.RunFrame(0.1f);
        Assert.Empty(Scenes.All<Recorder>());
    }
}
