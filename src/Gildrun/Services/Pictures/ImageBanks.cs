/*
 * Ties the values of each enumeration to the path of an icon, in one bank for each. The banks hold
 * the paths as strings and load no picture themselves. They can be asked by value or by its
 * number, so the numbers given here are part of what a lookup goes by. A value may lack an entry:
 * it is then known, but has no picture.
 */
namespace Gildrun.Services;

/// <summary>The pictures that stand for the states of things, on all screens the same.</summary>
public static class ImageBanks
{
    public enum CrownImages { Crown = 0, JeweledCrown = 1, PerfectCrown = 2, PerfectCrownOnTime = 3 }

    public enum LeaderboardImages { Winning = 0, Daily = 1, Local = 2 }

    public enum SelectedImages { Selected = 0, NotSelected = 1 }

    public enum SettingsIconType
    {
        /// <summary>
        /// Starts at 1, so Find(0) gives false here, while the other banks have a picture for 0.
        /// </summary>
        CardFace = 1, Background = 2, CardBack = 3, GameCenter = 4, PuzzleGallery = 5,
        WinningAnimationCollection = 6, DarkMode = 7, BadgeCollection = 8, CloudSave = 9,
    }

    /// <summary>
    /// 1 is left out: Find(1) gives false, Find(2) gives true with null, and Count is 2 + 1 = 3.
    /// </summary>
    public enum ToastImages { DailyChallenge = 0, None = 2 }

    public enum WinningDealImages { Default = 0, Winning = 1, Daily = 2, Numbered = 3, Local = 4 }

    const string Icons = "Images/Interface/icons/";

    /// <summary>
    /// PerfectCrownOnTime has the same path as JeweledCrown, so the picture does not tell these two
    /// apart.
    /// </summary>
    public static readonly KTRHotSwapBank<CrownImages, string> Crowns = new(
        (CrownImages.Crown, Icons + "crown"), (CrownImages.JeweledCrown, Icons + "crown-jewelled"),
        (CrownImages.PerfectCrown, Icons + "crown-happy"), (CrownImages.PerfectCrownOnTime, Icons + "crown-jewelled"));

    public static readonly KTRHotSwapBank<LeaderboardImages, string> Leaderboards = new(
        (LeaderboardImages.Winning, Icons + "trophy"), (LeaderboardImages.Daily, Icons + "calendar"), (LeaderboardImages.Local, Icons + "leaderboard"));

    /// <summary>
    /// NotSelected has no entry, so Find(1) gives true with null: a state without a picture, not an
    /// error.
    /// </summary>
    public static readonly KTRHotSwapBank<SelectedImages, string> Selected = new((SelectedImages.Selected, Icons + "check"));

    public static readonly KTRHotSwapBank<SettingsIconType, string> SettingsIcons = new(
        (SettingsIconType.CardFace, Icons + "card-face"), (SettingsIconType.Background, Icons + "palette"), (SettingsIconType.CardBack, Icons + "card-back"),
        (SettingsIconType.GameCenter, Icons + "person"), (SettingsIconType.PuzzleGallery, Icons + "jigsaw"),
        (SettingsIconType.WinningAnimationCollection, Icons + "fireworks"), (SettingsIconType.DarkMode, Icons + "moon"),
        (SettingsIconType.BadgeCollection, Icons + "shield"), (SettingsIconType.CloudSave, Icons + "cloud"));

    public static readonly KTRHotSwapBank<ToastImages, string> Toasts = new((ToastImages.DailyChallenge, Icons + "crown"));

    public static readonly KTRHotSwapBank<WinningDealImages, string> WinningDeals = new(
        (WinningDealImages.Default, Icons + "new-deal"), (WinningDealImages.Winning, Icons + "trophy"), (WinningDealImages.Daily, Icons + "calendar"),
        (WinningDealImages.Numbered, Icons + "number"), (WinningDealImages.Local, Icons + "leaderboard"));
}
