namespace Gildrun.CardGame;

/// <summary>All looks from which the cards of a game are drawn. The extra ones have the size of a card, too.</summary>
public sealed record KTRCardArt(KTRCardFaceDefinition Face, KTRResourceDefinition Back, KTRCardShadowDefinition Shadow, params KTRResourceDefinition[] Extras);
