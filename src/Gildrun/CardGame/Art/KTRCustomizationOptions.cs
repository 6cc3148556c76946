namespace Gildrun.CardGame;

/// <summary>Everything that the player can choose from. Each list has a default entry.</summary>
public class KTRCustomizationOptions : DataAsset
{
    public KTRCardFaceDefinition[] cardFaces = [];
    public KTRResourceDefinition[] cardBacks = [];
    public KTRBackgroundDefinition[] backgrounds = [];
    public KTRCardStackBackgroundDefinition[] cardspotBackgrounds = [];
    public KTRCardShadowDefinition[] cardShadows = [];

    public KTRCardFaceDefinition GetCardFaceForIdOrDefault(int id) => GetDefinitionForIdOrDefault(cardFaces, id);
    public KTRResourceDefinition GetCardBackForIdOrDefault(int id) => GetDefinitionForIdOrDefault(cardBacks, id);
    public KTRBackgroundDefinition GetBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(backgrounds, id);
    public KTRCardStackBackgroundDefinition GetCardSpotBackgroundForIdOrDefault(int id) => GetDefinitionForIdOrDefault(cardspotBackgrounds, id);

    /// <summary>The entry with the number if it is offered, else the default one.</summary>
    protected static T GetDefinitionForIdOrDefault<T>(T[] definitions, int id) where T : KTRResourceDefinition =>
        Array.Find(definitions, definition => definition.IsActive && definition.UniqueId == id)
        ?? Array.Find(definitions, static definition => definition.IsDefault)
        ?? definitions[0];
}
