/*
 * Checks how the progression manager turns experience into levels and titles, on a stage that runs
 * the game inside the test. xUnit builds the class anew for each test case, so each starts with
 * its own stage, which Dispose closes. Experience comes in as plain amounts, as won games, through
 * a restore link or by a cloud merge, and the result is read back from the same manager. The
 * numbers rest on one curve: level 1 takes 200 experience, level 2 takes 250 and level 3 takes
 * 300.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Tests.Progression;

public sealed class LevelTests : IDisposable
{
    /// <summary>
    /// Ids 0, 1 and 2 belong to levels 1, 5 and 10. With so short a table the titles start over
    /// within a few levels.
    /// </summary>
    static readonly KTRProgressionTitleData titles = new(
    [
        new(0, 1, LocKey.Game.TITLE_01_FEMALE, LocKey.Game.TITLE_01_MALE),
        new(1, 5, LocKey.Game.TITLE_17_FEMALE, LocKey.Game.TITLE_17_MALE),
        new(2, 10, LocKey.Game.TITLE_27_FEMALE, LocKey.Game.TITLE_27_MALE),
    ]);

    /// <summary>
    /// Not readonly, because a test replaces it with the stage that Reopen returns, and Dispose
    /// must close the last one.
    /// </summary>
    GameStage stage = new();

    /// <summary>
    /// Looks the instance up at each use, so a test that reopens the stage does not go on with an
    /// old reference.
    /// </summary>
    KTRProgressionManager Manager => KTRProgressionManager.instance;

    [Fact]
    public void Experience_raises_levels_and_is_shown_later()
    {
        // 470 - 200 - 250 leaves 20 in level 3. The delta getters stay at level 1 until the queued
        // step is taken out.
        Manager.AddExpToPlayer(470, doQueueDelta: true, allowUpdateNewTitleList: true);
        Assert.Equal((3u, 20u, 470u), (Manager.GetPlayerLevel(), Manager.GetExpForCurrentPlayerLevel(), Manager.GetTotalPlayerExp()));
        Assert.Equal((1u, 0u, true), (Manager.GetDeltaCurrentLevel(), Manager.GetDeltaExpSinceLevel(), Manager.GetDeltaWillLevel()));

        // The step holds the 470 gained, the start (level 1 with 0) and the end (level 3 with 20).
        Assert.Equal(new(470, 1, 0, 3, 20), Manager.DequeueProgressionDeltaQueue());
        Assert.Equal(3u, Manager.GetDeltaCurrentLevel());

        // 20 + 280 fills the 300 of level 3 exactly, which must give level 4 with 0 and not a full
        // level 3.
        Manager.AddExpToPlayer(280, doQueueDelta: false, allowUpdateNewTitleList: true);
        Assert.Equal((4u, 0u), (Manager.GetPlayerLevel(), Manager.GetExpForCurrentPlayerLevel()));
    }

    [Fact]
    public void The_first_fifth_and_tenth_win_of_a_day_bring_more()
    {
        Assert.Equal([200, 100, 100, 100, 200, 100, 100, 100, 100, 200, 100], Enumerable.Range(0, 11).Select(_ => Win()));

        stage.Host.Advance(24 * 60 * 60);
        Assert.Equal(200, Win());

        // The clock was ahead.
        stage.Host.Start = stage.Host.Start.AddDays(-5);
        // A date that jumps back also starts a new count, so this win is again the first of its
        // day.
        Assert.Equal(200, Win());

        // Nothing was won with the other date.
        stage = stage.Reopen(TimeSpan.FromDays(300)).Reopen(TimeSpan.FromDays(-300));
        // The date ends where it was at the last win, so this is the second win of that day. Had
        // the visit to the other date reset the count, it would bring 200.
        Assert.Equal(100, Win());

        // Each call wins a game and moves the count of the day, so the order of the calls decides
        // the results.
        int Win() => (int)Manager.AddExpForGameWon().GetTotalExpApplied();
    }

    [Fact]
    public void Each_title_fits_its_ribbon_in_all_languages()
    {
        UIManager.instance.ShowLevelUpDialog(2, "");
        stage.RunFor(1);
        var news = UIManager.instance.levelUpController;
        var title = news.currentlyDisplayedElement.txtReward;
        // What is too long goes beyond the ribbon, and does not end with dots.
        title.Style = title.Style with { Shortens = false };
        var cutOff = new List<string>();
        foreach (var code in KTRLocalization.GetSupportedLanguageCodes())
        {
            using var language = new Language(code);
            foreach (var gender in Enum.GetValues<KTRGender>())
            {
                Manager.SetTitleGenderSelected(gender);
                for (var level = 1u; level <= 300; level++)
                {
                    // Null means that this level brings no reward text, so there is nothing to
                    // measure.
                    if (Manager.GetRewardTextForPlayerLevel(level, level - 1) is not { } text) continue;

                    news.SetData(level, text, static () => { });
                    // The text is measured after a frame has run with the new data.
                    stage.RunFrame();
                    if (title.TextBounds.Height > title.Rect.Area.Height + 0.5f) cutOff.Add($"{code}: {text}");
                }
            }
        }
        Assert.Empty(cutOff);
    }

    [Theory]
    [InlineData("3", true, 3)]
    [InlineData("3", false, 2)]
    [InlineData("1", true, 2)]
    [InlineData("-2", true, 2)]
    [InlineData("two", true, 2)]
    [InlineData("2000000000", true, 2)]
    public void A_link_gives_back_a_lost_level(string level, bool isGenuine, int expected)
    {
        // 230 is level 2 with 30 left over. A link may only raise that: 1 is lower, and -2, a word
        // or a huge number is refused even with the right checksum.
        Manager.AddExpToPlayer(230, doQueueDelta: false, allowUpdateNewTitleList: true);

        Manager.AttemptRestoreFromUrl(level, isGenuine ? KTRUtil.CalcMD5(level + "6f0b92d5e1a74c38") : "");

        Assert.Equal((uint)expected, Manager.GetPlayerLevel());
    }

    [Fact]
    public void The_newest_title_follows_the_levels_unless_an_older_one_was_chosen()
    {
        Manager.SetTitleGenderSelected(KTRGender.Female);
        Manager.AddExpToPlayer(200, doQueueDelta: true, allowUpdateNewTitleList: true);
        Assert.Equal((0, 1), (Manager.GetSelectedTitleID(), Manager.GetNumNewTitles()));
        // The step is still queued, so the old title is shown, but the save already holds the new
        // one. A restart at this point does not lose it.
        var saved = new KTRDictionaryStorage();
        Manager.progressionProfile!.SaveMyData(saved);
        var afterRestart = new KTRPlayerProfile();
        afterRestart.LoadMyData(saved);
        Assert.Equal(1, afterRestart.progressionTitleID);

        Manager.DequeueProgressionDeltaQueue();
        Assert.Equal(1, Manager.GetSelectedTitleID());

        // Choosing an older title by hand stops the automatic change, so the levels gained next
        // leave it at 0.
        Manager.SetSelectedTitleID(0);
        Manager.AddExpToPlayer(1000, doQueueDelta: false, allowUpdateNewTitleList: true);
        Assert.Equal(0, Manager.GetSelectedTitleID());
    }

    [Fact]
    public void Experience_of_other_devices_is_added()
    {
        Manager.AddExpToPlayer(200 + 40, doQueueDelta: false, allowUpdateNewTitleList: false);
        var (before, now) = (Cloud(level: 2), Cloud(level: 3));

        // The merge adds what the cloud gained between the two saves: from level 2 to 3 is 250,
        // and 240 + 250 = 490 is level 3 with 40. The second merge sees no gain and must add
        // nothing.
        GameManager.instance.playerProfile.MergeNewDataFromCloud(now, before);
        GameManager.instance.playerProfile.MergeNewDataFromCloud(now, now);

        Assert.Equal((3u, 40u), (Manager.GetPlayerLevel(), Manager.GetExpForCurrentPlayerLevel()));

        static KTRDictionaryStorage Cloud(uint level)
        {
            var store = new KTRDictionaryStorage();
            new KTRPlayerProfile { progressionLevel = level, progressionTitleID = (int)level - 1 }.SaveMyData(store);
            return store;
        }
    }

    [Fact]
    public void Every_title_has_words_for_everybody() => Assert.All(Manager.GetAllTitles(), static title =>
        Assert.True(title is { femaleTitleID.IsValid: true, maleTitleID.IsValid: true }));

    [Theory]
    [InlineData(0, null, 1)]
    [InlineData(4, 0, 1)]
    [InlineData(10, 2, 1)]
    [InlineData(14, 0, 2)]
    [InlineData(15, 1, 2)]
    [InlineData(20, 2, 2)]
    [InlineData(27, 1, 3)]
    public void Titles_come_again_after_the_last_one(int level, int? newest, int times)
    {
        // The cycle is 10 levels long, the level of the last title. Level 27 counts as 7 in the
        // third round, which gives title 1 for the third time; level 0 has no title yet.
        Assert.Equal(newest, titles.GetNewestTitleForLevel((uint)level)?.titleID);
        Assert.Equal((uint)times, titles.GetLevelForTitle(newest ?? 0, (uint)level));
    }

    public void Dispose() => stage.Dispose();
}
