using System.Globalization;
using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Customization;

/// <summary>Tells the player of new backgrounds, once, between two moments.</summary>
public sealed record KTRDynamicContentPromo(
    string promotionId, DateTime minDate, DateTime maxDate, string popupTitle, string popupBody, string popupImageUrl, bool badgeSettings,
    int[] targetBackgroundIds)
{
    /// <summary>Null when it could not be remembered or has no dates. Asks for the picture.</summary>
    public static KTRDynamicContentPromo? CreateFromJson(KTRDynamicContentJsonPromo json, KTRWebImageCache imageCache)
    {
        if (json.promoId == "" || json.promoId.Contains(KTRUtil.SEPARATOR_CHAR)
            || !DateTime.TryParse(json.popupMinDate, CultureInfo.InvariantCulture, out var minDate)
            || !DateTime.TryParse(json.popupMaxDate, CultureInfo.InvariantCulture, out var maxDate)) return null;

        imageCache.CacheImage(json.popupImage);
        return new(json.promoId, minDate, maxDate, json.popupTitle, json.popupBody, json.popupImage, json.badgeSettings, json.targetBackgrounds);
    }
}
