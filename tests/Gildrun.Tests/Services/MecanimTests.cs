/*
 * Checks when `KTRMecanimComponent` calls the completion of an animation. The constructor gives an
 * animator two clips that end, Rise after one second and Fall after two, and Turn, which loops.
 * The tests start them, move the clock frame by frame and compare the order of completions noted
 * in `heard`.
 */
using Gildrun.Services;
using Gildrun.Tests.Core;

namespace Gildrun.Tests.Services;

public sealed class MecanimTests
{
    readonly OffscreenHost host = new();
    readonly Loop loop;
    readonly List<string> heard = [];
    readonly Animator animator;
    readonly KTRMecanimComponent mecanim;

    public MecanimTests()
    {
        loop = new(host);
        var thing = new SceneObject("Thing");
        animator = thing.Add<Animator>();
        animator.Add("Rise", new("Rise", 1));
        animator.Add("Fall", new("Fall", 2));
        animator.Add("Turn", new("Turn", 1, loops: true));
        mecanim = thing.Add<KTRMecanimComponent>(made => made.animator = animator);
    }

    [Fact]
    public void A_completion_comes_once_at_the_end_and_may_begin_the_next_animation()
    {
        mecanim.PlayWithExit("Rise", () =>
        {
            heard.Add("risen");
            mecanim.PlayWithExit("Fall", () => heard.Add("fallen"));
        });
        Run(0.9f);
        Assert.Empty(heard);
        Run(0.2f);
        // Fall began in the frame that ended Rise, so 1.9 seconds later it still has a moment to
        // go.
        Run(1.9f);
        Assert.Equal(["risen"], heard);
        Run(0.2f);
        // Long after both have ended, no completion may come a second time.
        Run(20);
        Assert.Equal(["risen", "fallen"], heard);
    }

    [Fact]
    public void What_makes_way_is_over_with_all_that_its_completion_begins()
    {
        mecanim.PlayWithExit("Rise", () =>
        {
            heard.Add("risen");
            mecanim.PlayWithExit("Turn", () => heard.Add("turned"));
        });
        // Fall pushes Rise out, whose completion starts Turn. Turn has to make way as well, so
        // both are heard before this call returns and Fall is what plays.
        mecanim.PlayWithExit("Fall", () => heard.Add("fallen"));
        Assert.Equal(["risen", "turned"], heard);
        Assert.Equal("Fall", animator.StateOn(0));
        // The same one anew is no end of it.
        mecanim.PlayWithExit("Fall", () => heard.Add("again"));
        Run(1.9f);
        Assert.Equal(["risen", "turned", "fallen"], heard);
        Run(0.2f);
        Assert.Equal(["risen", "turned", "fallen", "again"], heard);

        // This completion starts its own animation again each time, so the call to `Play` must get
        // through without going round forever.
        mecanim.PlayWithExit("Turn", TurnAgain);
        mecanim.Play("Rise");
        Assert.Equal("Rise", animator.StateOn(0));

        void TurnAgain() => mecanim.PlayWithExit("Turn", TurnAgain);
    }

    [Fact]
    public void What_never_ends_is_given_up()
    {
        using var log = new LogLines();
        mecanim.PlayWithExit("Turn", () => heard.Add("turned"));
        // However long the program was away.
        Run(3600);
        // The single frame of an hour must not use up the patience for a looping clip. After
        // another 9.7 seconds it is still waiting, and 0.2 more bring the completion and a line in
        // the log.
        for (var i = 0; i < 97; i++) Run(0.1f);
        Assert.Empty(heard);
        Run(0.2f);
        Assert.Equal(["turned"], heard);
        Assert.Contains("timeout on object Thing (Turn)", log[0]);
    }

    [Fact]
    public void What_cannot_be_played_is_over_at_once()
    {
        // Neither an unknown clip nor an animation without a component may leave the caller
        // waiting for its completion.
        mecanim.PlayWithExit("Jump", () => heard.Add("unknown"));
        new KTRMecanimAnimation().PlayWithExit("Rise", () => heard.Add("missing"));
        Assert.Equal(["unknown", "missing"], heard);
    }

    [Fact]
    public void A_parameter_leads_on_and_is_put_back()
    {
        mecanim.SetDefaultBoolParameters(new Dictionary<string, bool> { ["IsTired"] = false });
        animator.AddWay("Turn", "IsTired", "Fall");
        mecanim.PlayWithExit("Turn", () => heard.Add("turned"));
        // Five seconds are short of the time after which a looping clip is given up, so the
        // completion below comes from the parameter.
        Run(5);
        mecanim.SetBoolParameter("IsTired", true);
        Run(0.1f);
        Assert.Equal(["turned"], heard);
        // The parameter is back at its default of false, which reads as 0 when asked for as a
        // number.
        Assert.Equal(("Fall", 0), (animator.StateOn(0), mecanim.GetFloatParameter("IsTired")));
    }

    void Run(float seconds)
    {
        // The whole time passes in one frame, however long, so a test that needs several frames
        // has to call this several times.
        host.Advance(seconds);
        loop.RunFrame();
    }
}
