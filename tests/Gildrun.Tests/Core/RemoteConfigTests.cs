/*
 * Checks how KTRFirebaseRemoteConfig gets its values and hands them out. They come from
 * configuration.json in the data folder, from a server named in servers.json, or, until the
 * service is ready, from those saved with the player's data. Start writes the file and initializes
 * the service; without a server the values are there when it returns. The file lies in a shared
 * folder, so Dispose deletes it after each test.
 */
using Engine.Tests.Web;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Tests.Core;

public sealed class RemoteConfigTests : IDisposable
{
    readonly string file = Path.Combine(Folders.Data, "configuration.json");
    readonly KTRFirebaseRemoteConfig config = new();
    /// <summary>
    /// The empty brackets run the constructor of LogLines, so the log is heard from here until
    /// Dispose.
    /// </summary>
    readonly LogLines log = [];

    public void Dispose()
    {
        log.Dispose();
        File.Delete(file);
    }

    [Fact]
    public void Values_of_the_data_folder_are_read_by_type_and_a_wrong_one_gives_the_default()
    {
        Start("""{"count": 12, "share": 0.5, "on": true, "name": "Åse", "quoted": "7", "huge": 3000000000}""");

        // The number in quotes is read as an int as well, so the type in the file needn't match if
        // the text does.
        Assert.Equal((12, 12L, 0.5, true, "Åse", 7), (config.GetRemoteConfigValueInt("count", 0), config.GetRemoteConfigValueLong("count", 0),
            config.GetRemoteConfigValueDouble("share", 0), config.GetRemoteConfigValueBool("on", false),
            config.GetRemoteConfigValueString("name", ""), config.GetRemoteConfigValueInt("quoted", 0)));
        Assert.Equal(5, config.GetRemoteConfigValueInt("missing", 5));
        Assert.Empty(log);

        // A name is no number, and 3000000000 is above the largest int, 2147483647. Each gives the
        // default and one line in the log.
        Assert.Equal((5, 5), (config.GetRemoteConfigValueInt("name", 5), config.GetRemoteConfigValueInt("huge", 5)));
        Assert.Equal(2, log.Count);

        // From here on the caller's default wins, though the file still says 12.
        config.SetUseLocalDefaults(true);
        Assert.Equal(5, config.GetRemoteConfigValueInt("count", 5));
    }

    /// <summary>
    /// Both ends belong to the range, so 12 passes with a maximum of 12. A value outside becomes
    /// the nearest end, not the default of 5.
    /// </summary>
    [Theory]
    [InlineData(1, 10, 10, true)]
    [InlineData(1, 12, 12, false)]
    [InlineData(20, 30, 20, true)]
    public void A_value_out_of_its_range_is_brought_into_it_and_reported(int min, int max, int expected, bool reported)
    {
        Start("""{"count": 12}""");
        Assert.Equal(expected, config.GetRemoteConfigValueIntClamped("count", 5, min, max));
        Assert.Equal(reported, string.Join('\n', log).Contains($"\"count : 12\" is outside the valid range [{min}, {max}]"));
    }

    [Fact]
    public void A_text_that_is_too_long_is_refused()
    {
        Start("""{"name": "four"}""");
        // The greatest length is itself allowed. A longer text isn't shortened but replaced by the
        // default.
        Assert.Equal("four", config.GetRemoteConfigValueStringWithMaxLength("name", "none", 4));
        Assert.Equal("none", config.GetRemoteConfigValueStringWithMaxLength("name", "none", 3));
    }

    [Fact]
    public void Listeners_hear_of_values_whenever_they_come()
    {
        var heard = new List<string>();
        config.SetOnRemoteConfigManagerInitialized(values => heard.Add("initialized " + values["a"]));
        config.SetOnRemoteConfigManagerValuesActivated(values => heard.Add("activated " + values["a"]));
        // This listener runs at once with true, and again with false when values are activated.
        config.RunImmediateAndOnValuesActivated(first => heard.Add($"run {first}"));
        Start("""{"a": 1}""");
        // Added after the start, it is called right away, so a late listener misses nothing.
        config.SetOnRemoteConfigManagerInitialized(values => heard.Add("late " + values["a"]));

        Assert.Equal(["run True", "activated 1", "run False", "initialized 1", "late 1"], heard);
    }

    /// <summary>
    /// Saved values are texts, and "1" is read as an int. Text that is damaged, empty or no object
    /// counts as no values at all and doesn't throw.
    /// </summary>
    [Theory]
    [InlineData("""{"a": "1", "b": "x"}""", 1, "(a=1)(b=x)")]
    [InlineData("""["a"]""", 0, "")]
    [InlineData("{", 0, "")]
    [InlineData("", 0, "")]
    public void Until_the_service_is_ready_the_last_values_hold(string saved, int expected, string info)
    {
        using var store = new KTRDictionaryStorage();
        store.SetString("FirebaseRemoteConfigFallbackCache", saved);
        config.LoadMyData(store);

        Assert.Equal(expected, config.GetRemoteConfigValueInt("a", 0));
        Assert.Equal(info, config.GetFirebaseRemoteConfigInfo());
    }

