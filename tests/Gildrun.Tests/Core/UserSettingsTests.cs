/*
 * Checks how the user's settings get their defaults, come back after saving, are reset and are
 * merged with data from the cloud. The values come from two places: the store passed to LoadMyData
 * and the engine's Preferences, read by LoadEnginePlayerPrefValues. Preferences outlive a settings
 * object, so they are cleared before and after each test. Options finds the bool fields by
 * reflection, so a new one takes part in the tests without being listed.
 */
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Tests.Core;

public sealed class UserSettingsTests : IDisposable
{
    readonly KTRUserSettings settings = new();
    readonly KTRDictionaryStorage store = new();

    public UserSettingsTests() => Preferences.DeleteAll();

    public void Dispose() => Preferences.DeleteAll();

    [Fact]
    public void A_first_start_has_the_friendly_options_on()
    {
        settings.LoadMyData(store);
        settings.LoadEnginePlayerPrefValues();

        string[] on = [.. Options().Where(option => (bool)option.GetValue(settings)!).Select(option => option.Name)];
        // The order counts as well and is that of GetFields, so moving a field within the class
        // can break this.
        Assert.Equal(
            ["showResultsScreen", "outOfMovesDetectionEnabled", "isAudioEnabled", "cardDraggingEnabled", "eventsEnabled",
            "isAutoHintsEnabled", "androidFullscreenSetting"], on);
        Assert.Equal((KTRHandedness.Right, KTRTapToMoveOption.Auto, KTRScreenOrientation.Auto),
            (settings.handedness.value, settings.tapToMoveOption, settings.supportedOrientation));
    }

    [Fact]
    public void Every_option_comes_back_and_a_reset_spares_those_of_the_device()
    {
        settings.LoadMyData(store);
        // Each option is set to the opposite of its default, because one that was never saved
        // would otherwise seem to come back.
        foreach (var option in Options()) option.SetValue(settings, !(bool)option.GetValue(settings)!);
        settings.handedness.value = KTRHandedness.Left;
        settings.supportedOrientation = KTRScreenOrientation.Portrait;
        settings.SaveMyData(store);

        var loaded = new KTRUserSettings();
        loaded.LoadEnginePlayerPrefValues();
        loaded.LoadMyData(store);
        // The game manager reads this one.
        loaded.isStatusBarEnabled = store.GetBool("statusBar", false);
        // The name is part of the comparison so that a failure tells which option was lost.
        foreach (var option in Options()) Assert.Equal((option.Name, option.GetValue(settings)), (option.Name, option.GetValue(loaded)));
        Assert.Equal((KTRHandedness.Left, KTRScreenOrientation.Portrait), (loaded.handedness.value, loaded.supportedOrientation));

        loaded.ResetPlayerAccountData();
        Assert.True(loaded.isAudioEnabled);
        Assert.Equal((KTRHandedness.Right, KTRScreenOrientation.Auto), (loaded.handedness.value, loaded.supportedOrientation));
        // These two keep their reversed values, while the sound and the sides above return to
        // their defaults.
        Assert.Equal((true, false), (loaded.isStatusBarEnabled, loaded.androidFullscreenSetting));
    }

    /// <summary>
    /// The device says Left and the cloud now says Right. If the cloud said Left before, Right is
    /// news and is taken over. If it already said Right, nothing has changed there and the device's
    /// own choice stands.
    /// </summary>
    [Theory]
    [InlineData(KTRHandedness.Left, KTRHandedness.Right, 1)]
    [InlineData(KTRHandedness.Right, KTRHandedness.Left, 0)]
    public void A_side_changed_on_another_device_is_taken_over_once(KTRHandedness lastFromCloud, KTRHandedness expected, int changes)
    {
        settings.LoadMyData(store);
        settings.handedness.value = KTRHandedness.Left;
        settings.isDarkModeEnabled = true;
        var heard = 0;
        // Subscribed after the side was set, so only changes made by the merge are counted.
        settings.handedness.onValueChanged.Subscribe(_ => heard++);

        store.SetInt("Handedness", (int)KTRHandedness.Right);
        using var before = new KTRDictionaryStorage();
        before.SetInt("Handedness", (int)lastFromCloud);
        settings.MergeNewDataFromCloud(store, before);

        Assert.Equal((expected, changes), (settings.handedness.value, heard));
        // The test puts no dark mode in the cloud's data, so the local choice has to survive.
        Assert.True(settings.isDarkModeEnabled);
    }

    [Fact]
    public void What_earlier_versions_called_otherwise_still_counts()
    {
        // The spelling of this key is part of what players have stored and must stay. False is the
        // telling value, since hints are on by default.
        store.SetBool("auotHintsEnabled", false);
        store.SetBool("reduceAnimation", true);
        var loaded = new GildrunUserSettings();
        loaded.LoadMyData(store);
        Assert.Equal((false, true), (loaded.isAutoHintsEnabled, loaded.isReducedAnimationsEnabled));
    }

    /// <summary>
    /// GetFields returns public fields only; an option made a property would drop out of these
    /// tests unnoticed.
    /// </summary>
    static IEnumerable<System.Reflection.FieldInfo> Options() => typeof(KTRUserSettings).GetFields().Where(field => field.FieldType == typeof(bool));
}
