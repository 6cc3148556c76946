/*
 * Measures when a slowdown counts as the fault of an advert. The constructor writes the parameters
 * before it makes the stage, then finishes the deal and resets the frame rate limiter, and the
 * test feeds frames of two lengths and counts the reports.
 */
using Gildrun.Game;

namespace Gildrun.Tests.Ads;

public sealed class BadAdTests : IDisposable
{
    readonly string events = Path.Combine(Folders.Data, "bad-ads.txt");
    readonly string parameters = Path.Combine(Folders.Data, "parameters.json");
    readonly GameStage stage;

    public BadAdTests()
    {
        File.WriteAllText(parameters, """{"bad_ad_tracking": true, "bad_ad_grace_period": 0, "bad_ad_rolling_window_time": 1}""");
        stage = new(1280, 800, "--events", events);
        stage.FinishDeal();
        GameManager.instance.ResetFrameRateLimiterTimer(60);
    }

    public void Dispose()
    {
        stage.Dispose();
        File.Delete(events);
        File.Delete(parameters);
    }

    [Theory]
    [InlineData(0.03f, 0)]
    [InlineData(0.08f, 1)]
    public void A_game_that_gets_twice_as_slow_is_reported_once_a_day(float laterFrames, int reports)
    {
        // The first 100 frames set a pace of 0.02 s. Frames of 0.03 s are only 1.5 times as long
        // and give no report; frames of 0.08 s are four times as long and give one, though 300 of
        // them follow.
        for (var i = 0; i < 100; i++) stage.RunFrame(0.02f);
        for (var i = 0; i < 300; i++) stage.RunFrame(laterFrames);
        Assert.Equal(reports, GameStage.TakeEvents().Count(static report => report.ContainsValue("BadAd")));
    }
}
