/*
 * Gathers what is known of the player and the machine into one new dictionary for an event.
 * GetPlayerData reads the clock, the screen, the user settings and the utilities at the moment of
 * the call, then lets the game's delegate work on the result.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Engagement;

public sealed partial class KTRAnalyticsManager
{
    /// <summary>
    /// Starts at 0 with the manager and goes up with each call of GetPlayerData, so a call whose
    /// result is thrown away leaves a gap.
    /// </summary>
    int eventSequenceNumber;

    /// <summary>The game adds here what it knows of its player.</summary>
    public Action<IDictionary<string, object>>? addGamePlayerData;

    /// <summary>What an event says of the player and the machine, whatever it is about.</summary>
    Dictionary<string, object> GetPlayerData()
    {
        var data = new Dictionary<string, object>
        {
            ["eventsequence"] = eventSequenceNumber++,
            ["parameter_time_since_startup"] = Clock.RealTime.ToString("F2", CultureInfo.InvariantCulture),
            ["device_orientation"] = Screen.Width > Screen.Height ? "landscape" : "portrait",
            ["device_width"] = Screen.Width,
            ["device_height"] = Screen.Height,
            ["device_ram"] = KTRUtil.GetDeviceRAMSize(),
            ["device_is_tablet"] = KTRUtil.IsDeviceTablet() ? "tablet" : "phone",
            ["localtime"] = KTRDateTime.Now.ToString(CultureInfo.InvariantCulture),
            ["game_version"] = KTRUtil.versionFull,
            ["parameter_game_over_prompt_enabled"] = KTRUserSettings.Current.outOfMovesDetectionEnabled,
            ["td_locale_country"] = KTRUtil.GetCountryCode(),
            ["td_locale_lang"] = KTRUtil.GetLocaleLanguageCode(),
            ["setting_event_popup"] = KTRUserSettings.Current.eventsEnabled ? "On" : "Off",
        };
        // Runs last on the same dictionary: a key that the game sets again replaces the value
        // above.
        addGamePlayerData?.Invoke(data);
        return data;
    }
}
