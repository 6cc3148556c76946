using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>The trophy of a month in its metal, alone or with a wreath and a crown. Without a trophy, its outline.</summary>
public sealed class KTRTrophyMonthView : Component
{
    static readonly string[] monthAbbreviations = ["jan", "feb", "mar", "apr", "may", "jun", "jul", "aug", "sep", "oct", "nov", "dec"];
    static readonly Dictionary<string, KTRHotSwapBank<KTRDailyChallengeTrophyType, Sprite>> banks = [];
    static readonly Color faint = Color.White.WithAlpha(0.35f);

    public Picture trophyMain = null!, wreathLeft = null!, wreathRight = null!, crownTop = null!, outline = null!;

    /// <param name="month">From 1 on; 0 for a trophy that stands for those of all months.</param>
    /// <param name="isDisabled">It is still to be won.</param>
    public void LoadTrophy(int month, KTRDailyChallengeTrophyType trophy, bool withWreath, bool isDisabled)
    {
        var isTrophy = trophy != KTRDailyChallengeTrophyType.None;
        outline.Object.Active = !isTrophy;
        Show(trophyMain, "trophy", isTrophy);
        Show(wreathLeft, "wreath", isTrophy && withWreath);
        Show(wreathRight, "wreath", isTrophy && withWreath);
        Show(crownTop, "cup-crown", isTrophy && withWreath);

        void Show(Picture part, string name, bool isShown)
        {
            part.Object.Active = isShown;
            if (!isShown) return;

            part.Sprite = Load(name, month, trophy);
            part.Color = isDisabled ? faint : Color.White;
        }
    }

    /// <summary>The name of the metal, as it stands in a sentence.</summary>
    public static string GetNameForTrophyType(KTRDailyChallengeTrophyType type) => KTRLocalization.Get(type switch
    {
        KTRDailyChallengeTrophyType.Gold => LocKey.KTR.TROPHY_COLOR_GOLD,
        KTRDailyChallengeTrophyType.Silver => LocKey.KTR.TROPHY_COLOR_SILVER,
        _ => LocKey.KTR.TROPHY_COLOR_BRONZE,
    });

    static Sprite? Load(string part, int month, KTRDailyChallengeTrophyType trophy) =>
        month == 0 || !KTRDailyChallengesManager.instance.useSeasonalTrophyIcons ? BankOf(part)[trophy]
            : Resources.Load<Sprite>($"Images/Occasions/months/{part}-{monthAbbreviations[month - 1]}-{trophy.ToString().ToLowerInvariant()}");

    /// <summary>What stands for the trophies of all months.</summary>
    static KTRHotSwapBank<KTRDailyChallengeTrophyType, Sprite> BankOf(string part)
    {
        if (banks.TryGetValue(part, out var bank)) return bank;

        return banks[part] = new(
            (KTRDailyChallengeTrophyType.Bronze, LoadUsual("bronze")), (KTRDailyChallengeTrophyType.Silver, LoadUsual("silver")),
            (KTRDailyChallengeTrophyType.Gold, LoadUsual("gold")));

        Sprite LoadUsual(string metal) => Resources.Load<Sprite>($"Images/Occasions/{part}-{metal}")!;
    }
}
