using Gildrun.Services;

namespace Gildrun.Expedition;

/// <summary>Says on a button how many of an item the player has, or what one costs.</summary>
public sealed class InventoryItemCounter : Component
{
    public InventoryItemType itemType;
    public Picture coin = null!;
    public Label text = null!;

    public void Refresh(bool isVisible)
    {
        Object.Active = isVisible;
        var expedition = ExpeditionManager.instance;
        var count = expedition.inventory.GetItemCount(itemType);
        coin.Object.Active = count == 0;
        text.Text = (count > 0 ? count : expedition.PriceOf(itemType)).ToDelimitedString();
    }
}
