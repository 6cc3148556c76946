/*
 * Holds the storage side of a deal: the key names, the expedition flag kept beside the base data,
 * and loading from either of two layouts.
 */
using Gildrun.Core;

namespace Gildrun.Game;

public sealed partial class Deal
{
    const string TYPE_KEY = "CurrDealType";
    const string LAYOUT_ID_KEY = "CurrDealLayoutId";
    const string CARD_ORDER_LIST_KEY = "CurrDealCardOrderList";
    const string IS_TUTORIAL_KEY = "CurrDealIsTutorial";

    protected override string typeIdKey => TYPE_KEY;
    protected override string layoutIdKey => LAYOUT_ID_KEY;
    protected override string cardOrderListIdKey => CARD_ORDER_LIST_KEY;

    protected override void KeepMyData(KeptValues kept)
    {
        base.KeepMyData(kept);
        isExpeditionDeal = kept.Keep("isExpeditionDeal", isExpeditionDeal);
    }

    /// <summary>Reads what was saved behind the prefix, or what earlier versions saved without one.</summary>
    public void LoadDealFromReader(KTRIStorageReader reader, string keyPrefix)
    {
        // A missing type reads as -1, which means there is no unprefixed save. Otherwise the
        // stored type only marks the old layout; the tutorial flag decides between Tutorial and
        // Random.
        if (reader.GetInt(TYPE_KEY, -1) < 0)
        {
            reader.LoadMyDataWithPrefix(this, keyPrefix);
            return;
        }
        type = reader.GetBool(IS_TUTORIAL_KEY, false) ? Type.Tutorial : Type.Random;
        layoutId = reader.GetInt(LAYOUT_ID_KEY, layoutId);
        LoadEncodedDealOrder(reader.GetString(CARD_ORDER_LIST_KEY, null) ?? "");
    }
}
