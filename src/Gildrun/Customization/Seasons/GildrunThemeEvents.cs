using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>The looks of this game's seasons.</summary>
static class GildrunThemeEvents
{
    public static readonly KTRThemeEventSpecification[] All =
    [
        Season("Spring", 3, 5, background: 8, cardBack: 6, LocKey.KTR.NEW_THEME_MESSAGE_SPRING),
        Season("Summer", 6, 8, background: 17, cardBack: 7, LocKey.KTR.NEW_THEME_MESSAGE_SUMMER),
        Season("Autumn", 9, 11, background: 18, cardBack: 8, LocKey.KTR.NEW_THEME_MESSAGE_AUTUMN),
        Season("Winter", 12, 2, background: 16, cardBack: 9, LocKey.KTR.NEW_THEME_MESSAGE_WINTER),
    ];

    static KTRThemeEventSpecification Season(string name, int firstMonth, int lastMonth, int background, int cardBack, LocKey.KTR text) =>
        // No month has a day 32, so this is the end of each.
        new(name, new(1, firstMonth), new(31, lastMonth), background, cardBack, $"Message Box Images/img_messagebox_theme_{name.ToLowerInvariant()}", text, name);
}
