namespace Gildrun.CardGame;

/// <summary>Everything that the player can choose from. Each list has a default entry.</summary>
public class KTRCustomizationOptions : DataAsset
{
    public KTRCardFaceDefinition[] cardFaces = [];
    public KTRResourceDefinition[] cardBacks = [];
    public KTRBackgroundDefinition[] backgrounds = [];
    public KTRCardStackBackgroundDefinition[] cardspotBackgrounds = [];
    public KTRCardShadowDefinition[] cardShadows = [];

    /// <summary>Whether the cards by which the player gets to know a face stand there from last to first.</summary>
    public bool reverseCardFaceOrder;

    /// <summary>The looks for dark rooms, by their numbers, and whether they are offered.</summary>
    public bool darkModeAvailable;
    public int darkModeCardFaceID;
    public int darkModeCardBackID;
    public int darkModeBackgroundID;

    readonly KTRCustomCardBackDefinition customCardBack = new();
    readonly KTRCustomBackgroundDefinition customBackground = new();
    readonly Dictionary<int, KTRBackgroundDefinition> dynamicBackgrounds = [];

    /// <summary>With the player's photos, which come last.</summary>
    public KTRResourceDefinition[] GetCustomizationCardBacks() => [.. cardBacks, customCardBack];

    /// <summary>
    /// With the player's photos, then those that were added. One with a known number stands in the place of the former one while
    /// it is offered.
    /// </summary>
    public KTRBackgroundDefinition[] GetCustomizationBackgrounds() =>
    [
        .. backgrounds.Append(customBackground)
            .Select(known => dynamicBackgrounds.GetValueOrDefault(known.UniqueId) is { IsActive: true } added ? added : known)
            .UnionBy(dynamicBackgrounds.Values, static background => background.UniqueId),
    ];

    /// <summary>Offers more backgrounds. They need not have their pictures yet.</summary>
    public void AddDynamicBackgrounds(IEnumerable<KTRBackgroundDefinition> added)
    {
        foreach (var background in added) dynamicBackgrounds[background.UniqueId] = background;
    }

    public KTRCardFaceDefinition GetDarkModeCardFaceDefinition() => GetCardFaceForIdOrDefault(darkModeCardFaceID);
    public KTRResourceDefinition GetDarkModeCardBackDefinition() => GetCardBackForIdOrDefault(darkModeCardBackID);
    public KTRBackgroundDefinition GetDarkModeBackgroundDefinition() => GetBackgroundForIdOrDefault(darkModeBackgroundID);

    public bool IsResourceDefinitionForDarkMode(KTRResourceDefinition look) =>
        look == GetDarkModeCardFaceDefinition() || look == GetDarkModeCardBackDefinition() || look == GetDarkModeBackgroundDefinition();

    public KTRCardFaceDefinition? GetCardFaceForId(int id) => GetDefinitionForId(cardFaces, id);
    public KTRResourceDefinition? GetCardBackForId(int id) => GetDefinitionForId(GetCustomizationCardBacks(), id);
    public KTRBackgroundDefinition? GetBackgroundForId(int id) => GetDefinitionForId(PresentBackgrounds, id);

    public KTRCardFaceDefinition GetCardFaceForIdOrDefault(int id) => GetDefinitionForIdOrDefault(cardFaces, id);
    public KTRResourceDefinition GetCardBackForIdOrDefault(int id) => GetDefinitionForIdOrDefault(GetCustomizationCardBacks(), id);
    public KTRBackgroundDefinition GetBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(PresentBackgrounds, id);
    public KTRCardStackBackgroundDefinition GetCardSpotBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(cardspotBackgrounds, id);

    // A known background stays until the picture of the one in its place has come.
    KTRBackgroundDefinition[] PresentBackgrounds =>
        [.. dynamicBackgrounds.Values.Where(static background => !background.IsMissing), .. backgrounds, customBackground];

    /// <summary>The entry with the number, also if it is not offered now, or null.</summary>
    protected static T? GetDefinitionForId<T>(T[] definitions, int id) where T : KTRResourceDefinition =>
        Array.Find(definitions, definition => definition.UniqueId == id && !definition.IsMissing);

    /// <summary>The entry with the number if it is offered, else the default one.</summary>
    protected static T GetDefinitionForIdOrDefault<T>(T[] definitions, int id) where T : KTRResourceDefinition =>
        Array.Find(definitions, definition => definition.IsActive && definition.UniqueId == id)
        ?? Array.Find(definitions, static definition => definition.IsDefault)
        ?? definitions[0];
}
