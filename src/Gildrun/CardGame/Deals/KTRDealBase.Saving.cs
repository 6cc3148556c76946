/*
 * Saves and loads a deal through one shared routine. SaveMyData and LoadMyData deal with the type
 * and the card order themselves, then pass KeepMyData a KeptValues built on the writer or the
 * reader, which settles the direction. A key changed in KeepMyData thus changes for both at once.
 * Derived deals may override it, and the three key properties, for data of their own.
 */
using Gildrun.Core;

namespace Gildrun.CardGame;

// A kind of deal keeps what belongs to it alone.
public abstract partial class KTRDealBase
{
    protected virtual string typeIdKey => "Type";
    protected virtual string layoutIdKey => "LayoutId";
    protected virtual string cardOrderListIdKey => "CardOrderList";

    public void SaveMyData(KTRIStorageWriter writer)
    {
        // Writes nothing at all for an invalid deal; LoadMyData takes a missing type as Invalid
        // and stops likewise.
        if (type == Type.Invalid) return;

        writer.SetInt(typeIdKey, (int)type);
        writer.SetString(cardOrderListIdKey, GetEncodedDealOrder());
        KeepMyData(new(writer));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        type = (Type)reader.GetInt(typeIdKey, (int)Type.Invalid);
        // By now the old type has been overwritten, while the cards and other values stay as they
        // were.
        if (type == Type.Invalid) return;

        LoadEncodedDealOrder(reader.GetString(cardOrderListIdKey, null) ?? "");
        KeepMyData(new(reader));
    }

    /// <summary>What there is beside the cards. The type, which decides it, is known by now.</summary>
    protected virtual void KeepMyData(KeptValues kept)
    {
        layoutId = kept.Keep(layoutIdKey, layoutId, usual: layoutId);
        isDebugDeal = kept.Keep("IsDebugDeal", isDebugDeal);
        isDealReplay = kept.Keep("IsReplayDeal", isDealReplay);
        isFromCache = kept.Keep("IsFromCache", isFromCache);
        // These conditions hang on the type, so loading takes the branches that saving took: a
        // Daily deal keeps server data and a date, but no seed.
        if (kind.HasServerData) KeepServerData(kept);
        if (type == Type.Daily) date = kept.Keep("Date", date, usual: date);
        if (kind.HasSeed) randomSeed = kept.Keep("RandomSeed", randomSeed);
        dealEntryPoint = kept.Keep("dealEntryPoint", dealEntryPoint);
    }

    void KeepServerData(KeptValues kept)
    {
        gameId = kept.Keep("GameId", gameId);
        solution = kept.Keep("Solution", solution);
        numLeaderboardSlotsDefinedByServer = kept.Keep("NumSlotsServerDefined", numLeaderboardSlotsDefinedByServer);
        // The leaderboards are handed over as objects, so unlike the values above nothing is
        // assigned back.
        kept.Keep(scoreLeaderboard, "ScoreTable");
        kept.Keep(movesLeaderboard, "MovesTable");
        kept.Keep(firstPlayLeaderboard, "FirstPlayTable");
    }
}
