/*
 * Connects the switches and buttons of the options panel with the game's settings. Each change is
 * written at once, so Done only closes the popup and there is nothing to cancel.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Trial;

/// <summary>Some of the player's options: the model of a popup. Start with "--show options".</summary>
public sealed class OptionsController : PopupUI<OptionsElements>
{
    protected override IReadOnlyList<Template<OptionsElements>> layoutPrefabs => [OptionsView.Any];

    /// <summary>
    /// Looked up anew with each use, so the bindings don't hold on to an old settings object.
    /// </summary>
    static GildrunUserSettings Settings => GameManager.instance.gameSettings;

    protected override void Connect(OptionsElements options)
    {
        Bind(options.sounds, () => Settings.isAudioEnabled, value => Settings.isAudioEnabled = value);
        Bind(options.hints, () => Settings.isAutoHintsEnabled, value => Settings.isAutoHintsEnabled = value);
        Bind(options.lessMotion, () => Settings.isReducedAnimationsEnabled, value => Settings.isReducedAnimationsEnabled = value);
        Bind(options.highlighting, () => Settings.shouldHighlightUncoveredCards, value => Settings.shouldHighlightUncoveredCards = value);
        // The group works with whole numbers, hence the casts. Writing goes through the game
        // manager rather than straight to the settings.
        Bind(options.orientation, () => (int)Settings.supportedOrientation,
            value => GameManager.instance.SetSupportedScreenOrientation((KTRScreenOrientation)value));
        options.reset.Clicked.Add(Reset);
        options.done.Clicked.Add(Dismiss);
    }

    void Reset()
    {
        Settings.ResetSettingsToDefaults();
        // The reset changes the settings and not the switches, so the panel has to be told to show
        // them again.
        ShowSettings();
    }
}
