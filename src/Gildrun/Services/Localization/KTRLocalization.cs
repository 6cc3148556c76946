using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>The language that the player reads, and every text in it. What a language lacks is shown in English.</summary>
public static partial class KTRLocalization
{
    public const string ENGLISH_LANGUAGE_CODE = "EN";
    public const string SYSTEM_LANGUAGE_CODE = "SYSTEM";

    // Languages for trying out screens. Preferences may still name them.
    const string DEBUG_LONGEST_CODE = "LONGEST";
    const string DEBUG_GIBBERISH_CODE = "GIBBERISH";

    const string LANGUAGE_SAVE_KEY = "LANG";

    static LocalizationLanguageAsset? currentLanguageStrings;

    /// <summary>Raised around a change of language.</summary>
    public static readonly KTREvent LanguageWillChange = new();
    public static readonly KTREvent LanguageChanged = new();

    static KTRLocalization()
    {
        currentLanguageStrings = englishStrings = LoadLocalizationAsset(ENGLISH_LANGUAGE_CODE);
        var tried = App.Arguments["language"]?.ToUpperInvariant();
        SetLanguage(tried ?? ReadSavedLanguage(), saveLanguageCode: tried is null);
    }

    /// <summary>What was chosen: a language, or to follow the system.</summary>
    public static string currentLanguageMode { get; private set; } = "";

    /// <summary>The language whose texts are shown.</summary>
    public static string currentLoadedLanguage { get => Language.Code; private set => Language.Code = value; }
    public static LocalizationLanguageAsset? englishStrings { get; private set; }

    public static CultureInfo currentCulture { get => Language.Culture; private set => Language.Culture = value; }

    public static bool IsLanguageEnglish() => currentLoadedLanguage == ENGLISH_LANGUAGE_CODE;

    public static string Get(LocKey.KTR key, params object?[] args) => Format(GetTranslatedValue(key), args);
    public static string Get(LocKey.Game key, params object?[] args) => Format(GetTranslatedValue(key), args);
    public static string GetTranslatedValue(LocKey.KTR key) => Find((int)key);
    public static string GetTranslatedValue(LocKey.Game key) => Find((int)key);
    public static string GetEnglishString(LocKey.KTR key) => FindEnglish((int)key);
    public static string GetEnglishString(LocKey.Game key) => FindEnglish((int)key);
    public static LocString GetLocString(LocKey.KTR key) => new(key);
    public static LocString GetLocString(LocKey.Game key) => new(key);

    /// <summary>
    /// The texts among which the code chooses: that of a key such as "KTR.OK" where it exists, and those with "_1", "_2"
    /// and so on behind it. Some begin at 2.
    /// </summary>
    public static List<string> GetSeveral(string key)
    {
        List<string> texts = [];
        if (LocKey.Find(key) is not 0 and var plain) texts.Add(Find(plain));
        for (var i = 1; LocKey.Find($"{key}_{i}") is var number && (number != 0 || i == 1); i++)
            if (number != 0) texts.Add(Find(number));
        return texts;
    }

    /// <summary>Looks a game text up by the name of its key.</summary>
    public static bool TryGetStringFromLoc(string locKeyName, out string text, bool englishOnly = false)
    {
        var key = LocKey.Find("Game." + locKeyName);
        text = englishStrings.OrNull() is { } english && english.Has(key) ? englishOnly ? FindEnglish(key) : Find(key) : "";
        if (text != "") return true;

        if (!englishOnly) KTRLogger.LogErrorFormatAsExceptionWithCurrentStackTrace("Invalid Banter with Key: {0}", locKeyName);
        return false;
    }

    /// <summary>Changes the language; a mode that is already set changes nothing.</summary>
    public static void SetLanguage(string languageCode, bool saveLanguageCode)
    {
        if (languageCode is DEBUG_LONGEST_CODE or DEBUG_GIBBERISH_CODE) languageCode = SYSTEM_LANGUAGE_CODE;
        if (languageCode == currentLanguageMode) return;

        LanguageWillChange.Trigger();
        currentLanguageMode = languageCode;
        var wanted = languageCode == SYSTEM_LANGUAGE_CODE ? CodeOf(Device.Culture) : languageCode;
        currentLanguageStrings = wanted == ENGLISH_LANGUAGE_CODE ? englishStrings : LoadLocalizationAsset(wanted) ?? englishStrings;
        currentLoadedLanguage = currentLanguageStrings == englishStrings ? ENGLISH_LANGUAGE_CODE : wanted;
        currentCulture = CultureFor(wanted, isFallback: currentLoadedLanguage != wanted);
        // Systems know Chinese by its countries, and take no other language for one with a country.
        Fonts.Follow(currentCulture.TwoLetterISOLanguageName is not "zh" and var language ? language : currentCulture.Name, FindFallbackFont);
        if (saveLanguageCode) Preferences.Set(LANGUAGE_SAVE_KEY, languageCode);
        LanguageChanged.Trigger();
    }

    // A damaged code would make the game English for good.
    static string ReadSavedLanguage() =>
        Preferences.GetText(LANGUAGE_SAVE_KEY) is { } saved && Array.Exists(languages, language => language.Code == saved) ? saved : SYSTEM_LANGUAGE_CODE;

    static LocalizationLanguageAsset? LoadLocalizationAsset(string code)
    {
        if (Resources.Load<string>($"Localization/{code}") is { } table) return new(code, table);

        if (code == ENGLISH_LANGUAGE_CODE)
            KTRLogger.LogError("Was not able to find the English Localization file for English! Localization is likely not initialized");
        else
            KTRLogger.LogWarning($"Found nothing when loading the localization files for {code} language! Attempting to fallback to English.");
        return null;
    }

    /// <summary>The language's own letters in the look of one of the program's fonts; null where that has them all.</summary>
    static Font? FindFallbackFont(Font font)
    {
        var look = font.Name switch
        {
            "Lato-Regular" => "Sans-Regular",
            "Vollkorn-Bold" => "Serif-Bold",
            _ => "Sans-Bold",
        };
        return Resources.Load<Font>($"Localization/fonts/{currentLoadedLanguage}-{look}");
    }

    static string Find(int key) => currentLanguageStrings.OrNull()?.GetTranslation(key) is { Length: > 0 } text ? text : FindEnglish(key);
    static string FindEnglish(int key) => englishStrings.OrNull()?.GetTranslation(key) ?? "";
    static string Format(string text, object?[] args) => args is { Length: > 0 } ? text.SafeFormat(currentCulture, args) : text;
}
