using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Trial;

namespace Gildrun.Game;

/// <summary>The rules of this game, and all that happens on its table.</summary>
public sealed partial class GameLogic : KTRGameLogic
{
    const float DEFAULT_CARD_TRAVEL_TIME = 0.25f;
    const string LaunchEntryPoint = "Launch";

    public GildrunPlayfield playfield = null!;

    public RowClearEffects rowClearEffects = null!;

    public GildrunHintManager hintManager { get; } = new();

    /// <summary>Of the game on the table: the player's own, or the one that is shown to them.</summary>
    public GildrunGameLogicState logicState => IsGameBeingReplayed() ? replayLogicState : playerLogicState;
    public GildrunStatistics stats { get; } = new();

    public override KTRPlayfield playfieldBase => playfield;
    public override KTRHintManager hintManagerBase => hintManager;
    protected override KTRGameLogicState logicStateBase => logicState;
    protected override KTRStatistics statisticsBase => stats;

    public Deal? currDeal => logicState.currDeal;

    /// <summary>The waste to which cards are drawn, and the one to which they go from there.</summary>
    WasteCardStack WasteA => playfield.wasteStacks[0];
    WasteCardStack WasteB => playfield.wasteStacks[1];

    static GildrunUserSettings Settings => GameManager.instance.gameSettings;

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        base.DoUpdate(timeVals);
        replayer.DoUpdate(timeVals);
        multiplayerReplayer?.DoUpdate(timeVals);
        winningSequencesQueue.DoUpdate(timeVals);
    }

    public override void DoFirstUpdate()
    {
        base.DoFirstUpdate();
        OnInitialCardConfigure();
        BeginFirstGame();
    }

    /// <summary>Goes on where the player stopped. A player who has never played gets a deal at once.</summary>
    void BeginFirstGame()
    {
        if (TrialDeal.Wanted is { } trial)
        {
            DealNewRandomGame((int)trial.Layout, trial.Seed);
            return;
        }
        var isTrial = TrialWin.Wanted is not null || TrialDeal.IsFromServer;
        if (!isTrial && ResumeSavedGame()) return;

        logicState.gameInProgress = false;
        playfield.ClearAllStacks();
        SetUIForNoGameInProgress();
        SetLastKnownEntryPoint(LaunchEntryPoint);
        // Many trials need cards on the table, and none wants to be asked what to play.
        if ((GameManager.instance.isFreshInstall || TrialScreens.IsWanted) && !isTrial) DealNewRandomGame();
    }

    /// <summary>The topmost card of the layout stays, and its partner lies on the waste.</summary>
    internal void LeaveLastPair()
    {
        FinishDealAnimationImmediately();
        var last = playfield.tableaus[0].GetTopCard()!;
        foreach (var tableau in playfield.tableaus.Skip(1)) KTRCardStack.TransferTopCardAlways(tableau, playfield.foundation);
        // A hard game is not won before they are empty.
        foreach (var pile in (ReadOnlySpan<KTRCardStack>)(GetIsCurrGameHardMode() ? [playfield.stock, WasteA, WasteB] : []))
            while (!pile.IsEmpty) KTRCardStack.TransferTopCardAlways(pile, playfield.foundation);
        if (playfield.deck.myCards.Find(card => GildrunMatchCardStack.CardsMakeGildrunMatch(card, last)) is { } partner)
        {
            partner.myStack!.RemoveAlways(partner);
            WasteA.AddAlways(partner);
        }
        hintManager.ClearUsefulMovesList();
        playfield.PositionAllCards();
    }
}
