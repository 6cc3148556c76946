using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>The pictures that stand for the states of things, on all screens the same.</summary>
public static class ImageBanks
{
    public enum CrownImages { Crown = 0, JeweledCrown = 1, PerfectCrown = 2, PerfectCrownOnTime = 3 }

    public enum LeaderboardImages { Winning = 0, Daily = 1, Local = 2 }

    public enum SelectedImages { Selected = 0, NotSelected = 1 }

    public enum SettingsIconType
    {
        CardFace = 1, Background = 2, CardBack = 3, GameCenter = 4, PuzzleGallery = 5,
        WinningAnimationCollection = 6, DarkMode = 7, BadgeCollection = 8, CloudSave = 9,
    }

    public enum ToastImages { DailyChallenge = 0, None = 2 }

    public enum WinningDealImages { Default = 0, Winning = 1, Daily = 2, Numbered = 3, Local = 4 }

    public static readonly KTRHotSwapBank<CrownImages, Sprite> Crowns = new(
        (CrownImages.Crown, Icons.Crown), (CrownImages.JeweledCrown, Icons.CrownJewelled),
        (CrownImages.PerfectCrown, Icons.CrownHappy), (CrownImages.PerfectCrownOnTime, Icons.CrownJewelled));

    public static readonly KTRHotSwapBank<LeaderboardImages, Sprite> Leaderboards = new(
        (LeaderboardImages.Winning, Icons.Trophy), (LeaderboardImages.Daily, Icons.Calendar), (LeaderboardImages.Local, Icons.Leaderboard));

    public static readonly KTRHotSwapBank<SelectedImages, Sprite> Selected = new((SelectedImages.Selected, Icons.Check));

    public static readonly KTRHotSwapBank<SettingsIconType, Sprite> SettingsIcons = new(
        (SettingsIconType.CardFace, Icons.CardFace), (SettingsIconType.Background, Icons.Palette), (SettingsIconType.CardBack, Icons.CardBack),
        (SettingsIconType.GameCenter, Icons.Person), (SettingsIconType.PuzzleGallery, Icons.Jigsaw),
        (SettingsIconType.WinningAnimationCollection, Icons.Fireworks), (SettingsIconType.DarkMode, Icons.Moon),
        (SettingsIconType.BadgeCollection, Icons.Shield), (SettingsIconType.CloudSave, Icons.Cloud));

    public static readonly KTRHotSwapBank<ToastImages, Sprite> Toasts = new((ToastImages.DailyChallenge, Icons.Crown));

    public static readonly KTRHotSwapBank<WinningDealImages, Sprite> WinningDeals = new(
        (WinningDealImages.Default, Icons.NewDeal), (WinningDealImages.Winning, Icons.Trophy), (WinningDealImages.Daily, Icons.Calendar),
        (WinningDealImages.Numbered, Icons.Number), (WinningDealImages.Local, Icons.Leaderboard));
}
