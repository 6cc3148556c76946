using Gildrun.Engagement;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    /// <summary>What a save does beyond this machine.</summary>
    public enum CloudSaveType { DontSave = 0, SaveWithRules = 1, SaveWithoutRules = 2, SaveWithoutLoading = 3, SaveForAccountSwitch = 4 }

    const double MIN_SECONDS_BETWEEN_SAVES = 1;
    const string FRESH_INSTALL_TIME_KEY = "FreshInstallTime";
    const string HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY = "HasEverWaitedForAdParams";
    const string GameLastRanTimeKey = "GameLastRanTime";
    const string LastAppVersionRanKey = "LastAppVersionRan";
    const string OldestAppVersionRanKey = "OldestAppVersionRan";

    readonly PartKeeper parts = new();

    double timeOfLastSave = -1;
    // Only carried along, for saves that come from where these are counted.
    int numberTimesUserAuthenticationFailedAtLaunch;
    DateTime lastRealDayPlayed;

    /// <summary>Off once the player has deleted all data: nothing may come back then.</summary>
    public bool savingIsAllowed { get; private set; } = true;

    public bool isFreshInstall { get; private set; }
    public bool isExistingUser { get; private set; }
    public DateTime freshInstallDateTime { get; internal set; }
    public DateTime currVersionInstallDateTime { get; private set; }
    public DateTime gameLastRanDateTime { get; private set; }
    public string? lastAppVersionRan { get; private set; }
    public string oldestAppVersionRan { get; private set; } = "";
    public int realDaysPlayedSinceLastUpdate { get; private set; }

    /// <summary>The player came from an older program of this name, at this time and to this version.</summary>
    public bool isMigratedNativeUser { get; private set; }
    public DateTime migratedDate { get; private set; }
    public string migratedVersion { get; private set; } = "";

    /// <summary>
    /// Everything with a state that outlives the program, loaded and saved in this order. A game goes on with its managers;
    /// one that this game doesn't have may be null.
    /// </summary>
    protected internal virtual IEnumerable<KTRISaveable?> KeptParts => [baseSettings, frameRateLimiter, installReferrer];

    public void SetSavingIsAllowed(bool allowSaving) => savingIsAllowed = allowSaving;

    /// <summary>Writes the whole state. Saves for this machine alone come at most once a second.</summary>
    public void SavePreferences(CloudSaveType cloudRules, bool ignoreMinTimeBetweenSavesRule = false, bool ignoreInitializedRule = false)
    {
        if (!savingIsAllowed || !isInitialized && !ignoreInitializedRule) return;

        var now = Clock.RealTime;
        if (cloudRules == CloudSaveType.DontSave && !ignoreMinTimeBetweenSavesRule &&
            timeOfLastSave >= 0 && now - timeOfLastSave <= MIN_SECONDS_BETWEEN_SAVES) return;

        PrepareToSave();
        timeOfLastSave = now;
        var directory = KTRUtil.GetPersistentDataPath();
        var before = ((KTRDictionaryStorage)KTRStorageManager.instance.GetStorageReader(directory)).TakeSnapshot();
        var store = (KTRDictionaryStorage)KTRStorageManager.instance.GetAndResetStorageWriter(directory);
        SaveMyData(store);
        parts.PutBackWhatFailed(store, before);
        KTRStorageManager.instance.WriteStorageValues(directory);
        OnSavePreferencesCompleted(cloudRules);
    }

    /// <summary>Saves at once, and waits for the disk. False when nothing could be written, or nothing may be.</summary>
    public bool SaveNow()
    {
        SavePreferences(CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        KTRPlayerPrefs.FinishSaving();
        return savingIsAllowed && isInitialized && KTRStorageManager.instance.IsSaved;
    }

    /// <summary>The root's own entries, then <see cref="KeptParts"/>.</summary>
    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        KeepInstallRecord(new(writer));
        writer.SetDateTime(GameLastRanTimeKey, gameBootDateTime);
        writer.SetString(LastAppVersionRanKey, KTRUtil.versionFull);
        writer.SetString(OldestAppVersionRanKey, oldestAppVersionRan);
        writer.SetBool(HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY, hasEverPerformedATTPromptStartupDelay);
        KeepSwitches(new(writer));
        SaveRemoteConfig(writer);
        foreach (var part in KeptParts)
            if (part is not null) parts.Save(part, writer);
    }

    /// <summary>The root's own entries, which the parts may ask for, then <see cref="KeptParts"/>.</summary>
    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        if (reader.HasKey(FRESH_INSTALL_TIME_KEY)) LoadInstallRecord(reader);
        else OnFreshInstall();

        KeepSwitches(new(reader));
        SetStatusBarState(reader.GetBool(KTRUserSettings.StatusBarKey, ShouldShowStatusBarByDefault()));
        hasEverPerformedATTPromptStartupDelay = reader.GetBool(HAS_EVER_PERFORMED_ATT_PROMPT_STARTUP_DELAY_KEY, false);
        LoadRemoteConfig(reader);
        foreach (var part in KeptParts)
            if (part is not null) parts.Load(part, reader);
    }

    public void OnPause(bool paused)
    {
        if (paused == isPaused) return;

        isPaused = paused;
        if (!paused)
        {
            OnResume();
            return;
        }
        HandlePause();
        SavePreferences(CloudSaveType.SaveWithoutLoading);
    }

    public virtual void OnFocus(bool focused)
    {
        if (!focused && KTRUtil.GetAndroidSDKVersion() > 30) SavePreferences(CloudSaveType.DontSave);
    }

    public void OnQuit()
    {
        // Closing pauses first, and that has saved.
        if (!isPaused) SavePreferences(CloudSaveType.DontSave);
        KTRAnalyticsManager.instance.SendExpensiveEventsImmediate();
        KTRPlayerPrefs.FinishSaving();
        DeleteWhatCameSince();
        Preferences.Flush();
    }

    /// <summary>The last chance to finish what can't be saved half-way.</summary>
    protected virtual void PrepareToSave() { }

    protected virtual void HandlePause() => KTRAnalyticsManager.instance.OnAppPause();
    protected virtual void OnResume() => KTRAnalyticsManager.instance.OnAppResume();
    protected virtual void OnSavePreferencesCompleted(CloudSaveType cloudRules) { }

    /// <summary>Whether a player who has nothing saved may come from an earlier app.</summary>
    protected virtual bool NeedsDataMigration() => false;

    /// <summary>Takes over what that app has left.</summary>
    protected virtual void MigrateUserData() { }

    protected virtual void OnFreshInstall()
    {
        var isFirstAttempt = !isFreshInstall;
        isFreshInstall = true;
        freshInstallDateTime = currVersionInstallDateTime = gameLastRanDateTime = KTRDateTime.Now;
        oldestAppVersionRan = KTRUtil.versionFull;
        if (isFirstAttempt) LogEvent(KTRAnalyticsKeys.NEW_USER_INSTALL);
    }

    protected virtual void OnNewVersion()
    {
        isExistingUser = true;
        currVersionInstallDateTime = KTRDateTime.Now;
        realDaysPlayedSinceLastUpdate = 1;
        lastRealDayPlayed = KTRDateTime.Today;
    }

    void LoadUserData()
    {
        var reader = KTRStorageManager.instance.GetAndReloadStorageReader(KTRUtil.GetPersistentDataPath());
        // Once more: the preferences may not have been within reach when the game was created.
        baseSettings.LoadEnginePlayerPrefValues();
        LoadMyData(reader);
        // Whoever has played this game goes on with it.
        if (isFreshInstall && NeedsDataMigration()) Migrate();
    }

    void Migrate()
    {
        isExistingUser = isMigratedNativeUser = true;
        (migratedDate, migratedVersion) = (KTRDateTime.Now, KTRUtil.versionFull);
        MigrateUserData();
    }

    void LoadInstallRecord(KTRIStorageReader reader)
    {
        KeepInstallRecord(new(reader));
        gameLastRanDateTime = reader.GetDateTime(GameLastRanTimeKey, gameBootDateTime);
        lastAppVersionRan = reader.GetString(LastAppVersionRanKey, null);
        oldestAppVersionRan = reader.GetString(OldestAppVersionRanKey, null) ?? lastAppVersionRan ?? KTRUtil.versionFull;

        if (lastAppVersionRan != KTRUtil.versionFull) OnNewVersion();
        else if (KTRDateTime.Today != lastRealDayPlayed)
        {
            realDaysPlayedSinceLastUpdate++;
            lastRealDayPlayed = KTRDateTime.Today;
        }
    }

    void KeepInstallRecord(KeptValues kept)
    {
        freshInstallDateTime = kept.Keep(FRESH_INSTALL_TIME_KEY, freshInstallDateTime);
        currVersionInstallDateTime = kept.Keep("CurrVersionInstallTime", currVersionInstallDateTime);
        realDaysPlayedSinceLastUpdate = kept.Keep("RealDaysPlayedSinceLastUpdate", realDaysPlayedSinceLastUpdate);
        lastRealDayPlayed = kept.Keep("LastRealDayPlayed", lastRealDayPlayed);
        isExistingUser = kept.Keep("IsExistingUser", isExistingUser);
        numberTimesUserAuthenticationFailedAtLaunch =
            kept.Keep("NumberTimesUserAuthenticationFailedAtLaunch", numberTimesUserAuthenticationFailedAtLaunch);
        isMigratedNativeUser = kept.Keep("MigratedNativeUser", isMigratedNativeUser);
        if (!isMigratedNativeUser) return;

        migratedDate = kept.Keep("MigratedDate", migratedDate);
        migratedVersion = kept.Keep("MigratedVersion", migratedVersion);
    }
}
