using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>A card that pairs with any other but a King.</summary>
public sealed class GildrunWildcard : KTRCard
{
    public static GildrunWildcard CreateWildcard(KTRCardLoader loader, SceneObject parent, string suffix)
    {
        var card = new SceneObject("Wildcard" + suffix, parent).Add<GildrunWildcard>();
        card.Init(Rank.None, Suit.None);
        loader.CreateCard(card);
        return card;
    }

    public override string ToString() => "Wildcard";
}
