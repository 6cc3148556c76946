using Gildrun.Core;

namespace Gildrun.CardGame;

// A kind of deal keeps what belongs to it alone.
public abstract partial class KTRDealBase
{
    const string IS_DEBUG_KEY = "IsDebugDeal";
    const string IS_REPLAY_KEY = "IsReplayDeal";
    const string FROM_CACHE_KEY = "IsFromCache";
    const string GAME_ID_KEY = "GameId";
    const string SOLUTION_KEY = "Solution";
    const string NUM_SLOTS_SERVER_DEFINED_KEY = "NumSlotsServerDefined";
    const string SCORE_LEADERBOARD_KEY = "ScoreTable";
    const string MOVES_LEADERBOARD_KEY = "MovesTable";
    const string FIRST_PLAY_LEADERBOARD_KEY = "FirstPlayTable";
    const string DATE_KEY = "Date";
    const string RANDOM_SEED = "RandomSeed";
    const string DEAL_ENTRY_POINT = "dealEntryPoint";

    protected virtual string typeIdKey => "Type";
    protected virtual string layoutIdKey => "LayoutId";
    protected virtual string cardOrderListIdKey => "CardOrderList";

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        if (type == Type.Invalid) return;

        writer.SetInt(typeIdKey, (int)type);
        writer.SetInt(layoutIdKey, layoutId);
        writer.SetBool(IS_DEBUG_KEY, isDebugDeal);
        writer.SetBool(IS_REPLAY_KEY, isDealReplay);
        writer.SetBool(FROM_CACHE_KEY, isFromCache);
        writer.SetString(cardOrderListIdKey, GetEncodedDealOrder());
        if (kind.HasServerData)
        {
            writer.SetInt(GAME_ID_KEY, gameId);
            writer.SetString(SOLUTION_KEY, solution);
            writer.SetBool(NUM_SLOTS_SERVER_DEFINED_KEY, numLeaderboardSlotsDefinedByServer);
            writer.SaveMyDataWithPrefix(scoreLeaderboard, SCORE_LEADERBOARD_KEY);
            writer.SaveMyDataWithPrefix(movesLeaderboard, MOVES_LEADERBOARD_KEY);
            writer.SaveMyDataWithPrefix(firstPlayLeaderboard, FIRST_PLAY_LEADERBOARD_KEY);
        }
        if (type == Type.Daily) writer.SetDateTime(DATE_KEY, date);
        if (kind.HasSeed) writer.SetInt(RANDOM_SEED, randomSeed);
        writer.SetString(DEAL_ENTRY_POINT, dealEntryPoint);
    }

    public virtual void LoadMyData(KTRIStorageReader reader)
    {
        type = (Type)reader.GetInt(typeIdKey, (int)Type.Invalid);
        if (type == Type.Invalid) return;

        layoutId = reader.GetInt(layoutIdKey, layoutId);
        isDebugDeal = reader.GetBool(IS_DEBUG_KEY, false);
        isDealReplay = reader.GetBool(IS_REPLAY_KEY, false);
        isFromCache = reader.GetBool(FROM_CACHE_KEY, false);
        LoadEncodedDealOrder(reader.GetString(cardOrderListIdKey, null) ?? "");
        if (kind.HasServerData)
        {
            gameId = reader.GetInt(GAME_ID_KEY, 0);
            solution = reader.GetString(SOLUTION_KEY, null) ?? "";
            numLeaderboardSlotsDefinedByServer = reader.GetBool(NUM_SLOTS_SERVER_DEFINED_KEY, false);
            reader.LoadMyDataWithPrefix(scoreLeaderboard, SCORE_LEADERBOARD_KEY);
            reader.LoadMyDataWithPrefix(movesLeaderboard, MOVES_LEADERBOARD_KEY);
            reader.LoadMyDataWithPrefix(firstPlayLeaderboard, FIRST_PLAY_LEADERBOARD_KEY);
        }
        if (type == Type.Daily) date = reader.GetDateTime(DATE_KEY, date);
        if (kind.HasSeed) randomSeed = reader.GetInt(RANDOM_SEED, randomSeed);
        dealEntryPoint = reader.GetString(DEAL_ENTRY_POINT, null) ?? "";
    }
}
