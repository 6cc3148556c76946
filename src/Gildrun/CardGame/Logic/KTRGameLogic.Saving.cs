/*
 * Saves and loads what the game logic keeps between sessions: the last result, the count of undo
 * prompts and the looks.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>Stands before each key of the present deal.</summary>
    protected const string CURR_DEAL_PREFIX_KEY = "CurrDeal";

    const string LAST_GAME_INFO_KEY = "LastGameScoreInfo";
    const string NUM_HOLD_UNDO_PROMPTS_KEY = "NUM_HOLD_UNDO_PROMPTS";

    /// <summary>How the last game ended; for the player's support.</summary>
    public string lastGameScoreInfo { get; private set; } = "";

    /// <summary>
    /// The looks must have been loaded or chosen before, since their ids are read here. The deal is
    /// written only if there is one.
    /// </summary>
    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(LAST_GAME_INFO_KEY, lastGameScoreInfo);
        writer.SetInt(NUM_HOLD_UNDO_PROMPTS_KEY, numHoldUndoPromptsShown);
        SaveCustomizationData(writer);
        if (currDealBase is { } deal) writer.SaveMyDataWithPrefix(deal, CURR_DEAL_PREFIX_KEY);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        // A missing text becomes an empty one, so that lastGameScoreInfo is never null.
        lastGameScoreInfo = reader.GetString(LAST_GAME_INFO_KEY, null) ?? "";
        numHoldUndoPromptsShown = reader.GetInt(NUM_HOLD_UNDO_PROMPTS_KEY, 0);
        LoadCustomizationData(reader);
    }
}
