using Gildrun.Core;

namespace Gildrun.CardGame;

/// <summary>What is known of the game in progress beside its cards: its deal, counters, moves and time.</summary>
public abstract class KTRGameLogicState : KTRISaveable
{
    const string GAMEPLAY_TIMER_KEY = "GameplayTimer";

    public bool gameInProgress;

    /// <summary>The player had this deal before.</summary>
    public bool isCurrGameReplay;
    public int movesMade;
    public int undosUsed;
    public int hintsUsed;

    /// <summary>What can still be taken back, the newest on top.</summary>
    public Stack<KTRMoveData> moveDataStack { get; } = new();

    /// <summary>All that was done, undos too.</summary>
    public Stack<KTRMoveData> totalMovesDataStack { get; } = new();

    /// <summary>Counts the seconds played. It waits for the first move.</summary>
    public KTRCountupTimer gameplayTimer { get; private set; } = NewTimer(0);

    public string previousDealDescription { get; private set; } = "";

    public abstract KTRDealBase? currDealBase { get; set; }

    public virtual void PrepareForNewDeal(KTRDealBase deal, bool isReplay)
    {
        ResetState();
        currDealBase = deal;
        gameInProgress = true;
        isCurrGameReplay = isReplay;
    }

    public void ResetState()
    {
        previousDealDescription = GetCurrentDealDescription();
        currDealBase = null;
        ResetToBeginning();
    }

    /// <summary>The deal stays, nothing of it is played.</summary>
    public virtual void ResetToBeginning()
    {
        gameInProgress = false;
        isCurrGameReplay = false;
        movesMade = undosUsed = hintsUsed = 0;
        moveDataStack.Clear();
        totalMovesDataStack.Clear();
        gameplayTimer.Stop();
        gameplayTimer = NewTimer(0);
    }

    public string GetCurrentDealDescription() =>
        currDealBase is { } deal ? (isCurrGameReplay ? "Replay of " : "") + deal.GetDescription() : "";

    /// <summary>The piles from which cards were moved, the oldest first, a character for each. Servers know solutions by it.</summary>
    public string GetEncodedMoves() => string.Concat(moveDataStack.Reverse().Select(static move => (char)('0' + move.fromStackIdx)));

    /// <summary>The game so far, for others to play against; undone moves belong to it.</summary>
    public virtual KTRMultiplayerGhostMatch ToGhostMatch(string displayName) => new()
    {
        opponentDisplayName = displayName,
        deckString = currDealBase?.GetEncodedDealOrder() ?? "",
        playTime = gameplayTimer.time,
        source = currDealBase?.type switch
        {
            KTRDealBase.Type.Multi => "multiplayer",
            KTRDealBase.Type.Daily => "daily",
            _ => "winning",
        },
        platform = "android",
        opponentMiniMoves = [.. totalMovesDataStack.Reverse().Select(static move => new KTRMiniMoveData(move))],
    };

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        Keep(new(writer));
        writer.SetFloat(GAMEPLAY_TIMER_KEY, gameplayTimer.time);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        Keep(new(reader));
        gameplayTimer = NewTimer(reader.GetFloat(GAMEPLAY_TIMER_KEY, 0));
    }

    void Keep(KeptValues kept)
    {
        gameInProgress = kept.Keep("GameInProgress", gameInProgress);
        movesMade = kept.Keep("MovesMade", movesMade);
        hintsUsed = kept.Keep("HintsUsed", hintsUsed);
        undosUsed = kept.Keep("UndosUsed", undosUsed);
        isCurrGameReplay = kept.Keep("IsCurrGameReplay", isCurrGameReplay);
        previousDealDescription = kept.Keep("PreviousDealDescription", previousDealDescription);
    }

    static KTRCountupTimer NewTimer(float seconds) => new(KTRCountupTimer.INFINITE_COUNT_UP_TIME, seconds, null);
}
