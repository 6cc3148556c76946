using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;

namespace Gildrun.Online;

/// <summary>
/// All files that the game writes into the data folder. The player can take them along, and have them deleted; other files there are not
/// the game's to touch. A feature with files of its own is one more line here.
/// </summary>
static class KeptFiles
{
    public static IReadOnlyList<KeptFile> All =>
    [
        // A copy shows them in plain text.
        .. KTRFileSaveLoad.GetPossibleFilePaths(Folders.Data, checkFileAFirst: true).Select(static save => new KeptFile(save)),
        .. KTRFileSaveLoad.GetDamagedFilePaths(Folders.Data).Select(static save => new KeptFile(save, "An earlier saved game, which the game could not read any more")),
        new(Preferences.FilePath, "What the game knows before it opens your saved games: your language, your consent, the number of this copy of Gildrun"),
        new(SharedPreferences.FileOf(SharedPreferences.Default), "What the game would tell other programs about your consent"),
        new(DealResults.FilesIn(Folders.Data)[0], "Your results in the deals of the days, and your nickname"),
        new(DealResults.FilesIn(Folders.Data)[1]),
        new(Path.Combine(Folders.Data, ReminderSchedule.FileName), "What the game would remind you of, and when"),
        new(PlatformService.Default.RemoteConfiguration.OwnFile, "What a server has changed in the game"),
        new(KTRCustomCardBackDefinition.GetCustomCardBackFilePath(), "Your own card back"),
        new(KTRCustomBackgroundDefinition.GetLandscapeName(), "Your own background, for wide windows"),
        new(KTRCustomBackgroundDefinition.GetPortraitName(), "Your own background, for high windows"),
        new(KTRCustomBackgroundDefinition.GetLandscapeThumbnailName()),
        new(KTRCustomBackgroundDefinition.GetPortraitThumbnailName()),
        // A photo may have been drawn on the backs.
        .. KTRCardAtlasLoaderLogic.KeptFiles.Select(static atlas => new KeptFile(atlas)),
        .. KTRDailyStreakManager.BadgeFiles.Select(static badge => new KeptFile(badge)),
        .. KTRDynamicContentManager.KeptFiles.Select(static download => new KeptFile(download)),
        .. KTRCrossPromoManager.KeptFiles.Select(static download => new KeptFile(download)),
        .. GildrunNativeSaveData.Files.Select(static file => new KeptFile(file, "What an earlier app has kept of your games")),
        // They hold the same as the saves.
        .. KTRCloudSaveClientQVCloud.Files.Select(static copy => new KeptFile(copy)),
        new(Path.Combine(Folders.Data, StartProfile)),
        // Last: a file that can't be deleted is reported there.
        new(CrashReporter.FilePath, "What happened in the game lately, and what went wrong"),
        new(CrashReporter.FilePath + ".old", "The same, from earlier times"),
    ];

    /// <summary>What the runtime has compiled at the last start.</summary>
    public const string StartProfile = "start.profile";

    /// <summary>Leaves what can't be deleted now.</summary>
    public static void Delete()
    {
        var files = All;
        KTRFileSaveLoad.Delete(files.Select(static file => file.Path));
        var folders = files.Select(static file => Path.GetDirectoryName(file.Path)!).Distinct().Where(static folder => folder != Folders.Data);
        // One may lie in another.
        foreach (var folder in folders.OrderByDescending(static folder => folder.Length)) DeleteIfEmpty(folder);
    }

    static void DeleteIfEmpty(string folder)
    {
        try
        {
            // A link was made by the player.
            if (new DirectoryInfo(folder) is { Exists: true, LinkTarget: null } own && !own.EnumerateFileSystemInfos().Any()) own.Delete();
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
        }
    }
}
