/*
 * Checks how many particles there are over time, and where and in what colour they are drawn. The
 * shared particles burst with five, add ten a second and live for exactly one second without
 * moving, so their number can be worked out. Playing and being alive are two things: after Stop or
 * the end of the duration no more are made, but those in the air live on. The last two tests draw
 * into a tiny picture, whose rows are counted from below, and move time on with Advance instead of
 * the stage.
 */
namespace Engine.Tests.Motion;

public sealed class ParticleTests
{
    readonly Stage stage = new();
    readonly Particles particles = new SceneObject("Sparks").Add<Particles>(p =>
    {
        (p.Burst, p.Rate) = (5, 10);
        (p.Lifetime, p.StartSpeed, p.StartSize) = (new(1, 1), Vector2.Zero, new(2, 2));
    });

    [Fact]
    public void Play_bursts_and_goes_on_until_stopped()
    {
        particles.Play();
        // The burst comes with the call itself, before any frame has run.
        Assert.Equal(5, particles.Count);

        stage.RunFrame(0.5f);
        // Half a second at ten a second adds five to the burst, and none of them has reached the
        // age of one second.
        Assert.Equal(10, particles.Count);

        particles.Stop();
        Assert.True(particles.IsAlive);
        stage.RunFrame(2);
        Assert.False(particles.IsAlive);
        Assert.Equal(0, particles.Count);
    }

    [Fact]
    public void What_has_a_duration_begins_when_it_is_shown_and_ends_by_itself()
    {
        particles.Object.Active = false;
        (particles.PlayOnEnabled, particles.Duration) = (true, 0.5f);
        // PlayOnEnabled takes effect when the object is shown, so the values are set while it is
        // hidden.
        particles.Object.Active = true;
        Assert.Equal(5, particles.Count);

        stage.RunFrame(0.8f);
        Assert.False(particles.IsPlaying);
        // The last particles come at 0.5 seconds at the latest and live for one, so at 1.6 seconds
        // none is left.
        stage.RunFrame(0.8f);
        Assert.False(particles.IsAlive);
    }

    [Fact]
    public void Stopping_can_take_the_children_along_and_clear_at_once()
    {
        var child = new SceneObject("Child", particles.Object).Add<Particles>(p => p.Burst = 3);
        particles.Play();
        Assert.Equal(3, child.Count);

        // Only the parent is emptied here; the next call leaves childrenToo at its default and
        // reaches the child as well.
        particles.Stop(childrenToo: false, clear: true);
        Assert.Equal((0, 3), (particles.Count, child.Count));
        particles.Stop(clear: true);
        Assert.False(child.IsAlive);
    }

    [Fact]
    public void Particles_fall_grow_and_fade_where_their_object_is()
    {
        var picture = new Drawing.Picture(4, 4);
        var flake = new SceneObject("Flake").Add<Particles>(p =>
        {
            (p.Lifetime, p.StartSpeed, p.StartSize) = (new(2, 2), Vector2.Zero, new(2, 2));
            p.Gravity = 4;
            p.ColorOverLife = [new(1, 0, 0), new(0, 1, 0), new(0, 0, 1)];
            p.SizeOverLife = Curve.Linear(0, 1, 1, 2);
        });
        flake.Object.Add<ParticleRenderer>();
        flake.Transform.Position = new(2, 3, 0);
        flake.Emit(1);
        // A square of 2 around (2, 3) covers 1 to 3 across and 2 to 4 up, which are the two upper
        // rows.
        Assert.Equal(["....", "....", ".RR.", ".RR."], picture.Rows);

        // One second: two units down, one and a half times the size, and half the way to blue.
        flake.Advance(1);
        // Now 3 wide around a height of 1, from 0.5 to 3.5 across. Both sides run through the
        // middle of a pixel, so the row is trimmed and either side may be the one filled. At half
        // its life the colour is the middle one of three.
        Assert.Equal(["GGG", "GGG"], picture.Rows[..2].Select(row => row.Trim('.')));
        Assert.Equal("....", picture.Rows[3]);
    }

    [Fact]
    public void A_rocket_bursts_after_its_delay_into_a_figure_that_the_air_brakes()
    {
        var picture = new Drawing.Picture(7, 3);
        var shell = new SceneObject("Shell").Add<Particles>(p =>
        {
            (p.Delay, p.Burst, p.Lifetime, p.StartSize) = (1, 2, new(9, 9), new(1, 1));
            (p.Figure, p.StartSpeed, p.Drag) = ([new(1, 0), new(-0.5f, 0)], new(4, 4), 2);
        });
        shell.Object.Add<ParticleRenderer>();
        shell.Transform.Position = new(3.5f, 1.5f, 0);
        shell.Play();
        shell.Advance(0.9f);
        // Nothing is out yet, but a system that waits for its delay counts as alive.
        Assert.Equal((0, true), (shell.Count, shell.IsAlive));

        // In the end each has flown its speed divided by the drag.
        shell.Advance(8);
        // Speed 4 over drag 2 makes a way of 2, times the figure's 1 and -0.5: from 3.5 to 5.5 and
        // to 2.5, which are the pixels 5 and 2. With a lifetime of 9 both are still there.
        Assert.Equal("..W..W.", picture.Rows[1]);
    }
}
