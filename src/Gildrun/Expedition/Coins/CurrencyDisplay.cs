using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Shows the player's coins. They fly to it, and who presses it can get more.</summary>
public sealed class CurrencyDisplay : Component
{
    const float CURRENCY_PULSE_DURATION = 0.05f, CURRENCY_PULSE_SCALE = 1.1f;

    public Picture currencyIcon = null!;
    public Label currencyText = null!;

    static ExpeditionManager Expedition => ExpeditionManager.instance;

    public void CurrencyPulseAnimation() => currencyIcon.Transform.Pulse(CURRENCY_PULSE_SCALE, CURRENCY_PULSE_DURATION);

    protected override void OnCreated() => Get<KTRTMPButton>()!.Clicked.Add(static () => Expedition.OfferCoins());

    protected override void OnEnabled()
    {
        Expedition.currencyDisplays.Add(this);
        Expedition.coinPurse.onCurrencyUpdate.Subscribe(ShowAmount);
        ShowAmount();
    }

    protected override void OnDisabled()
    {
        if (!Expedition.Exists()) return;

        Expedition.currencyDisplays.Remove(this);
        Expedition.coinPurse.onCurrencyUpdate.Unsubscribe(ShowAmount);
    }

    void ShowAmount() => currencyText.Text = Expedition.coinPurse.ShownAmount.ToDelimitedString();
}
