using Gildrun.Core;

namespace Gildrun.Engagement;

/// <summary>Another game, as the server describes it, under the names that it uses.</summary>
public abstract record KTRCrossPromoData
{
    public string titleText { get; init; } = "";
    public string imageUrl { get; init; } = "";
    public string androidStoreUrl { get; init; } = "";
    public string analyticsAppName { get; init; } = "";

    // Asked for when the game is shown or clicked; the answers don't matter.
    public string kochavaAttribution { get; init; } = "";
    public string qvxImpressionTracker { get; init; } = "";
    public string qvxClickTracker { get; init; } = "";

    public abstract string AppId { get; }
    public abstract bool isValid { get; }

    public bool IsInstalled => KTRUtil.ApplicationInstalled(AppId);

    protected bool HasAll(params IEnumerable<string> required) => required.Concat([titleText, imageUrl, androidStoreUrl, kochavaAttribution]).All(static text => text != "");
}
