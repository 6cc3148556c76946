/*
 * Checks the parts that a merge with the cloud rests on: the kept copies of what was last shared,
 * the choice between two changed values, the bounds on numbers from a copy, and the list of each
 * device's last write. Most tests fill a KTRDictionaryStorage by hand in place of a copy from the
 * server and load or merge it. They share no fields, and the one that writes copies to disk
 * deletes them at its end.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Screens;

namespace Gildrun.Tests.Online;

public sealed class CloudCopyTests
{
    [Fact]
    public void A_program_that_ends_between_copy_and_save_finds_the_copy_that_its_save_belongs_to()
    {
        // Put writes a copy, Take makes it the current one, and Settle follows once the save that
        // belongs to it is done. The second round stops before Settle, as a program would that
        // ends there.
        var copies = new CloudCopies("copies.txt");
        Assert.True(copies.Put("old"));
        copies.Take("old");
        copies.Settle();

        Assert.True(copies.Put("new"));
        Assert.Equal("old", After("old"));
        copies.Take("new");
        // Still found after Take, because the save on disk may yet be the one that belongs to the
        // old copy.
        Assert.Equal("old", After("old"));
        Assert.Equal("new", After("new"));
        Assert.Null(After("lost"));
        KTRFileSaveLoad.Delete(copies.Files);

        static string? After(string saved)
        {
            // Stands for a program that starts again: it knows just the hash in its save, and Load
            // has to find the copy whose text has that hash. The hash must be set first.
            var copies = new CloudCopies("copies.txt") { Hash = KTRUtil.CalcMD5(saved) };
            copies.Load();
            return copies.Text;
        }
    }

    /// <summary>
    /// With a known earlier value, the side that differs from it wins: before on, cloud on and here
    /// off gives off. Without one, a switch that is on at either side stays on.
    /// </summary>
    [Theory]
    [InlineData(false, true, false, true)]
    [InlineData(true, true, false, false)]
    [InlineData(true, false, true, false)]
    [InlineData(null, false, true, true)]
    [InlineData(null, true, false, true)]
    public void Whoever_changed_a_switch_since_the_last_merge_is_right(bool? before, bool cloud, bool here, bool merged) =>
        Assert.Equal(merged, KTRCloudKitUtil.GetChangedBoolValue(here, "on", Store(cloud), before is { } last ? Store(last) : null, defaultValue: false));

    [Fact]
    public void A_copy_with_monstrous_numbers_halts_nothing_and_bars_no_level()
    {
        using var stage = new GameStage();
        using KTRDictionaryStorage copy = new(), nothing = new();
        // These are counts, levels and month codes, which could make a loop run nearly without end
        // if they were taken as they are.
        foreach (var key in (string[])["HolidayEventsNumArchives", "HolidayEventsNumActive", "RoyalGardensEventsNumArchives", "KTRWeeklyEventsArchiveNumWeekArchives",
            "DailyChallengesArchivesNewestMonthArchiveCode", "ExpeditionHighestLevel", "objectLevelKey", "C_LastTransactionOnDeviceCount"])
            copy.SetInt(key, int.MaxValue);
        copy.SetInt("DailyChallengesArchivesOldestMonthArchiveCode", 0);
        copy.SetUInt("Profile_Progression_Level", uint.MaxValue);
        copy.SetInt("NumGamesEverWon", int.MinValue);
        foreach (var week in new[] { "HolidayEventsArchive_0", "HolidayEventsArchive_1", "RoyalGardensEventsArchive_0", "RoyalGardensEventsArchive_1" })
        {
            // The last character of the key gives the day, so the archive ending in _0 starts on
            // the 1st and the one ending in _1 on the 2nd.
            copy.SetDateTime(week + "StartTime", new(2026, 1, week[^1] - '0' + 1));
            copy.SetInt(week + "EventProgress", int.MaxValue);
            copy.SetInt(week + "Rewards_GardenStatus", int.MaxValue);
        }

        new KTRWeeklyEventsArchives().LoadMyData(copy);
        new KTRCloudDeviceHistory("C_").LoadMyData(copy);
        KTRHolidayEventsManager.instance.LoadMyData(copy);
        GameManager.instance.MergeNewDataFromCloud(copy, nothing);
        UIManager.instance.ShowStatisticsMenu();
        // The level is cut to 100,000 and the negative number of wins becomes 0.
        Assert.Equal((100_000, 0), (ExpeditionManager.instance.highestUnlockedLevel, GameManager.instance.gameLogic.stats.numGamesEverWon));
    }

    [Fact]
    public void A_copy_names_the_last_write_of_each_device_as_far_as_both_are_known()
    {
        using var saved = new KTRDictionaryStorage();
        saved.SetString("C_DeviceId", "here");
        saved.SetInt("C_LastTransactionOnDeviceCount", 3);
        // The middle entry has no device name, so it belongs to nobody.
        foreach (var (i, (device, write)) in new[] { ("here", "w1"), ("", "w2"), ("there", "w3") }.Index())
        {
            saved.SetString($"C_LastTransactionDeviceID_{i}", device);
            saved.SetString($"C_LastTransactionOnDevice_{i}", write);
        }
        var history = new KTRCloudDeviceHistory("C_");
        history.LoadMyData(saved);
        Assert.Equal("w1", history.GetLastTransactionSentOnThisDevice());

        history.SetLastTransactionForThisDevice("w4");
        using var again = new KTRDictionaryStorage();
        history.SaveMyData(again);
        // Of three entries two remain: the nameless one is dropped, and w4 takes the place of w1
        // instead of being added.
        Assert.Equal(("w4", 2), (history.RetrieveLastTransactionFromCloudForThisDevice(again), again.GetInt("C_LastTransactionOnDeviceCount", 0)));
    }

    static KTRDictionaryStorage Store(bool isOn)
    {
        var store = new KTRDictionaryStorage();
        store.SetBool("on", isOn);
        return store;
    }
}
