/*
 * Deletes a player's data by way of the two message boxes and checks that closing the game writes
 * nothing back. The test first creates data in several places, lets time pass between the two
 * answers, and looks at the folder only after the stage is gone. A second stage then has to start
 * as a fresh install.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class DataDeletionTests
{
    [Fact]
    public void What_the_player_deletes_does_not_come_back_when_the_game_closes()
    {
        var events = Path.Combine(Folders.Data, "events");
        using (var stage = new GameStage(arguments: ["--events", events]))
        {
            stage.FinishDeal();
            GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
            SharedPreferences.Set(SharedPreferences.Default, "agreed", true);
            Preferences.Set("agreed", 1);
            File.WriteAllText(KTRCustomCardBackDefinition.GetCustomCardBackFilePath(), "A photo");

            UIManager.instance.AskToDeleteData();
            Press(stage);
            Assert.False(KTRPlayerPrefs.DoesPlayerPrefsDataExist(Folders.Data));
            Assert.False(App.IsQuitting);

            // A minute of play and a log entry give the running game a chance to write files again
            // before it quits.
            stage.Host.Advance(60);
            KTRLogger.LogToCrashReporter("Still here");
            Press(stage);
            Assert.True(App.IsQuitting);
            // Lets the loop run out, so that whatever it does on quitting happens before the files
            // are checked.
            stage.Loop.Run();
        }

        string[] deleted = [events, CrashReporter.FilePath, Path.Combine(Folders.Data, "shared"), KTRCustomCardBackDefinition.GetCustomCardBackFilePath()];
        Assert.DoesNotContain(deleted, Path.Exists);
        // The schedule remains as an empty list instead of being deleted.
        Assert.Equal("[]", File.ReadAllText(Path.Combine(Folders.Data, ReminderSchedule.FileName)));
        // Drops the values held in memory, so that the check sees what was stored.
        Preferences.Reload();
        Assert.False(Preferences.Has("agreed"));
        using var next = new GameStage(isNewPlayer: false);
        Assert.True(GameManager.instance.isFreshInstall);
    }

    static void Press(GameStage stage)
    {
        stage.RunFor(1);
        ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement.button2.OnPointerClick(new());
        stage.RunFor(1);
    }
}
