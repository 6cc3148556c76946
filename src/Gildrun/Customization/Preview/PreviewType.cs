namespace Gildrun.Customization;

/// <summary>On what occasion looks are shown on the whole table. The names are reported.</summary>
public enum PreviewType
{
    Background = 0, CardBack = 1, CardFace = 2, HolidayTheme = 3, CommunityEvent = 5, DarkModeTheme = 6, SponsoredAd = 7, None = 8,
}
