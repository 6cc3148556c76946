/*
 * Keeps the purchases, card counters and floating coin labels of an expedition in step with the
 * game. Refresh reads the state of the game logic and shows or hides each element, while Place
 * moves them whenever the playfield has been laid out. An offer that has just appeared fades in
 * and takes no clicks until the fade ends; EachFrame starts that wait again when the player clicks
 * on it too early. ShowEarnings and ShowFloatingCoins handle the coins of a match, and complete a
 * transaction when its label has risen.
 */
using Engine.Input;
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>
/// What stands on the table during an expedition: how many cards the piles still have, what can be bought when they are empty, and
/// the coins that pairs bring.
/// </summary>
public sealed class ExpeditionTable : Component, IEachFrame
{
    /// <summary>Whoever clicks fast to draw does not pay for something with the next click. With each one the pause begins anew.</summary>
    public const float PauseBeforePurchase = 1;

    const float durationSeconds = 1, destinationYOffset = 250, offscreenOffsetPadding = 100;
    const float END_GAME_BUTTON_TRAVEL_DISTANCE = 100, END_GAME_BUTTON_TRAVEL_TIME = 0.28f;

    public KTRTMPButton addCardsButton = null!, recycleForCoinsButton = null!, recycleForVideoButton = null!, endGameButton = null!;
    public ExpeditionExtraCardsButton addCards = null!;
    public Label cardCounterA = null!, cardCounterB = null!;

    /// <summary>Both ways to refill the stock.</summary>
    public SceneObject recycleChoice = null!;

    /// <summary>
    /// Labels are kept for reuse; an inactive one is free.
    /// </summary>
    readonly List<Label> floaters = [];

    static GameLogic Logic => GameManager.instance.gameLogic;
    static UIManager Hud => UIManager.instance;
    static ExpeditionManager Expedition => ExpeditionManager.instance;

    /// <summary>Shows what can be done now. To be called whenever cards have moved.</summary>
    public void Refresh()
    {
        var isLevel = Logic.IsExpeditionDeal() && Logic.IsGameInProgress() && Logic.gameState == KTRGameLogic.State.Normal;
        var (stock, wastes) = (Logic.playfield.stock, Logic.playfield.wasteStacks);
        // The first counter adds the stock to the first waste: 20 cards and 3 cards show 23.
        // Outside a running level both counts are 0, which hides the plates.
        ShowCount(cardCounterA, isLevel ? stock.cards.Count + wastes[0].cards.Count : 0);
        ShowCount(cardCounterB, isLevel ? wastes[1].cards.Count : 0);
        Offer(recycleChoice, isLevel && Logic.IsRecycleToBePaid);
        // Offer is true only at the moment of appearing, so further calls of Refresh do not repeat
        // the slide.
        if (Offer(endGameButton.Object, isLevel && Logic.ShouldShowEndGameButton())) SlideInEndGame();
        // The offers above have already been withdrawn by the same flag; prices, hint and toolbar
        // are left alone outside a level.
        if (!isLevel)
        {
            addCards.Hide();
            return;
        }

        if (Logic.IsRecycleToBePaid) Expedition.AttemptShowSituationalRecycle8Hint();

        addCards.Offer(Logic.ShouldShowAddCardsButton());
        addCards.priceText.Text = Logic.GetExtraCardsCost().ToDelimitedString();
        recycleForCoinsButton.label.Text = Expedition.PriceOf(InventoryItemType.StockRecycle).ToDelimitedString();
        Hud.toolBar.UpdateExpeditionToolbarButtons();
        Hud.toolBar.SetInteractionWithToolbarButton(KTRToolbarButtons.WildCard, Logic.CanBuyWildcard());
    }

    public void EachFrame()
    {
        // Acts only on the frame of the press, and only when something lies under the pointer.
        if (!Pointer.Button.WasPressed || EventSystem.Current.OrNull()?.Hovered is not { } pressed) return;

        if (pressed.IsBelow(addCards.Object)) addCards.OfferAnew();
        else if (pressed.IsBelow(recycleChoice)) AppearAnew(recycleChoice);
        else if (pressed.IsBelow(endGameButton.Object)) AppearAnew(endGameButton.Object);
    }

    /// <summary>A pair leaves, and its coins rise from the card.</summary>
    /// <param name="hasRowEffect">Those of a cleared row follow with its light.</param>
    public void ShowEarnings(KTRCard card, MatchEarnings earned, bool hasRowEffect)
    {
        // Without a row effect no particles will carry the row's coins, so their transaction is
        // completed at once.
        if (!hasRowEffect) earned.RowFlight.Complete();
        ShowFloatingCoins(earned.PairFlight, Hud.ToCanvas(new(card.Transform.Position.X, card.GetHitRect().Top)));
        Hud.inGameHeader.StreakMeter.ShowMatch(earned);
    }

