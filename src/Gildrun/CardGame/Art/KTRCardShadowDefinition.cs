namespace Gildrun.CardGame;

/// <summary>The shadow that lies under every card.</summary>
public sealed class KTRCardShadowDefinition : KTRResourceDefinition
{
    /// <summary>From the middle of the card, in card heights.</summary>
    public Vector2 posOffset { get; init; }

    /// <summary>What is left out because a card always covers it; fractions of the shadow from its upper left.</summary>
    public Rect emptyMiddlePercent { get; init; }
}
