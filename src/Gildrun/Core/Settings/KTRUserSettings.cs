namespace Gildrun.Core;

/// <summary>
/// The player's options. A new one is a field, and a line with its key and default in the list it belongs to. A game adds
/// its own in a subclass.
/// </summary>
public class KTRUserSettings : KTRISaveable, KTRICloudSaveable
{
    const string HandednessKey = "Handedness";
    const string TapToMoveKey = "tapToMoveOption";
    internal const string StatusBarKey = "statusBar";
    // Preferences, since the window needs them before the saved state is loaded.
    const string OrientationPreference = "SupportedUserOrientations";
    const string FullscreenPreference = "AndroidFullscreen";

    /// <summary>What is done with one option, which may be given another value.</summary>
    delegate void OptionAction(string key, ref bool option, bool defaultValue);

    /// <summary>Those of the running game.</summary>
    public static KTRUserSettings Current { get; internal set; } = null!;

    public KTRWatchedValue<KTRHandedness> handedness = new(KTRHandedness.Right);
    public KTRTapToMoveOption tapToMoveOption;
    public bool showResultsScreen = true;
    public bool backButtonUndo;
    public bool isReducedAnimationsEnabled;
    public bool isReducedAudioEnabled;
    public bool isStatusBarEnabled;
    public bool outOfMovesDetectionEnabled;
    public bool isAudioEnabled;
    public bool cardDraggingEnabled;
    public bool swipeToToggleToolbar;
    public bool eventsEnabled;
    public bool isAutoHintsEnabled;
    public bool isDarkModeEnabled;
    public bool emphasizedHints;
    public bool skipWinningCardAnimations;

    public bool gameModeHeaderCollapsed;
    public bool preferencesHeaderCollapsed;
    public bool visualStylesHeaderCollapsed;
    public bool informationHeaderCollapsed;
    public bool dataHeaderCollapsed;

    public KTRScreenOrientation supportedOrientation = KTRScreenOrientation.Auto;
    public bool androidFullscreenSetting = true;

    protected virtual bool outOfMovesDetectionDefaultValue => true;
    protected virtual bool swipeToToggleToolbarDefaultValue => false;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(HandednessKey, (int)handedness.value);
        writer.SetInt(TapToMoveKey, (int)tapToMoveOption);
        writer.SetBool(StatusBarKey, isStatusBarEnabled);
        OptionAction save = (key, ref option, _) => writer.SetBool(key, option);
        ForEachSharedOption(save);
        ForEachHeader(save);
        KeepGameOptions(new(writer));
        SaveEnginePlayerPrefValues();
    }

    /// <summary>All but the status bar, which the game manager reads and applies.</summary>
    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        Read(reader);
        KeepGameOptions(new(reader));
    }

    /// <summary>What the window needs to know before the saved state is loaded.</summary>
    public void LoadEnginePlayerPrefValues()
    {
        androidFullscreenSetting = Preferences.GetInt(FullscreenPreference, androidFullscreenSetting ? 1 : 0) != 0;
        LoadSupportedOrientation();
    }

    public void SaveEnginePlayerPrefValues()
    {
        Preferences.Set(OrientationPreference, (int)supportedOrientation);
        Preferences.Set(FullscreenPreference, androidFullscreenSetting ? 1 : 0);
    }

    public virtual void LoadSupportedOrientation() =>
        supportedOrientation = (KTRScreenOrientation)Preferences.GetInt(OrientationPreference, (int)KTRScreenOrientation.Auto);

    public virtual void MergeNewDataFromCloud(KTRIStorageReader newDataFromCloud, KTRIStorageReader prevDataFromCloud)
    {
        var merged = new KTRDataMergeReader(newDataFromCloud, prevDataFromCloud);
        var side = (KTRHandedness)merged.GetMergedInt(
            MergeStrategy.Selection, (int)handedness.value, HandednessKey, (int)KTRHandedness.Right);
        // Setting the same side again would lay the table out anew.
        if (side != handedness.value && Enum.IsDefined(side)) handedness.value = side;
        var tapping = (KTRTapToMoveOption)merged.GetMergedInt(MergeStrategy.Selection, (int)tapToMoveOption, TapToMoveKey, (int)KTRTapToMoveOption.Auto);
        if (Enum.IsDefined(tapping)) tapToMoveOption = tapping;
        ForEachSharedOption((key, ref option, defaultValue) => option = merged.GetMergedBool(option, key, defaultValue));
    }

    public void SaveFreeToTamskCloudData(KTRIStorageWriter writer) => SaveMyData(writer);

    public void SetIsAudioEnabled(bool enabled) => isAudioEnabled = enabled;

    public virtual void ResetPlayerAccountData() => ResetSettingsToDefaults();

    /// <summary>The status bar and full screen stay: they belong to the device, not to the player.</summary>
    public virtual void ResetSettingsToDefaults()
    {
        using var nothingSaved = new KTRDictionaryStorage();
        Read(nothingSaved);
        supportedOrientation = KTRScreenOrientation.Auto;
    }

    /// <summary>The options of one game alone. They stay on this device, and a reset leaves them.</summary>
    protected virtual void KeepGameOptions(KeptValues kept) { }

    static OptionAction LoadFrom(KTRIStorageReader reader) =>
        (key, ref option, defaultValue) => option = reader.GetBool(key, defaultValue);

    void Read(KTRIStorageReader reader)
    {
        handedness.value = (KTRHandedness)reader.GetInt(HandednessKey, (int)KTRHandedness.Right);
        tapToMoveOption = (KTRTapToMoveOption)reader.GetInt(TapToMoveKey, (int)KTRTapToMoveOption.Auto);
        var load = LoadFrom(reader);
        ForEachSharedOption(load);
        ForEachHeader(load);
    }

    /// <summary>The options that follow the player to other devices.</summary>
    void ForEachSharedOption(OptionAction action)
    {
        action("ShowResultsScreen", ref showResultsScreen, true);
        action("BackButtonUndo", ref backButtonUndo, false);
        action("fewerAnimations", ref isReducedAnimationsEnabled, false);
        action("reducedAudioEnabled", ref isReducedAudioEnabled, false);
        action("OutOfMovesDetectionEnabled", ref outOfMovesDetectionEnabled, outOfMovesDetectionDefaultValue);
        action("audioEnabled", ref isAudioEnabled, true);
        action("cardDraggingEnabled", ref cardDraggingEnabled, true);
        action("swipeToToggleToolbar", ref swipeToToggleToolbar, swipeToToggleToolbarDefaultValue);
        action("SpecialEventsEnabled", ref eventsEnabled, true);
        action("autoHintsEnabled", ref isAutoHintsEnabled, true);
        action("darkModeEnabled", ref isDarkModeEnabled, false);
        action("emphasizedHintsKey", ref emphasizedHints, false);
        action("skipWinningCardAnimations", ref skipWinningCardAnimations, false);
    }

    /// <summary>Which sections of the settings menu are folded.</summary>
    void ForEachHeader(OptionAction action)
    {
        action("gameModeHeaderCollapsed", ref gameModeHeaderCollapsed, false);
        action("preferencesHeaderCollapsed", ref preferencesHeaderCollapsed, false);
        action("visualStylesHeaderCollapsed", ref visualStylesHeaderCollapsed, false);
        action("informationHeaderCollapsed", ref informationHeaderCollapsed, false);
        action("dataHeaderCollapsed", ref dataHeaderCollapsed, false);
    }
}