    /// <param name="place">From the middle of the canvas.</param>
    public void ShowFloatingCoins(CurrencyTransaction coins, Vector2 place)
    {
        var floater = floaters.Find(static unused => !unused.Object.Active);
        if (floater is null) floaters.Add(floater = Object.AddFloater());
        floater.Object.Active = true;
        floater.Text = "+" + coins.InFlight.ToDelimitedString();
        // How far the label's middle may lie from the canvas middle with its whole width still in
        // view: a canvas of 1000 and a label of 200 give 400. A place at 450 is then pulled in by
        // 100, to 350.
        var room = (Hud.uiRoot.Size.X - floater.Rect.Size.X) / 2;
        if (MathF.Abs(place.X) > room) place.X -= MathF.Sign(place.X) * offscreenOffsetPadding;
        floater.Rect.AnchoredPosition = place;
        // The transaction stays open while the label rises, and the label becomes free for reuse
        // at the same moment as it is completed.
        floater.Rect.MoveTo(place + new Vector2(0, destinationYOffset), durationSeconds, then: () =>
        {
            floater.Object.Active = false;
            coins.Complete();
        });
        var group = floater.Get<Group>()!;
        // A reused label comes back with the alpha of 0 that its last fade left.
        group.Alpha = 1;
        group.FadeTo(0, durationSeconds / 2, delay: durationSeconds / 2);
        AudioManager.gameHooks.expeditionCoinsAdded.Play();
    }

    protected override void OnCreated()
    {
        addCardsButton.Clicked.Add(Logic.OnAddCardsButtonPressed);
        recycleForCoinsButton.Clicked.Add(Logic.OnRecycleChoiceCurrencyButtonPressed);
        recycleForVideoButton.Clicked.Add(Logic.OnRecycleChoiceADButtonPressed);
        endGameButton.Clicked.Add(Logic.OnEndGameButtonPressed);
        Logic.playfield.onLaidOut.Subscribe(Place);
    }

    void Place()
    {
        var (table, wastes) = (Logic.playfield.positioner, Logic.playfield.wasteStacks);
        var card = Hud.ToCanvas(table.cardRect.Size);
        addCardsButton.Rect.AnchoredPosition = PlaceOf(wastes[0]);
        addCardsButton.Rect.SizeOffset = card;
        PlaceCounter(cardCounterA, wastes[0]);
        PlaceCounter(cardCounterB, wastes[1]);
        recycleChoice.Rect.AnchoredPosition = Hud.ToCanvas(table.drawButtonPosition);
        // Has to follow the line above, since EndGamePlace is reckoned from the position of the
        // recycle choice.
        endGameButton.Rect.MoveTo(EndGamePlace, 0);

        Vector2 PlaceOf(KTRCardStack pile) => Hud.ToCanvas(new(pile.Transform.Position.X, pile.Transform.Position.Y));
        // Moves the plate that holds the label, not the label itself, half a card's height up from
        // the middle of the pile.
        void PlaceCounter(Label counter, KTRCardStack pile) => counter.Object.Parent!.Rect.AnchoredPosition = PlaceOf(pile) + new Vector2(0, card.Y / 2);
    }

    /// <summary>Whether it appears just now.</summary>
    static bool Offer(SceneObject purchase, bool isOffered)
    {
        // Without a change nothing happens, so calling Refresh often neither restarts the fade nor
        // locks a button that is ready.
        if (purchase.Active == isOffered) return false;

        purchase.Active = isOffered;
        if (isOffered) Appear(purchase.Get<Group>()!);
        return isOffered;
    }

    static void AppearAnew(SceneObject purchase)
    {
        // Restarts only an offer that is still waiting; one that can already be clicked keeps
        // working.
        if (purchase.Get<Group>() is { Interactable: false } waiting) Appear(waiting);
    }

    static void Appear(Group purchase)
    {
        (purchase.Alpha, purchase.Interactable) = (0, false);
        // Alpha and readiness share one duration: the purchase can be clicked once it is fully
        // visible, after PauseBeforePurchase.
        purchase.FadeTo(1, PauseBeforePurchase, Easing.CubeOut, then: () => purchase.Interactable = true);
    }

    Vector2 EndGamePlace => recycleChoice.Rect.AnchoredPosition - new Vector2(0, ExpeditionTableView.EndGameDrop);

    void SlideInEndGame()
    {
        // Starts 100 to the left of its place and slides right into it.
        endGameButton.Rect.AnchoredPosition = EndGamePlace - new Vector2(END_GAME_BUTTON_TRAVEL_DISTANCE, 0);
        endGameButton.Rect.MoveTo(EndGamePlace, END_GAME_BUTTON_TRAVEL_TIME);
    }

    static void ShowCount(Label counter, int count)
    {
        // An empty pile hides the whole plate, not just the number.
        counter.Object.Parent!.Active = count > 0;
        counter.Text = count.ToDelimitedString();
    }
}
