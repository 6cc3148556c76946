/*
 * Maps the values of several enums to icons, one bank for each enum. A bank is made on the first
 * read of its property and kept in the property's own field, so later reads share the same object.
 * Making it loads all its icons; if one is missing, Icons throws, nothing is kept, and the next
 * read tries again.
 */
using Gildrun.Services;

namespace Gildrun.Ui.Kit;

/// <summary>The icons that stand for the kinds of things, on all screens the same. Each bank is made when it is asked for.</summary>
public static class ImageBanks
{
    public enum LeaderboardImages { Winning = 0, Daily = 1, Local = 2 }

    /// <summary>
    /// NotSelected has no entry in its bank; only the check mark is a picture.
    /// </summary>
    public enum SelectedImages { Selected = 0, NotSelected = 1 }

    public enum SettingsIconType
    {
        /// <summary>
        /// Starts at 1, so the default value 0 names no kind of setting.
        /// </summary>
        CardFace = 1, Background = 2, CardBack = 3, GameCenter = 4, PuzzleGallery = 5,
        WinningAnimationCollection = 6, DarkMode = 7, BadgeCollection = 8, CloudSave = 9,
    }

    /// <summary>
    /// None has no entry in the bank of toasts.
    /// </summary>
    public enum ToastImages { DailyChallenge = 0, None = 2 }

    public enum WinningDealImages { Default = 0, Winning = 1, Daily = 2, Numbered = 3, Local = 4 }

    /// <summary>
    /// Winning and Daily share one icon; only Local differs.
    /// </summary>
    public static KTRHotSwapBank<LeaderboardImages, Sprite> Leaderboards => field ??= new(
        (LeaderboardImages.Winning, Icons.Leaderboard), (LeaderboardImages.Daily, Icons.Leaderboard), (LeaderboardImages.Local, Icons.Person));

    public static KTRHotSwapBank<SelectedImages, Sprite> Selected => field ??= new((SelectedImages.Selected, Icons.Check));

    public static KTRHotSwapBank<SettingsIconType, Sprite> SettingsIcons => field ??= new(
        (SettingsIconType.CardFace, Icons.CardFace), (SettingsIconType.Background, Icons.Palette), (SettingsIconType.CardBack, Icons.CardBack),
        (SettingsIconType.GameCenter, Icons.Person), (SettingsIconType.PuzzleGallery, Icons.Jigsaw),
        (SettingsIconType.WinningAnimationCollection, Icons.Fireworks), (SettingsIconType.DarkMode, Icons.Moon),
        (SettingsIconType.BadgeCollection, Icons.Badge), (SettingsIconType.CloudSave, Icons.Cloud));

    public static KTRHotSwapBank<ToastImages, Sprite> Toasts => field ??= new((ToastImages.DailyChallenge, Icons.Calendar));

    public static KTRHotSwapBank<WinningDealImages, Sprite> WinningDeals => field ??= new(
        (WinningDealImages.Default, Icons.NewDeal), (WinningDealImages.Winning, Icons.Trophy), (WinningDealImages.Daily, Icons.Calendar),
        (WinningDealImages.Numbered, Icons.Number), (WinningDealImages.Local, Icons.Leaderboard));
}
