/*
 * Checks that saved progress survives damaged, locked, missing and unwritable files, a full disk
 * and a killed process. Save writes a number under all keys and waits for the file; Load rereads
 * the preferences and opens a new store, as a starting game would, so a test compares plain
 * numbers. The data folder and the preferences are static state shared by the whole process, so
 * each test works in a temporary folder through UseFolder, and Dispose puts the former folder
 * back.
 */
using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Tests.Core.Storage;

public sealed class SaveFileTests : IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("saves").FullName;
    readonly string folderBefore = Folders.Data;

    /// <summary>
    /// Field initializers run before this, so folderBefore already holds the former folder.
    /// </summary>
    public SaveFileTests() => UseFolder(folder);

    public void Dispose()
    {
        UseFolder(folderBefore);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Saves_go_to_two_files_by_turns_and_only_when_something_changed()
    {
        var store = new KTRPlayerPrefs(folder);
        Assert.Equal("KTRPlayerPrefsA.txt", Path.GetFileName(Save(1, store)));
        // Nothing has changed since the last save, so this must not write; the second file is
        // still absent below.
        store.SavePrefs();
        KTRPlayerPrefs.FinishSaving();
        Assert.False(File.Exists(KTRFileSaveLoad.GetFilePathB(folder)));

        Assert.Equal("KTRPlayerPrefsB.txt", Path.GetFileName(Save(2, store)));
        Assert.Equal("KTRPlayerPrefsA.txt", Path.GetFileName(Save(3, store)));
        Assert.Equal(3, Load());
    }

    [Fact]
    public void Whatever_bit_turns_the_newest_whole_save_comes_back()
    {
        Save(1);
        var newest = Save(2);
        var whole = File.ReadAllBytes(newest);
        // The fixed seed makes a failing round repeatable.
        var random = new Random(5);
        for (var i = 0; i < 300; i++)
        {
            // Damage is done to a fresh copy, so exactly one bit is wrong in each round.
            var damaged = (byte[])whole.Clone();
            // The first bytes hold the save's number, so they get more than their share.
            damaged[random.Next(i % 3 == 0 ? 80 : whole.Length)] ^= (byte)(1 << random.Next(8));
            File.WriteAllBytes(newest, damaged);
            // The flipped bit must be noticed, and loading must leave the older save usable for
            // the next round.
            Assert.Equal(1, Load());
        }
    }

    /// <summary>
    /// Each action gets the path of the newest save. The name beside it is shown when the case
    /// fails.
    /// </summary>
    public static TheoryData<string, Action<string>> Damages => new()
    {
        { "emptied", path => File.WriteAllBytes(path, []) },
        { "cut by a byte", path => Cut(path, 1) },
        { "cut by a line of the cipher", path => Cut(path, 32) },
        { "cut to its beginning", path => Cut(path, (int)new FileInfo(path).Length - 64) },
        { "overwritten", path => File.WriteAllText(path, "not a save") },
        { "gone", File.Delete },
        { "a folder", path => { File.Delete(path); Directory.CreateDirectory(path); } },
    };

    [Theory]
    [MemberData(nameof(Damages))]
    public void After_a_damage_the_save_before_comes_back_and_saving_goes_on(string what, Action<string> damage)
    {
        Save(1);
        damage(Save(2));
        Assert.True(Load() == 1, what);

        // Two saves follow because the files take turns; one alone might not touch the damaged
        // place.
        Save(3);
        Assert.Equal(3, Load());
        Save(4);
        Assert.Equal(4, Load());
    }

    [Fact]
    public void Saves_that_are_all_damaged_are_kept_beside_those_of_the_game_that_begins_anew()
    {
        var damaged = new List<string>();
        // The second round shows that copies put aside earlier are not overwritten: all four
        // damaged texts must be found at the end.
        for (var time = 0; time < 2; time++)
        {
            foreach (var path in new[] { Save(1), Save(2) })
            {
                Cut(path, 32);
                damaged.Add(File.ReadAllText(path));
            }
            // Loading twice shows that a start after the one that put the files aside also begins
            // at 0.
            Assert.Equal((0, 0), (Load(), Load()));
        }
        Save(3);
        Assert.Equal(3, Load());
        Assert.Equal(damaged.Order(), KeptFiles.All.Where(static file => file.Path.EndsWith(".damaged")).Select(static file => File.ReadAllText(file.Path)).Order());
    }

    /// <summary>
    /// The index picks the file held open: 0 the preferences, 1 the older save, 2 the newest. With
    /// the older one held, 2 can still be loaded; with either of the others held, answering with an
    /// older save would lose progress, so loading throws.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(2, true)]
    [InlineData(1, false)]
    public void A_save_that_cannot_be_opened_now_is_waited_for_if_it_may_be_the_newest(int held, bool isWaitedFor)
    {
        string[] paths = [Preferences.FilePath, Save(1), Save(2)];
        using (File.Open(paths[held], FileMode.Open, FileAccess.ReadWrite, FileShare.None))
        {
            if (isWaitedFor) Assert.Throws<SaveOutOfReachException>(() => Load());
            else Assert.Equal(2, Load());
        }
        // Once the file is released, the newest save must come back unharmed by the failed
        // attempt.
        Assert.Equal(2, Load());
    }

    /// <summary>
    /// With null the preferences are just deleted; the other case leaves JSON that breaks off.
    /// </summary>
    [Theory]
    [InlineData(null)]
    [InlineData("{\"KTR_LastSaveFile\":")]
    public void Lost_preferences_cost_no_progress(string? damaged)
    {
        var preferences = Path.Combine(folder, "preferences.json");
        // Each round saves with a new store and then loses the preferences, so the newest save has
        // to be recognised from the save files themselves.
        for (var number = 1; number <= 4; number++)
        {
            Save(number);
            File.Delete(preferences);
            if (damaged is not null) File.WriteAllText(preferences, damaged);
            Assert.Equal(number, Load());
        }
    }

    [Fact]
    public void A_store_that_no_file_can_take_goes_into_the_preferences_until_one_can()
    {
        var (fileA, fileB) = (KTRFileSaveLoad.GetFilePathA(folder), KTRFileSaveLoad.GetFilePathB(folder));
        // A folder standing at a file's path keeps the file from being created, which blocks both
        // places.
        Directory.CreateDirectory(fileA);
        Directory.CreateDirectory(fileB);
        Save(1);
        Assert.Equal(1, Load());

        // With one path free again, the new file must win over the older store left in the
        // preferences.
        Directory.Delete(fileA);
        Save(2);
        Assert.Equal(2, Load());
    }

    [Fact]
    public void A_save_counts_though_the_preferences_can_not_be_written()
    {
        Directory.CreateDirectory(Preferences.FilePath);
        var store = new KTRPlayerPrefs(folder);
        Save(1, store);
        // False means that nothing is left to save, although the preferences could not record it.
        Assert.False(store.dictionaryChanged);
        Assert.Equal(1, Load());
    }

    [Fact]
    public void Without_a_folder_the_game_starts_anew_and_keeps_what_it_could_not_save()
    {
        // A file stands where the folder should be, so nothing can be created below it.
        var taken = Path.Combine(folder, "taken");
        File.WriteAllText(taken, "");
        UseFolder(taken);

        var store = new KTRPlayerPrefs(taken);
        store.LoadPrefs();
        Assert.Empty(store.GetDictionary());

        Save(1, store);
        // The store stays marked as changed and keeps its values in memory, so a later save can
        // try again.
        Assert.True(store.dictionaryChanged);
        Assert.Equal(1, SavingGame.ReadWhole(store));
    }

    [Fact]
    public void A_copied_folder_has_its_own_saves()
    {
        var copy = Directory.CreateDirectory(Path.Combine(folder, "copy")).FullName;
        Save(1);
        // GetFiles lists only the top level, so the copy isn't copied into itself. The preferences
        // go along, and must not lead the copy back to the first folder's saves.
        foreach (var file in Directory.GetFiles(folder)) File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        Save(2);

        UseFolder(copy);
        Assert.Equal(1, Load());
        // Called while the copy is in use; the first folder's saves must survive it.
        KTRFileSaveLoad.DeleteAllFilesOnDiskInKnownDirectories();
        UseFolder(folder);
        Assert.Equal(2, Load());
    }

    [Fact]
    public void Deleted_data_is_gone_even_if_it_was_just_being_saved()
    {
        Save(1);
        var store = new KTRPlayerPrefs(folder);
        SavingGame.Write(store, 2);
        store.SavePrefs();
        // There is deliberately no FinishSaving before this, so the deletion meets a save that may
        // still be under way.
        KTRPlayerPrefs.ClearAllPlayerPrefsSaveData(folder);

        Assert.False(KTRPlayerPrefs.DoesPlayerPrefsDataExist(folder));
        Assert.Equal(0, Load());
    }

    [Fact]
    public void The_manager_lends_what_was_saved_last_and_never_what_it_read_before()
    {
        Save(1);
        var root = new SceneObject("Managers");
        var manager = root.Add<KTRStorageManager>();
        manager.GetAndResetStorageWriter(folder).SetInt("fresh", 1);
        manager.WriteStorageValues(folder);
        // Read straight after the write, without waiting, the manager must already give the new
        // value.
        Assert.Equal(1, manager.GetAndReloadStorageReader(folder).GetInt("fresh", 0));
        root.DestroyNow();

        root = new("Managers");
        var reader = root.Add<KTRStorageManager>().GetAndReloadStorageReader(folder);
        // The writer was reset before use, so its save replaces the whole store and key0 from the
        // first save is gone.
        Assert.Equal((1, 0), (reader.GetInt("fresh", 0), reader.GetInt("key0", 0)));
        root.DestroyNow();
    }

    [Fact]
    public void A_full_disk_costs_no_save_that_was_whole()
    {
        using var disk = new SmallDisk();
        Assert.SkipUnless(disk.IsThere, "Mounting a small file system needs an administrator of a Linux machine.");
        UseFolder(disk.Folder);
        var store = new KTRPlayerPrefs(disk.Folder);
        Save(1, store);
        Save(2, store);
        // From here the disk has no room, until the filler is deleted.
        var filler = disk.Fill();

        Save(3, store);
        Assert.True(store.dictionaryChanged);
        Assert.Equal(2, Load());

        File.Delete(filler);
        // Nothing is written to the store again: the failed save left it changed, and that alone
        // must make this one write.
        store.SavePrefs();
        KTRPlayerPrefs.FinishSaving();
        Assert.False(store.dictionaryChanged);
        Assert.Equal(3, Load());
        // The disk is disposed when the method ends, before Dispose runs, so the game must have
        // left it by then.
        UseFolder(folder);
    }

    [Fact]
    public void A_killed_game_has_all_that_it_had_saved()
    {
        // No seed here: the moment of the kill should differ from run to run.
        var random = new Random();
        for (var kill = 0; kill < 15; kill++)
        {
            using var game = SavingGame.Start(folder);
            // Waiting for the first line makes sure that at least one save was reported before the
            // kill.
            var saved = int.Parse(game.StandardOutput.ReadLine()!);
            Thread.Sleep(random.Next(40));
            game.Kill();
            // Lines printed before the kill may still be unread; the last one is the number that
            // must not be lost.
            foreach (var line in game.StandardOutput.ReadToEnd().Split('\n', StringSplitOptions.RemoveEmptyEntries)) saved = int.Parse(line);

            // One more may have been whole before the game could say so.
            Assert.InRange(Load(), saved, saved + 1);
        }
    }

    [Fact]
    public void A_closing_game_waits_for_its_last_save()
    {
        using var game = SavingGame.Start(folder, saves: 3);
        game.WaitForExit();
        Assert.Equal((0, 3), (game.ExitCode, Load()));
    }

    /// <summary>
    /// The order matters: a save still under way must end in the old folder, and the preferences
    /// can be reread only once the new folder is set.
    /// </summary>
    static void UseFolder(string data)
    {
        KTRPlayerPrefs.FinishSaving();
        Folders.Data = data;
        Preferences.Reload();
    }

    /// <summary>
    /// OpenWrite does not truncate, so only the given number of bytes is lost from the end.
    /// </summary>
    static void Cut(string path, int bytes)
    {
        using var file = File.OpenWrite(path);
        file.SetLength(file.Length - bytes);
    }

    /// <summary>The file that the save went to, if it went to one.</summary>
    static string Save(int number, KTRPlayerPrefs? store = null)
    {
        // Without a store given, a new one is used, which has not loaded anything first.
        store ??= new(Folders.Data);
        SavingGame.Write(store, number);
        store.SavePrefs();
        KTRPlayerPrefs.FinishSaving();
        return KTRFileSaveLoad.GetLastFileSavedPath() ?? "";
    }

    /// <summary>What a game finds that starts now.</summary>
    static int Load()
    {
        // Drops what the preferences hold in memory, so that only what reached the disk counts.
        Preferences.Reload();
        var store = new KTRPlayerPrefs(Folders.Data);
        store.LoadPrefs();
        return SavingGame.ReadWhole(store);
    }
}
