/*
 * Keys both the player's item counts and their coin prices.
 */
namespace Gildrun.Expedition;

public enum InventoryItemType { StockRecycle = 0, WildCard = 1, Undo = 2 }
