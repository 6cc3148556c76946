using System.Globalization;
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>What this game knows of the game in progress: passes through the stock, removed pairs, and what the expeditions count.</summary>
public sealed class GildrunGameLogicState : KTRGameLogicState
{
    const string MATCH_DATA_STACK_KEY = "MatchDataStackKey";
    const string MATCH_STREAK_BONUSES_KEY = "MatchStreaksBonuses";
    const char MATCH_DATA_SEPARATOR = ',';

    public Deal? currDeal;

    /// <summary>No move at all is left.</summary>
    public bool gameOutOfMoves;

    /// <summary>Moves are left, but none that helps.</summary>
    public bool gameOutOfUsefulMoves;

    /// <summary>What left the table, the newest on top.</summary>
    public Stack<GildrunMatchData> matchDataStack { get; } = new();

    /// <summary>Matches without a draw between them, and the coins that each one brought.</summary>
    public int matchStreak;
    public List<int> matchStreakBonuses { get; } = [];

    /// <summary>How often the stock may be gone through, and how often it was turned over.</summary>
    public int stockPileRunsAllowed;
    public int stockPileRunsMade;

    /// <summary>The stock and the waste piles must be cleared, too.</summary>
    public bool hardModeCurrGame;

    /// <summary>Where the second waste pile and the passes stood at the last match.</summary>
    public int numWasteCardsOnLastMatch;
    public int runsMadeOnLastMatch;

    /// <summary>Cleared rows before and after the present match.</summary>
    public int previousRowClearCount;
    public int latestRowClearCount;

    /// <summary>What was bought in this deal.</summary>
    public int extraCardDraws;
    public int wildCardsUsed;
    public int recyclesUsed;

    public override KTRDealBase? currDealBase
    {
        get => currDeal;
        set => currDeal = value as Deal;
    }

    public override void ResetToBeginning()
    {
        base.ResetToBeginning();
        matchDataStack.Clear();
        matchStreakBonuses.Clear();
        gameOutOfMoves = gameOutOfUsefulMoves = hardModeCurrGame = false;
        matchStreak = stockPileRunsAllowed = stockPileRunsMade = 0;
        numWasteCardsOnLastMatch = runsMadeOnLastMatch = 0;
        previousRowClearCount = latestRowClearCount = 0;
        extraCardDraws = wildCardsUsed = recyclesUsed = 0;
    }

    /// <summary>Without its layout nobody can tell which rows a game has cleared.</summary>
    public override KTRMultiplayerGhostMatch ToGhostMatch(string displayName)
    {
        var match = base.ToGhostMatch(displayName);
        match.gameOptions = currDeal?.layoutId.ToString(CultureInfo.InvariantCulture) ?? "";
        return match;
    }

    public void AddMatchStreakBonus(int bonus) => matchStreakBonuses.Add(bonus);
    public int GetMostRecentMatchStreakBonus() => matchStreakBonuses[^1];
    public void RemoveMostRecentMatchStreakBonus() => matchStreakBonuses.RemoveAt(matchStreakBonuses.Count - 1);

    /// <summary>
    /// The matches that were not taken back, the newest first. They come from the record of all moves, since those that can be
    /// taken back lose their times with a restart.
    /// </summary>
    public IEnumerable<KTRMoveData> GetAllMatchMoves()
    {
        var takenBack = 0;
        foreach (var move in totalMovesDataStack)
        {
            if (move.isUndo) takenBack++;
            else if (takenBack > 0) takenBack--;
            else if (move.type == (int)GameLogic.MoveType.Match) yield return move;
        }
    }

    /// <summary>How many matches were made since the last move of another kind.</summary>
    public int CountLatestMatches() => moveDataStack.Where(static move => !GameLogic.IsPartOfMove(move))
        .TakeWhile(static move => move.type == (int)GameLogic.MoveType.Match).Count();

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        Keep(new(writer));
        SaveList(MATCH_DATA_STACK_KEY, matchDataStack.Select(static match => match.SerializeToString()));
        SaveList(MATCH_STREAK_BONUSES_KEY, matchStreakBonuses.Select(static bonus => bonus.ToString(CultureInfo.InvariantCulture)));

        void SaveList(string key, IEnumerable<string> texts)
        {
            if (KTRUtil.SerializeStringArrayToSingleString(texts, MATCH_DATA_SEPARATOR) is { Length: > 0 } list) writer.SetString(key, list);
        }
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        Keep(new(reader));

        matchDataStack.Clear();
        foreach (var text in LoadList(MATCH_DATA_STACK_KEY).Reverse())
            if (GildrunMatchData.DeserializeFromString(text) is { } match) matchDataStack.Push(match);
        matchStreakBonuses.Clear();
        foreach (var text in LoadList(MATCH_STREAK_BONUSES_KEY))
            if (int.TryParse(text, CultureInfo.InvariantCulture, out var bonus)) matchStreakBonuses.Add(bonus);

        string[] LoadList(string key) => KTRUtil.DeserializeStringToStringArray(reader.GetString(key, ""), MATCH_DATA_SEPARATOR);
    }

    void Keep(KeptValues kept)
    {
        hardModeCurrGame = kept.Keep("HardModeCurrGame", hardModeCurrGame);
        runsMadeOnLastMatch = kept.Keep("RunsMadeOnLastMatch", runsMadeOnLastMatch);
        numWasteCardsOnLastMatch = kept.Keep("NumWasteCardsOnLastMatch", numWasteCardsOnLastMatch);
        stockPileRunsAllowed = kept.Keep("StockPileRunsAllowed", stockPileRunsAllowed, GameLogic.STOCK_PILE_RUN_OPTIONS[^1]);
        stockPileRunsMade = kept.Keep("StockPileRunsMade", stockPileRunsMade);
        extraCardDraws = kept.Keep("ExtraCardDraws", extraCardDraws);
        wildCardsUsed = kept.Keep("WildCardsUsed", wildCardsUsed);
        recyclesUsed = kept.Keep("RecyclesUsed", recyclesUsed);
        matchStreak = kept.Keep("MatchStreakKey", matchStreak);
    }
}
