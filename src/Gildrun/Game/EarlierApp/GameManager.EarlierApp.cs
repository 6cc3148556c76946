/*
 * Takes over the data of an earlier app when the start argument asks for it and at least one of
 * its files exists. MigrateUserData then reads them all and passes on options, game and statistics
 * in turn; each part copes with missing data.
 */
using Gildrun.Core;

namespace Gildrun.Game;

// Players of an earlier app can go on here with their game, their options and their best results.
public sealed partial class GameManager
{
    protected override bool NeedsDataMigration()
    {
        if (App.Arguments["earlier-app"] is null) return false;
        if (GildrunNativeSaveData.Files.Any(File.Exists)) return true;

        Log.Warning($"The earlier app has left nothing in {Folders.Data}, so a new player begins");
        return false;
    }

    protected override void MigrateUserData()
    {
        Log.Info("Attempting to load native save data");
        var earlier = GildrunNativeSaveData.LoadNativeSaveData();
        Log.Info("Native Save Data Loaded");
        LoadNativeOptions(earlier.optionsData);
        Log.Info("Native Option Loaded");
        gameLogic.LoadNativeGameState(earlier.gameStateData);
        Log.Info("Native Game State Loaded");
        gameLogic.LoadNativeGameStats(earlier.optionsData);
        Log.Info("Native Game Stats Loaded");
    }

    void LoadNativeOptions(GildrunNativeOptionsData? options)
    {
        // Without options the pattern doesn't match, so the right hand is the default; only a
        // stored false gives the left.
        gameSettings.handedness.value = options is { isRightHandedModeOn: false } ? KTRHandedness.Left : KTRHandedness.Right;
        gameSettings.isAudioEnabled = options?.isSoundOn ?? true;
        gameSettings.isAutoHintsEnabled = true;
    }
}
