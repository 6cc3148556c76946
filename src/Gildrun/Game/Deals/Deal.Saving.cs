using Gildrun.Core;

namespace Gildrun.Game;

public sealed partial class Deal
{
    const string TYPE_KEY = "CurrDealType";
    const string LAYOUT_ID_KEY = "CurrDealLayoutId";
    const string CARD_ORDER_LIST_KEY = "CurrDealCardOrderList";
    const string IS_TUTORIAL_KEY = "CurrDealIsTutorial";
    const string IS_EXPEDITION_DEAL = "isExpeditionDeal";

    protected override string typeIdKey => TYPE_KEY;
    protected override string layoutIdKey => LAYOUT_ID_KEY;
    protected override string cardOrderListIdKey => CARD_ORDER_LIST_KEY;

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        base.SaveMyData(writer);
        if (type != Type.Invalid) writer.SetBool(IS_EXPEDITION_DEAL, isExpeditionDeal);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        base.LoadMyData(reader);
        if (type != Type.Invalid) isExpeditionDeal = reader.GetBool(IS_EXPEDITION_DEAL, false);
    }

    /// <summary>Reads what was saved behind the prefix, or what earlier versions saved without one.</summary>
    public void LoadDealFromReader(KTRIStorageReader reader, string keyPrefix)
    {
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