    [Fact]
    public void Active_values_are_saved_in_place_of_older_ones()
    {
        using var store = new KTRDictionaryStorage();
        store.SetString("FirebaseRemoteConfigFallbackCache", """{"old": "1"}""");
        config.LoadMyData(store);
        Start("""{"a": 1, "b": true}""");
        config.SaveMyData(store);
        var saved = (Dictionary<string, object?>)Json.Read(store.GetString("FirebaseRemoteConfigFallbackCache", "")!)!;
        // Values are saved as texts, so true becomes "True". The new set replaces the saved one as
        // a whole, which is why "old" is gone.
        Assert.Equal(("1", "True", false), (saved["a"], saved["b"], saved.ContainsKey("old")));
    }

    [Fact]
    public void Switched_off_once_it_can_be_switched_on_again()
    {
        using var stage = new GameStage();
        using var store = new KTRDictionaryStorage();
        store.SetBool("firebaseRemoteConfig", false);
        KTRGameManagerBase.instance.LoadMyData(store);
        KTRGameManagerBase.instance.SaveMyData(store);

        Assert.False(store.GetBool("firebaseRemoteConfig", true));
        // Nothing had stored this key before, so reading false in spite of the default true proves
        // that it was written.
        Assert.False(store.GetBool("firebaseRemoteConfigUseLocalDefaults", true));
    }

    [Fact]
    public void The_buckets_of_the_services_own_tests_are_numbered_from_one()
    {
        // The first bucket has no number in the file and gets a 1 in the columns. Buckets without
        // a value add no column.
        Start("""{"abtest_bucket": "first", "abtest3_bucket": "third"}""");
        var columns = new Dictionary<string, object>();
        config.TryAddGenericTestBucketToParams(columns);

        Assert.Equal(new Dictionary<string, object> { ["abtest1_bucket"] = "first", ["abtest3_bucket"] = "third" }, columns);
        Assert.Equal(5, config.GetFirebaseABTests().Count);
    }

    [Fact]
    public void A_damaged_file_counts_as_none()
    {
        Start("{\"a\":");
        // Even then the service counts as initialized; otherwise those who wait for it would never
        // be called.
        Assert.True(config.isInitialized);
        Assert.Equal(5, config.GetRemoteConfigValueInt("a", 5));
    }

    [Theory]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 8\r\n\r\n{\"a\": 2}", 2)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 8\r\n\r\n[1, 2] {", 1)]
    [InlineData("HTTP/1.1 200 OK\r\nContent-Length: 13\r\n\r\n{\"a\":\"\\ud800\"}", 1)] // half a letter
    [InlineData("HTTP/1.1 200 OK\r\n\r\n{\"a\": 2}", 1, 1 << 19)]
    [InlineData("", 1)]
    [InlineData(null, 1)]
    public void Whatever_a_server_does_the_game_goes_on(string? answer, int expected, int length = 0)
    {
        var loop = new Loop(new OffscreenHost());
        // PadRight fills the answer with spaces, up to 524,288 characters in one row; with length
        // 0 it changes nothing.
        using var server = new LocalServer(answer?.PadRight(length));
        var servers = Path.Combine(Folders.Data, "servers.json");
        File.WriteAllText(servers, $$"""{"configuration": "{{server.Address}}"}""");
        File.WriteAllText(file, """{"a": 1}""");
        // Writing the file sets its time to now, so the older time has to be set afterwards.
        File.SetLastWriteTimeUtc(file, DateTime.UtcNow.AddDays(-1));
        var isReady = false;
        config.SetOnRemoteConfigManagerInitialized(_ => isReady = true);

        config.Initialize(PlatformService.Default, enabled: true, useLocalDefaults: false);
        // Initialize has read the address by now. Left behind, the file would send other tests to
        // this server.
        File.Delete(servers);
        // The values of the file hold at once, before any answer has come.
        Assert.Equal(1, config.GetRemoteConfigValueInt("a", 0));

        SpinWait.SpinUntil(() =>
        {
            // The answer takes effect through the loop's frames, so waiting alone wouldn't do.
            loop.RunFrame();
            // Without an answer the service isn't expected to get ready, so that case waits just a
            // tenth of a second.
            return isReady;
        }, TimeSpan.FromSeconds(answer is null ? 0.1 : 30));
        Assert.Equal((answer is not null, expected), (isReady, config.GetRemoteConfigValueInt("a", 0)));
    }

    void Start(string values)
    {
        File.WriteAllText(file, values);
        config.Initialize(PlatformService.Default, enabled: true, useLocalDefaults: false);
    }
}
