/*
 * Plays the picture puzzle through the one puzzle manager: how pieces are awarded, how links
 * restore finished pictures, which reminders are planned, and how damaged or diverging saves are
 * loaded and merged. The test class sets up a stage before a test starts and ends it in Dispose,
 * and the manager is looked up again on each use because Restart puts a new stage in place of the
 * old one. Tests that need a certain progress write it into a KTRDictionaryStorage under the keys
 * the manager loads from, and tests about days move the start of the host's clock.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Puzzles;

namespace Gildrun.Tests.Puzzles;

public sealed class PuzzleTests : IDisposable
{
    /// <summary>
    /// Not readonly, since Restart replaces it. Dispose then ends whichever stage is the present
    /// one.
    /// </summary>
    GameStage stage = new(320, 200);

    static KTRPuzzleManager Puzzles => KTRPuzzleManager.instance;

    public void Dispose() => stage.Dispose();

    // I is a piece from the middle, E one of the rim.
    [Theory]
    [InlineData(4, 4, "IIEEEEEEEEEEEEII")]
    [InlineData(3, 3, "IEEEEEEEE")]
    [InlineData(2, 3, "EEEEEE")]
    public void A_picture_grows_from_the_middle_and_keeps_some_of_it_for_the_end(int rows, int columns, string expected)
    {
        var picture = new KTRPuzzleProgress();
        picture.InitWithPuzzleDescriptor(new(1, 1001, new(rows, columns), default), setAllPiecesCompleted: false);
        // One award for each letter, so the length of the text must be rows times columns. ToArray
        // makes the awards happen once, though the result is read twice below. With 4 by 4 pieces,
        // two of the four inner ones come first, then the twelve of the rim, then the other two.
        var pieces = expected.Select(_ => picture.AwardNewPiece()).ToArray();

        Assert.Equal(expected, string.Concat(pieces.Select(piece => picture.puzzleShape.IsInterior(piece) ? 'I' : 'E')));
        Assert.True(picture.IsCompleted());
        Assert.Equal(expected.Length, pieces.Distinct().Count());
    }

    [Fact]
    public void The_first_win_of_a_day_brings_a_piece_and_the_last_piece_a_background()
    {
        // A new player's first picture starts with 12 of its 16 pieces, so four days of one piece
        // each finish it.
        Assert.Equal(12, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted());
        Assert.False(Background(1001).IsActive);
        for (var day = 1; day <= 4; day++)
        {
            // Asked before the award: on day 4 there are 15 pieces, and the next one is the last.
            Assert.Equal(day == 4, Puzzles.IsLastPieceNext());
            Assert.True(Puzzles.AwardNewPieceIfPossible().pieceAdded);
            Assert.False(Puzzles.AwardNewPieceIfPossible().pieceAdded);
            // The award of the day has to be saved as well, or a restart would bring a second
            // piece.
            Restart();
            Assert.False(Puzzles.AwardNewPieceIfPossible().pieceAdded);
            stage.Host.Start = stage.Host.Start.AddDays(1);
        }
        // The twelve pieces given at the start do not count as earned, and the second picture
        // starts empty.
        Assert.Equal((1, 0, 4), (Puzzles.numPuzzlesCompleted, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted(), Puzzles.numPiecesEarned));
        Assert.Equal((true, false), (Background(1001).IsActive, Background(1002).IsActive));
    }

    [Fact]
    public void A_link_gives_finished_pictures_back_and_leaves_the_piece_of_the_day()
    {
        // Neither link may change anything: the first has a wrong signature, the second a right
        // one but a number above the 20 that is accepted below.
        Puzzles.AttemptPuzzleRestoreFromUrl("2", "wrong");
        Puzzles.AttemptPuzzleRestoreFromUrl("21", Sign("21"));
        Assert.Equal(0, Puzzles.numPuzzlesCompleted);

        Puzzles.AttemptPuzzleRestoreFromUrl("2", Sign("2"));
        Assert.Equal((2, true), (Puzzles.numPuzzlesCompleted, Puzzles.CanAwardNewPieceNow()));

        // With 20 finished pictures there is none left to work on, so the progress is null and no
        // piece can be won, even after a restart.
        Puzzles.AttemptPuzzleRestoreFromUrl("20", Sign("20"));
        Restart();
        Assert.Equal((20, null, false), (Puzzles.numPuzzlesCompleted, Puzzles.currPuzzleProgress, Puzzles.CanAwardNewPieceNow()));
        // The elements are evaluated in order: the first call shows the prompt, the second finds
        // it already shown.
        Assert.Equal([true, false], [Puzzles.AttemptToShowEndOfContentPrompt(), Puzzles.AttemptToShowEndOfContentPrompt()]);
    }

    [Fact]
    public void Another_player_begins_with_the_first_picture()
    {
        Puzzles.AttemptPuzzleRestoreFromUrl("2", Sign("2"));
        Puzzles.AwardNewPieceIfPossible();

        Puzzles.ResetPlayerAccountData();

        // The same state as that of a new player, with the 12 given pieces and none earned.
        Assert.Equal((0, 12, 0), (Puzzles.numPuzzlesCompleted, Puzzles.currPuzzleProgress!.GetNumPiecesCompleted(), Puzzles.numPiecesEarned));
    }

    [Fact]
    public void Reminders_come_on_five_evenings_as_long_as_there_are_pieces()
    {
        // Stays in place until the end of the test, so that the system claims to remind while the
        // game is closed.
        using var phone = new RemindingPhone();
        Puzzles.SetPuzzlePieceNotificationsEnabled(true);
        var reminders = Puzzles.GetLocalNotificationsToSchedule();
        Assert.Equal([1, 2, 3, 7, 30], reminders.Select(static reminder => (reminder.fireDate.Date - KTRDateTime.Today).Days));
        Assert.Equal("Today’s puzzle piece: A win in Gildrun can add a piece to your picture today.", $"{reminders[0].title}: {reminders[0].body}");

        // No pieces are left to win after this, so there is nothing to remind of.
        Puzzles.AttemptPuzzleRestoreFromUrl("20", Sign("20"));
        Assert.Empty(Puzzles.GetLocalNotificationsToSchedule());
    }

    // By numbers of the picture and its pieces, after one picture was finished.
    [Theory]
    [InlineData(3, "4 0 7 ", 3, "4 0 7")]
    [InlineData(3, "4 4 16 -1 99", 3, "4")] // no such pieces
    [InlineData(77, "4", 2, "4")] // no such picture
    public void What_was_saved_wrong_can_be_played_on(int id, string pieces, int expectedId, string expectedPieces)
    {
        var saved = new KTRDictionaryStorage();
        saved.SetInt("numPuzzlesCompleted", 1);
        saved.SetBool("hasPuzzleInProgress", true);
        saved.SetInt("currPuzzleProgresspuzzleDescriptorIdKey", id);
        saved.SetString("currPuzzleProgresscompletedPieceListKey", pieces);
        // Loading keeps the order of valid pieces and drops repeated ones and numbers outside the
        // picture: "4 4 16 -1 99" becomes "4". An unknown picture is replaced by the one after
        // those finished, here 2, and keeps its pieces.
        Puzzles.LoadMyData(saved);

        var picture = Puzzles.currPuzzleProgress!;
        Assert.Equal((expectedId, expectedPieces), (picture.puzzleDescriptor.uniqueId, string.Join(' ', picture.completedPieceList)));
    }

    // Finished pictures, and the pieces of the next one: here, on the other computer, and at the last merge.
    [Theory]
    [InlineData("1: 4 0", "1: 4 7", "1: 4", "1: 4 0 7")]
    [InlineData("1: 4 0", "1: 5", null, "1: 4 0 5")]
    [InlineData("1: 0 1 2 3 4 5 6 7", "1: 8 9 10 11 12 13 14 15", "1: ", "2: ")]
    [InlineData("1: 4 0", "2: 5", "1: 4", "2: 5")]
    [InlineData("2: 5", "1: 4 0", "1: 4", "2: 5")]
    // Each begins the first picture with other pieces.
    [InlineData("0: 0 1 2 3", "0: 8 9 10 11 12", null, "0: 8 9 10 11 12")]
    public void Two_computers_put_one_picture_together(string here, string there, string? before, string merged)
    {
        Puzzles.LoadMyData(Save(here));
        // Pieces of the same picture are joined, so "4 0" and "4 7" give "4 0 7". If that fills
        // all 16, the picture counts as finished and the next begins empty. With different counts
        // the side that is further wins whole, and for the first picture the longer list does.
        Puzzles.MergeNewDataFromCloud(Save(there), before is null ? new KTRDictionaryStorage() : Save(before));

        Assert.Equal(merged, $"{Puzzles.numPuzzlesCompleted}: {string.Join(' ', Puzzles.currPuzzleProgress!.completedPieceList)}");
        // The second background is unlocked by the merge just when it raises this computer's
        // count. Loading a count of 2 does not unlock it.
        Assert.Equal(here[0] != merged[0], Background(1002).IsActive);

        static KTRDictionaryStorage Save(string progress)
        {
            // Reads "1: 4 0" as one finished picture, the picture with id 2 in progress and the
            // pieces from the fourth character on. The count must be a single digit.
            var saved = new KTRDictionaryStorage();
            saved.SetInt("numPuzzlesCompleted", progress[0] - '0');
            saved.SetBool("hasPuzzleInProgress", true);
            saved.SetInt("currPuzzleProgresspuzzleDescriptorIdKey", progress[0] - '0' + 1);
            saved.SetString("currPuzzleProgresscompletedPieceListKey", progress[3..]);
            return saved;
        }
    }

    [Fact]
    public void Without_any_picture_the_game_goes_on()
    {
        Puzzles.puzzleDescriptors = [];
        Puzzles.LoadMyData(new KTRDictionaryStorage());
        // These calls must get along without a picture in progress and not throw.
        Puzzles.DoFirstUpdate();
        Assert.False(Puzzles.AwardNewPieceIfPossible().pieceAdded);
    }

    /// <summary>
    /// Has to give the same result as the manager's own check, or the links meant to be accepted
    /// are refused like the wrong one.
    /// </summary>
    static string Sign(string text) => KTRUtil.CalcMD5(text + "9d41ce07b6a35f");

    static KTRBackgroundDefinition Background(int id) => GameManager.instance.gameLogic.playCustomizationOptions.GetBackgroundForId(id)!;

    void Restart()
    {
        // Kept because the new stage comes with a clock of its own. Saving has to come before
        // Dispose, as the next stage starts from what was saved.
        var start = stage.Host.Start;
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
        stage.Host.Start = start;
    }
}
