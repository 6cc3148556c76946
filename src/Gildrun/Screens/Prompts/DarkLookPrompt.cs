/*
 * Gives the prompts about the dark look what they share: the test for a dark hour and the message
 * box. The box leads either to the backgrounds in the theme picker or nowhere.
 */
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Game;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Tells once where the dark look can be switched, when the hour speaks for it.</summary>
public abstract class DarkLookPrompt : Prompt
{
    const int FirstHourOfDay = 6;
    const int FirstHourOfEvening = 20;

    protected static GameManager Game => GameManager.instance;
    /// <summary>
    /// The evening runs past midnight, hence "or": 20:00 and 5:59 are dark, 6:00 and 19:59 are not.
    /// </summary>
    protected static bool IsDarkOutside => KTRDateTime.Now.Hour is < FirstHourOfDay or >= FirstHourOfEvening;

    protected void Ask(string popupName, LocKey.KTR title, LocKey.KTR text, string image) => UIManager.instance.CreateMessageBox()
        .SetTitle(title)
        .SetMainText(text)
        .SetImage(image)
        .SetCancelable(false)
        .SetButton1(LocKey.KTR.MAYBE_LATER, popupName, "Close")
        .SetButton1OnEscape()
        .SetButton2(LocKey.KTR.SETTINGS, popupName, "Settings", static () => UIManager.instance.ShowThemesPickerMenu(CustomizationType.Backgrounds))
        .Show(popupName);
}
