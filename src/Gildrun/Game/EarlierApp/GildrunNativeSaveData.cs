/*
 * Finds and reads the three files of the earlier app. Each is read on its own, so that one that is
 * missing or can't be opened leaves the others usable.
 */
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>What an earlier app of this name has left in the data folder. What is missing there, or can't be read, is null.</summary>
sealed record GildrunNativeSaveData(GildrunNativeOptionsData? optionsData, GildrunNativeGameStateData? gameStateData, GildrunNativeMoveLogData? moveLogData)
{
    const string NATIVE_OPTIONS_FILE_NAME = "Options.dat";
    const string NATIVE_GAME_STATE_FILE_NAME = "State.dat";
    const string NATIVE_MOVE_LOG_FILE_NAME = "MoveLog.dat";

    public static IEnumerable<string> Files =>
        new[] { NATIVE_OPTIONS_FILE_NAME, NATIVE_GAME_STATE_FILE_NAME, NATIVE_MOVE_LOG_FILE_NAME }.Select(PathOf);

    /// <summary>
    /// The log depends on the state file being there, not on its holding a valid game; that is
    /// checked later through IsGame.
    /// </summary>
    public static GildrunNativeSaveData LoadNativeSaveData() => new(
        Read(NATIVE_OPTIONS_FILE_NAME, static file => new GildrunNativeOptionsData(file)),
        Read(NATIVE_GAME_STATE_FILE_NAME, static file => new GildrunNativeGameStateData(file)),
        // Moves of no game say nothing.
        File.Exists(PathOf(NATIVE_GAME_STATE_FILE_NAME)) ? Read(NATIVE_MOVE_LOG_FILE_NAME, static file => new GildrunNativeMoveLogData(file)) : null);

    /// <summary>
    /// Null covers a missing file and a failed access, which is logged. A file that is too short
    /// doesn't fail: the reader fills up with zeros, and the caller gets an object all the same.
    /// </summary>
    static T? Read<T>(string name, Func<NativeFileReader, T> read) where T : class
    {
        try
        {
            return File.Exists(PathOf(name)) ? read(new(File.ReadAllBytes(PathOf(name)))) : null;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return null;
        }
    }

    static string PathOf(string name) => Path.Combine(Folders.Data, name);
}
