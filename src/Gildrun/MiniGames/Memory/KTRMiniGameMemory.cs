using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.MiniGames;

/// <summary>
/// Twelve pairs lie face down, and the player turns two cards at a time. The game can be left and taken up again. Who brings it to the
/// player derives it, saves it, and says what a pair is worth.
/// </summary>
public abstract partial class KTRMiniGameMemory : KTRMiniGameBase
{
    public const int MAX_POINTS_PER_MINI_GAME = 12;

    const int PairsOfSuit = 3;

    // Its cards have another size than those of the table.
    readonly KTRCardLoader cardLoader = new("Memory");

    MemoryBoard? board;
    KTRMiniGameMemoryUIController? uiController;

    // Its cards are chosen, but do not lie on the table yet.
    bool shouldPerformDealAnimation;

    /// <summary>Nothing can be seen behind the game any more.</summary>
    public Action? onShown { get; set; }

    /// <summary>Hears of each pair.</summary>
    public Action<KTRCard, KTRCard>? onMatchMade { get; set; }

    /// <summary>The player wants to leave. Who hears of it deactivates the game.</summary>
    public Action? onClosePressed { get; set; }

    /// <summary>The same with a long press.</summary>
    public Action? onCloseHeld { get; set; }

    static MemoryAudioHooks Sounds => KTRCoreAudioHooks.instance.memoryAudioHooks;

    public override string GetMiniGameTypeName() => "Memory";
    public override int GetMaxPointsPerMiniGame() => MAX_POINTS_PER_MINI_GAME;

    public override void Activate(Action? onGameComplete)
    {
        base.Activate(onGameComplete);
        // A card of the last time is none of these.
        firstCardChosen = null;
        if (AreAllMatchesMade()) ChooseCards();
        nextAudioClipIndexForMatchedCards = GetNumberOfCardsMatched();
        board = MemoryBoard.Make(cardLoader, GetMaxGameRectSizeRatio());
        foreach (var card in cardDataList) board.AddCard(card.Card, card.IsFacingFront);
        if (shouldPerformDealAnimation) board.HideCards();
        ShowScreen(board);
    }

    public override void Deactivate()
    {
        base.Deactivate();
        var (closing, closingUI) = (board, uiController);
        // First: the view that goes now tells that the game is closed.
        (board, uiController, firstCardChosen) = (null, null, null);
        if (closingUI.Exists()) KTRUIManager.instance.DismissView(closingUI, playDefaultSound: false);
        closing.OrNull()?.Object.Destroy();
        cardLoader.Unload();
        // Who leaves while the last pair is celebrated has won.
        if (StopWinCountdown()) HandleMiniGameWon();
    }

    /// <summary>Shows points that are still to be counted.</summary>
    public void SetMiniGamePendingPoints(int points) => uiController.OrNull()?.SetMiniGamePendingPoints(points);

    /// <summary>Where points fly to; null while the game is closed.</summary>
    public Picture? GetMemoryPointBrainImage() => uiController.OrNull()?.currentlyDisplayedElement.memoryPointBrainImage;

    /// <summary>Where a card lies, from the middle of the canvas.</summary>
    public static Vector2 GetPlaceOnCanvas(KTRCard card) => UIManager.instance.ToCanvas(new(card.Transform.Position.X, card.Transform.Position.Y));

    /// <summary>Stands in the middle.</summary>
    protected abstract Sprite GetMemoryPointBrainImageSprite();

    /// <summary>How much of the window's width or height the cards take.</summary>
    protected abstract float GetMaxGameRectSizeRatio();

    void ShowScreen(MemoryBoard shown)
    {
        shown.Fit();
        uiController = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRMiniGameMemoryUIController>();
        uiController.Configure(shown.Camera, GetMemoryPointBrainImageSprite());
        uiController.closePressed = Close;
        uiController.closeHeld = () => onCloseHeld.InvokeNullCheck();
        uiController.resized = Fit;
        uiController.dismissed = HandleViewDismissed;
        uiController.SetCardSize(shown.CardSize);
        KTRUIManager.instance.ShowView(uiController, onComplete: () =>
        {
            onShown.InvokeNullCheck();
            DealIfDue();
        }, playDefaultSound: false);
    }

    void Close()
    {
        Sounds.backButton.Play();
        KTRAudioManager.instance.StopRequestsForAudioHook(Sounds.dealMemoryCards, callComplete: false);
        onClosePressed.InvokeNullCheck();
    }

    void Fit()
    {
        if (!board.Exists()) return;

        board.Fit();
        uiController!.SetCardSize(board.CardSize);
    }

    /// <summary>Whoever dismisses the view leaves the game.</summary>
    void HandleViewDismissed()
    {
        if (isActive) KTRMiniGameManager.instance.DeactivateGame(this);
    }

    void DealIfDue()
    {
        if (!shouldPerformDealAnimation || !board.Exists()) return;

        shouldPerformDealAnimation = miniGameFirstMove = false;
        board.Deal();
        HandleMiniGameDealt();
        KTRGameManagerBase.instance.SaveSoon();
    }

    /// <summary>Three pairs of each suit, each pair of another rank.</summary>
    void ChooseCards()
    {
        var ranks = KTRCard.allRanks.ToList();
        ranks.Shuffle();
        cardDataList.Clear();
        for (var i = 0; i < MAX_POINTS_PER_MINI_GAME; i++)
        {
            var pair = new CardData(new(ranks[i], (KTRCard.Suit)(i / PairsOfSuit + 1)), IsFacingFront: false);
            cardDataList.AddRange([pair, pair]);
        }
        cardDataList.Shuffle();
        shouldPerformDealAnimation = true;
    }
}
