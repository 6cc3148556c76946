using Gildrun.CardGame;
using Gildrun.Maps;

namespace Gildrun.Events;

/// <summary>A coin on the back of a card. When it is found, the card waits with its turn until it has left.</summary>
sealed class KTRTravelSouvenirCardToken : KTRCardToken
{
    /// <summary>Cards are 1 high.</summary>
    public const float Size = 0.42f;

    public static readonly Sprite Coin = Resources.Load<Sprite>("Images/Travel/token-gold")!;

    SpriteRenderer coin = null!;
    bool isCardHeld;

    /// <summary>Whether the coin lies on the card; it has to be found then.</summary>
    public bool IsThere { set => coin.Enabled = value; }

    public static KTRTravelSouvenirCardToken AddTo(KTRCard card)
    {
        var token = new SceneObject("Token", card.Object).Add<KTRTravelSouvenirCardToken>();
        token.coin = token.Object.AddPicture("Coin", Coin, 0);
        token.coin.Size = new(Size);
        token.Attach(card);
        return token;
    }

    /// <summary>Lets the card show its back, though it lies open.</summary>
    public void HoldCard()
    {
        attachedCard!.FlipToSide(KTRCard.Side.Front, forceFlip: true);
        attachedCard.FlipToSideRotationOnly(KTRCard.Side.Back);
        isCardHeld = true;
    }

    /// <summary>Leaves the card, which turns now unless the player has moved it on.</summary>
    public void LeaveCard()
    {
        if (isCardHeld && attachedCard.Exists()) attachedCard.FlipToSide(KTRCard.Side.Front, animate: true, forceFlip: true);
        isCardHeld = IsThere = false;
    }

    // Then it shows its face at once.
    protected override void OnAnimationsCancelled() => isCardHeld = false;
}
