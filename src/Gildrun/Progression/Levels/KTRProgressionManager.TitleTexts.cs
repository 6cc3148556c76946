using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Progression;

// Titles in words.
public partial class KTRProgressionManager
{
    /// <summary>The form in which titles are shown to players who have not chosen one.</summary>
    public KTRGender fallbackGender { get; init; } = KTRGender.Male;

    /// <summary>The chosen title, without the number of times it was earned.</summary>
    public LocString GetPlayerTitle() => TextOf(GetTitleWithTitleID(GetSelectedTitleID()), GetTitleGenderSelected());

    public string GetPlayerTitleWithLevel(bool getEnglish)
    {
        var title = GetPlayerTitle();
        return WithLevel(getEnglish ? title.GetEnglish() : title.Get(), GetSelectedTitleID());
    }

    public string GetPlayerTitleForData(KTRTitleData title) => GetPlayerTitleForData(title, GetTitleGenderSelected());
    public string GetPlayerTitleForData(KTRTitleData title, KTRGender gender) => WithLevel(TextOf(title, gender).Get(), title.titleID);

    /// <summary>How many times a title has been earned.</summary>
    public uint GetTitleLevel(int titleID) => CurrentTitles.GetLevelForTitle(titleID, GetPlayerLevel());

    /// <summary>Announces the newest title that came since the previous level; null when there was none.</summary>
    public string? GetRewardTextForPlayerLevel(uint level, uint previousLevel)
    {
        for (var earned = level; earned > previousLevel; earned--)
            if (GetTitleForLevel(earned, includeLooping: true) is { } title) return Announce(title);
        return null;
    }

    /// <summary>Whether a title reads the same for everybody in the player's language.</summary>
    public static bool TitlesForLevelAreGenderNeutral(KTRTitleData title) =>
        !title.femaleTitleID.IsValid || !title.maleTitleID.IsValid || title.femaleTitleID.Get() == title.maleTitleID.Get();

    /// <summary>Null for a level without a title of its own.</summary>
    public bool? TitlesForLevelAreGenderNeutral(uint level) =>
        GetTitleForLevel(level, includeLooping: false) is { } title ? TitlesForLevelAreGenderNeutral(title) : null;

    public bool AreAllTitlesGenderNeutral() => GetAllTitles().All(TitlesForLevelAreGenderNeutral);

    string Announce(KTRTitleData title)
    {
        if (GetTitleGenderSelected() != KTRGender.Unknown || TitlesForLevelAreGenderNeutral(title))
            return KTRLocalization.Get(LocKey.KTR.YOUVE_EARNED_TITLE_X, GetPlayerTitleForData(title));

        var (female, male) = (GetPlayerTitleForData(title, KTRGender.Female), GetPlayerTitleForData(title, KTRGender.Male));
        return KTRLocalization.Get(LocKey.KTR.YOUVE_EARNED_TITLES_X_Y, female, male);
    }

    LocString TextOf(KTRTitleData title, KTRGender gender) =>
        (gender == KTRGender.Unknown ? fallbackGender : gender) == KTRGender.Male ? title.maleTitleID : title.femaleTitleID;

    string WithLevel(string title, int titleID) => GetTitleLevel(titleID) is >= 2 and var times
        ? KTRLocalization.Get(LocKey.KTR.PROGRESSION_TITLE_LEVEL_FORMAT, title, times.ToRomanNumeral()) : title;
}
