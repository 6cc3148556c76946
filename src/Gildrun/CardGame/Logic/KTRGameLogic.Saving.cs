using Gildrun.Core;

namespace Gildrun.CardGame;

public abstract partial class KTRGameLogic
{
    /// <summary>Stands before each key of the present deal.</summary>
    protected const string CURR_DEAL_PREFIX_KEY = "CurrDeal";

    public virtual void SaveMyData(KTRIStorageWriter writer)
    {
        SaveCustomizationData(writer);
        if (currDealBase is { } deal) writer.SaveMyDataWithPrefix(deal, CURR_DEAL_PREFIX_KEY);
    }

    public virtual void LoadMyData(KTRIStorageReader reader) => LoadCustomizationData(reader);
}
