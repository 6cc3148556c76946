/*
 * Checks how the game's clock follows a time fetched from a server. One test serves a fixed answer
 * from a local server and runs the loop until the callback reports; the other shifts the host's
 * start and waits until the clock has caught up.
 */
using Engine.Tests.Web;
using Gildrun.Core;

namespace Gildrun.Tests.Core;

public sealed class ServerTimeTests
{
    [Theory]
    [InlineData("<string>86400</string>", true)]
    [InlineData("<string>soon</string>", false)]
    [InlineData("</string><string>", false)]
    [InlineData("86400", false)]
    public void Only_a_time_between_its_marks_is_taken(string answer, bool isTaken)
    {
        var host = new OffscreenHost { TimeZone = TimeZoneInfo.CreateCustomTimeZone("Far east", TimeSpan.FromHours(9), null, null) };
        var loop = new Loop(host);
        using var server = new LocalServer(LocalServer.Answer("200 OK", answer));
        var time = new SceneObject("Time").Add<KTRServerTimeManager>(time => time.baseURL = server.Address);
        bool? succeeded = null;
        time.FetchLatestTime((_, well) => succeeded = well);
        Assert.True(SpinWait.SpinUntil(() => { loop.RunFrame(); return succeeded is not null; }, TimeSpan.FromSeconds(30)));
        host.Advance(2);

        Assert.Equal(isTaken, succeeded);
        // 86400 seconds after the start of 1970 is 2 January, 00:00 UTC; nine hours of time zone
        // and the two seconds advanced make 09:00:02. A refused answer leaves Clock.Now.
        Assert.Equal(isTaken ? new DateTime(1970, 1, 2, 9, 0, 2) : Clock.Now, time.currentTime);
        time.Object.Destroy();
    }

    [Fact]
    public void A_game_left_open_while_the_computer_sleeps_asks_for_the_time_again()
    {
        using var stage = new GameStage();
        var time = KTRServerTimeManager.instance;
        stage.RunUntil(() => time.lastRequestSucceeded);

        stage.Host.Start += TimeSpan.FromHours(9);
        stage.RunUntil(() => Math.Abs((time.currentTime - Clock.Now).TotalSeconds) < 2);
    }
}
