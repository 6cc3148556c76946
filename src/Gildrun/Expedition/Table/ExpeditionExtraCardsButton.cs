using Gildrun.Services;

namespace Gildrun.Expedition;

/// <summary>More cards for coins, where the pile was that ran out. Their fan opens when they are offered, and closes when they come.</summary>
public sealed class ExpeditionExtraCardsButton : Component
{
    const float VERTICAL_ANIMATION_DISTANCE = 200, ANIMATION_TIME = 0.28f, fadeInDelay = 0.3f;

    /// <summary>Where the cards of the open fan are, and how they are turned.</summary>
    static readonly (Vector3 Place, float Degrees)[] fan = [(new(-43, -2, 0), 17), (new(0, 10, 0), 0), (new(43, -2, 0), -17)];

    public readonly List<Picture> cards = [];
    public Group group = null!;
    public Label priceText = null!;

    bool isOffered;

    UIRect Price => priceText.Object.Parent!.Rect;

    public void Offer(bool isOffered)
    {
        if (this.isOffered == isOffered) return;

        this.isOffered = isOffered;
        StopAllTasks();
        group.Interactable = false;
        if (isOffered) Open();
        else Close();
    }

    /// <summary>The player still clicks on the pile, and does not mean to buy.</summary>
    public void OfferAnew()
    {
        if (!isOffered || group.Interactable) return;

        StopAllTasks();
        Open();
    }

    /// <summary>The game is over, or another one begins.</summary>
    public void Hide()
    {
        isOffered = false;
        Object.Active = false;
    }

    void Open()
    {
        Object.Active = true;
        group.Alpha = 0;
        group.FadeTo(1, ANIMATION_TIME, delay: fadeInDelay);
        Price.MoveTo(Vector2.Zero, 0);
        for (var i = 0; i < cards.Count; i++)
        {
            Hold(i, isOpen: false, 0, 0);
            Hold(i, isOpen: true, ANIMATION_TIME, fadeInDelay);
        }
        Run(BecomeReady());
    }

    void Close()
    {
        group.FadeTo(0, ANIMATION_TIME, then: () => Object.Active = false);
        Price.MoveTo(new Vector2(0, VERTICAL_ANIMATION_DISTANCE), ANIMATION_TIME);
        for (var i = 0; i < cards.Count; i++) Hold(i, isOpen: false, ANIMATION_TIME, 0);
    }

    void Hold(int card, bool isOpen, float duration, float delay)
    {
        cards[card].Transform.MoveTo(isOpen ? fan[card].Place : Vector3.Zero, duration, delay: delay);
        cards[card].Transform.TurnTo(new Vector3(0, 0, isOpen ? fan[card].Degrees : 0), duration, delay: delay);
    }

    IEnumerator<Wait> BecomeReady()
    {
        yield return Wait.Seconds(ExpeditionTable.PauseBeforePurchase);
        group.Interactable = true;
    }
}
