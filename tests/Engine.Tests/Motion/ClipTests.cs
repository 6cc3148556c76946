/*
 * Plays and poses clips on a small tree, Thing with Arm and Part below it, and reads the result
 * from the objects. A clip names its targets by path from the object that holds the ClipPlayer,
 * and an empty path is that object itself. Time moves only through the stage, so the values follow
 * directly from the curves. The clip rise scales Part from 0 to 10 within one second, which makes
 * the height ten times the seconds played.
 */
namespace Engine.Tests.Motion;

public sealed class ClipTests
{
    readonly Stage stage = new();
    readonly SceneObject thing = new("Thing");
    readonly SceneObject part;
    readonly Clip rise;

    public ClipTests()
    {
        part = new("Part", new SceneObject("Arm", thing));
        // Nothing is called Missing below Thing: a track without its target must not disturb the
        // others.
        rise = new Clip("Rise", 1).Scale("Arm/Part", Curve.Linear(0, 0, 1, 10)).Turn("Missing", Curve.Linear(0, 0, 1, 90));
    }

    float Height => part.Transform.LocalScale.Y;

    [Fact]
    public void A_clip_plays_once_to_its_end_and_its_pose_stays()
    {
        var player = thing.Add<ClipPlayer>(p => p.DefaultClip = rise);
        stage.RunFrame(0.25f);
        Assert.Equal(2.5f, Height, 3);
        stage.RunFrame(5);
        // The frame goes far beyond the end, and the clip holds its last value instead of running
        // past it.
        Assert.Equal(10, Height);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_hidden_object_can_be_posed_and_nothing_moves_it_on()
    {
        thing.Active = false;
        // PlayOnEnabled is off, as otherwise showing the object would start the clip and overwrite
        // the pose.
        var player = thing.Add<ClipPlayer>(p => (p.DefaultClip, p.PlayOnEnabled) = (rise, false));
        player.Pose(rise, 0.5f);
        thing.Active = true;
        stage.RunFrame();
        Assert.Equal(5, Height, 3);
    }

    [Fact]
    public void A_looping_clip_begins_anew()
    {
        var turn = new Clip("Turn", 1, loops: true).Turn("", Curve.Linear(0, 0, 1, 90));
        var player = thing.Add<ClipPlayer>(p => p.Add(turn));
        // A clip is known to the player only once it was added, and an unknown name is answered
        // with false.
        Assert.False(player.Play("Rise"));
        Assert.True(player.Play("Turn"));
        stage.RunFrame(1.5f);
        // One and a half rounds of one second leave half a round, and half of 90 degrees is 45.
        Assert.Equal(45, thing.Transform.LocalAngles.Z, 2);
    }

    [Fact]
    public void Colour_and_opacity_follow_a_clip()
    {
        var picture = new SceneObject("Icon", SceneObject.ForInterface("Panel", thing)).Add<Picture>();
        var group = picture.Object.Parent!.Add<Group>();
        var glow = new Clip("Glow", 2)
            .Tint("Panel/Icon", new(1, 0, 0), new(0, 0, 1), Curve.Linear(0, 0, 2, 1))
            .Fade("Panel/Icon", Curve.Linear(0, 0, 2, 0.5f))
            .Fade("Panel", Curve.Linear(0, 1, 2, 0));

        // The 0.5 is a share of the clip's length, not seconds: one second of two. The tint is
        // then halfway from red to blue, the picture's opacity 0.25 and that of the group 0.5.
        thing.Add<ClipPlayer>().Pose(glow, 0.5f);
        Assert.Equal((new Color(0.5f, 0, 0.5f, 0.25f), 0.5f), (picture.Color, group.Alpha));
    }

    [Fact]
    public void Time_before_a_clip_began_does_not_count()
    {
        var player = thing.Add<ClipPlayer>(p => p.Add(rise, "Up"));
        player.Run(PlayInNextFrame());
        // The clip is started within this frame. Were the five seconds counted, it would be over
        // at once, as it lasts only one.
        stage.RunFrame(5);
        Assert.True(player.IsPlaying);
        stage.RunFrame(0.5f);
        Assert.Equal(5, Height, 3);

        IEnumerator<Wait> PlayInNextFrame()
        {
            yield return Wait.Frame;
            player.Play("Up");
        }
    }
}
