using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>A trophy in its metal, alone or with a wreath and a crown. Without a trophy, its outline.</summary>
public sealed class KTRTrophyMonthView : Component
{
    public Picture trophyMain = null!, outline = null!;

    /// <summary>The wreath and the crown.</summary>
    public Picture[] decorations = [];

    /// <param name="isDisabled">It is still to be won.</param>
    public void LoadTrophy(KTRDailyChallengeTrophyType trophy, bool withWreath, bool isDisabled)
    {
        var isTrophy = trophy != KTRDailyChallengeTrophyType.None;
        outline.Object.Active = !isTrophy;
        Show(trophyMain, isTrophy);
        foreach (var decoration in decorations) Show(decoration, isTrophy && withWreath);

        void Show(Picture part, bool isShown)
        {
            part.Object.Active = isShown;
            part.Material = TrophyMetals.Of(trophy);
            part.Color = isDisabled ? TrophyMetals.Faint : Color.White;
        }
    }

    /// <summary>The name of the metal, as it stands in a sentence.</summary>
    public static string GetNameForTrophyType(KTRDailyChallengeTrophyType type) => KTRLocalization.Get(type switch
    {
        KTRDailyChallengeTrophyType.Gold => LocKey.KTR.TROPHY_COLOR_GOLD,
        KTRDailyChallengeTrophyType.Silver => LocKey.KTR.TROPHY_COLOR_SILVER,
        _ => LocKey.KTR.TROPHY_COLOR_BRONZE,
    });
}
