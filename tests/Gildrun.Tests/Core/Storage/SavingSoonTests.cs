/*
 * Checks that a change to the settings reaches the disk without a move in the game, and that a
 * save which fails is repeated later. Both tests start from a dealt game that has come to rest
 * with earlier saves finished, so what is saved afterwards comes from the change under test.
 * Saving goes on in the background, so the helpers call FinishSaving before they look at its
 * outcome.
 */
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Core.Storage;

public sealed class SavingSoonTests
{
    /// <summary>
    /// Folders with these names keep the save from creating files there, which makes every attempt
    /// fail until they are deleted.
    /// </summary>
    static readonly string[] places = ["KTRPlayerPrefsA.txt.new", "KTRPlayerPrefsB.txt.new", "preferences.json.new"];

    static GildrunUserSettings Settings => GameManager.instance.gameSettings;

    [Fact]
    public void What_was_changed_in_a_window_is_saved_without_a_move()
    {
        using (var stage = StageAtRest())
        {
            UIManager.instance.ShowPlayMenu();
            stage.RunFor(1);
            Settings.hardModeOption = true;
            UIManager.instance.OnAndroidBackButtonPressed();
            stage.RunFor(2);
            // This one stays open.
            UIManager.instance.ShowDailyChallengesUI();
            stage.RunFor(1);
            KTRUIManager.instance.GetShowingUI<KTRDailyChallengesController>()!.currentlyDisplayedElement.notificationsToggle.IsOn = true;
            stage.RunFor(2);
        }
        // The values must come from what the first stage stored, since this one starts as a
        // returning player.
        using var next = new GameStage(isNewPlayer: false);
        Assert.Equal((true, true), (Settings.hardModeOption, KTRDailyChallengesManager.instance.notificationsEnabled));
    }

    [Fact]
    public void What_could_not_be_saved_is_tried_again_and_the_player_told_once()
    {
        using var stage = StageAtRest();
        foreach (var place in places) Directory.CreateDirectory(Path.Combine(Folders.Data, place));
        Settings.hardModeOption = true;
        GameManager.instance.SaveSoon();
        Assert.Equal(1, CountNotices(stage, 30));
        Assert.False(IsAllSaved());

        foreach (var place in places) Directory.Delete(Path.Combine(Folders.Data, place));
        // Another attempt has to fall within these 11 seconds, as nothing here asks for one.
        stage.RunFor(11);
        Assert.True(IsAllSaved());
    }

    static GameStage StageAtRest()
    {
        var stage = new GameStage();
        stage.FinishDeal();
        stage.RunFor(5);
        KTRPlayerPrefs.FinishSaving();
        return stage;
    }

    static bool IsAllSaved()
    {
        KTRPlayerPrefs.FinishSaving();
        return !((KTRPlayerPrefs)KTRStorageManager.instance.GetStorageReader(Folders.Data)).dictionaryChanged;
    }

    static int CountNotices(GameStage stage, int seconds)
    {
        // A toast may stay up for several seconds, so distinct objects are counted, not sightings.
        var notices = new HashSet<KTRToastController>();
        for (var second = 0; second < seconds; second++)
        {
            stage.RunFor(1);
            KTRPlayerPrefs.FinishSaving();
            if (KTRUIManager.instance.uiRoot.Object.GetInChildren<KTRToastController>() is { } notice) notices.Add(notice);
        }
        return notices.Count;
    }
}
