using Gildrun.Services;

namespace Gildrun.Customization;

/// <summary>A background and a card back for certain days of the year.</summary>
/// <param name="title">Its years are saved by it, so it never changes.</param>
/// <param name="messageBoxShowEventName">What is reported; nothing when empty.</param>
public sealed record KTRThemeEventSpecification(
    string title, KTRDayMonth start, KTRDayMonth end, int backgroundCustomizationId, int cardBackCustomizationId,
    string messageBoxImage, LocString messageBoxTextKey, string messageBoxShowEventName);
