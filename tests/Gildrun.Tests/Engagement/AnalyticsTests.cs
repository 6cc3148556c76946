using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;
using static Gildrun.Engagement.AnalyticsServices;

namespace Gildrun.Tests.Engagement;

public sealed class AnalyticsTests : IDisposable
{
    readonly string file = Path.GetTempFileName();
    readonly GameStage stage;

    public AnalyticsTests() => stage = new(arguments: ["--deal", "12", "--events", file]);

    static KTRAnalyticsManager Analytics => KTRAnalyticsManager.instance;

    public void Dispose()
    {
        stage.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Events_are_written_down_in_their_order_with_what_they_tell()
    {
        stage.FinishDeal();
        GameManager.instance.gameLogic.OnMoveStockButtonPressed();
        stage.RunFor(1);
        GameManager.instance.gameLogic.PerformUndo();

        var events = Events();
        Assert.Equal(
            ["newUserInstall", "Game dealt", "Start", "StartRegion", "LoadingScreenDismissed", "AdParamsLoaded", "Game first move", "ToolbarUndo"],
            events.Select(static told => told["event"]));
        Assert.Equal("12", ((Dictionary<string, object?>)events[1]["parameters"]!)["parameter_random_seed"]);
        Assert.Equal("NewGame", ((Dictionary<string, object?>)events[6]["player"]!)["parameter_game_type"]);
    }

    [Theory]
    [InlineData("", "", FlurryAndTD, "FlurryAndTD")]
    [InlineData("treasuredata", "false", FlurryAndTD, "Flurry")]
    [InlineData("treasuredata", "false", TreasureData, null)]
    [InlineData("appsflyer", "false", FirebaseAndAppsFlyer, "Firebase")]
    [InlineData("RemoteAnalyticsBlocked", "other, told,,", FlurryAndTD, null)]
    public void Parameters_switch_off_services_and_events(string key, string value, AnalyticsServices meantFor, string? receivers)
    {
        Analytics.OnAdParamsReady((asked, fallback) => asked == key ? value : fallback);
        File.Delete(file);
        Analytics.LogEvent(meantFor, "told");
        Assert.Equal(receivers, File.Exists(file) ? Events().Single()["services"] : null);
    }

    [Fact]
    public void A_player_who_is_still_there_is_told_of_once_for_each_of_some_days()
    {
        File.Delete(file);
        var install = new DateTime(2026, 12, 1, 23, 0, 0);
        using var store = new KTRDictionaryStorage();
        foreach (var day in (int[])[0, 1, 1, 2, 7])
        {
            Analytics.FireDailyAnalyticsEvents(new(install, install.AddDays(day).AddHours(-1)));
            Analytics.SaveMyData(store);
            Analytics.LoadMyData(store);
        }
        Assert.Equal(["FirstDay", "SeventhDay"], Events().Select(static told => told["event"]));
    }

    List<Dictionary<string, object?>> Events() => [.. File.ReadLines(file).Select(static line => (Dictionary<string, object?>)Json.Read(line)!)];
}
