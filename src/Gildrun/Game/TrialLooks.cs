/*
 * Opens the themes picker on the backgrounds, puts a badge on the card back tab and hands the
 * picker CountUnlocked as the source of its progress numbers.
 */
using Gildrun.CardGame;
using Gildrun.Customization;
using Gildrun.Screens;

namespace Gildrun.Game;

/// <summary>The looks to choose from, with all that may be said of one.</summary>
static class TrialLooks
{
    public static void Show()
    {
        var picker = UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds)!;
        picker.SetBadgeVisibleOnTab(CustomizationType.CardBack, show: true);
        picker.SetTrackerDataProvider(CountUnlocked);
    }

    /// <summary>
    /// Fills both counts from the backgrounds whatever the type, but returns true for the
    /// backgrounds alone.
    /// </summary>
    static bool CountUnlocked(CustomizationType type, KTRCustomizationOptions options, out int unlocked, out int total)
    {
        var looks = options.GetCustomizationBackgrounds();
        (unlocked, total) = (looks.Count(static look => !look.IsLocked), looks.Length);
        return type == CustomizationType.Backgrounds;
    }
}
