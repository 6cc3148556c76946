/*
 * Plays a film of 40 by 60 pixels into a render texture and checks both the picture and the calls
 * the player makes. The film is provided under a name as a function that builds it, and the player
 * fetches it by that name in Prepare. It is ready only after a frame has run, which is why the
 * tests call Run(0) before they go on. Run moves the host's clock and then runs the loop, and Red
 * reads back what was drawn.
 */
namespace Engine.Tests.Motion;

public sealed class FilmTests
{
    readonly OffscreenHost host = new();
    readonly Loop loop;
    readonly List<string> heard = [];
    readonly RenderTexture screen = new(40, 60);
    readonly FilmPlayer player;

    public FilmTests()
    {
        loop = new(host);
        // A red area that covers the picture from the second half on.
        Resources.Provide("Films/Red", static () => new Film(new(40, 60),
            new Clip("Red", 2).Show("Area", Curve.Linear(0, 0, 2, 1)),
            static screen =>
            {
                var area = SceneObject.ForInterface("Area", screen);
                area.Rect.Fill();
                area.Add<Picture>(static picture => picture.Color = new(1, 0, 0));
            }));
        player = new SceneObject("Player").Add<FilmPlayer>(made => made.Target = screen);
        player.Prepared = () => heard.Add("prepared");
        player.Ended = () => heard.Add("ended");
        player.Failed = reason => heard.Add(reason);
    }

    [Fact]
    public void A_film_is_shown_in_its_texture_and_tells_its_end_once()
    {
        player.Prepare("Films/Red");
        // Prepare itself must not call back; that waits for the frame.
        Assert.Empty(heard);
        Run(0);
        player.Play();
        Run(0.9f);
        Assert.Equal((2, 0), (player.Length, Red()));
        // 1.3 seconds in all, past the middle of the film.
        Run(0.4f);
        Assert.Equal(1, Red());
        Run(5);
        // A second frame after the end, as the end must not be told again.
        Run(5);
        Assert.Equal(["prepared", "ended"], heard);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void A_film_that_is_played_too_early_begins_when_it_is_ready()
    {
        player.Prepare("Films/Red");
        player.Play();
        ((IEachFrame)player).EachFrame();
        Run(0);
        Run(1.5f);
        Assert.Equal(1, Red());
    }

    [Fact]
    public void What_is_no_film_is_an_error()
    {
        player.Prepare("Films/Other");
        Run(0);
        // The reason is all that is heard: a film that failed is not reported as prepared.
        Assert.Equal(["There is no film \"Films/Other\""], heard);
    }

    void Run(float seconds)
    {
        host.Advance(seconds);
        loop.RunFrame();
    }

    /// <summary>
    /// Copies the render texture into a plain one to read a pixel, here the middle: 0 before the
    /// area is shown and 1 after.
    /// </summary>
    float Red()
    {
        var copy = new Texture(screen.Width, screen.Height);
        copy.CopyFrom(screen);
        return copy.GetPixel(20, 30).R;
    }
}
