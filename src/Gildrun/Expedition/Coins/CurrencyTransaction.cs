namespace Gildrun.Expedition;

/// <summary>Coins that are the player's already, but still fly: they are seen as they land.</summary>
public sealed class CurrencyTransaction(int amount, Action<CurrencyTransaction> changed)
{
    public int InFlight { get; private set; } = amount;

    public void AddCurrency(int landed)
    {
        InFlight = Math.Max(0, InFlight - landed);
        changed(this);
    }

    /// <summary>All that is left has landed.</summary>
    public void Complete() => AddCurrency(InFlight);
}
