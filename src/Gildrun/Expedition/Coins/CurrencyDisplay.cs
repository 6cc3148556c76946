/*
 * Keeps a label in step with the coin purse while enabled and listed with the expedition, and
 * offers two effects, a pulse and a floating income, that leave that number alone.
 */
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Shows the player's coins. They fly to it, and who presses it can get more.</summary>
public sealed class CurrencyDisplay : Component
{
    const float CURRENCY_PULSE_DURATION = 0.05f, CURRENCY_PULSE_SCALE = 1.1f;
    const float startingYOffset = -100, destinationYOffset = 30, durationSeconds = 0.8f, delayStart = 0.3f;

    public Picture currencyIcon = null!;
    public Label currencyText = null!, floater = null!;

    static ExpeditionManager Expedition => ExpeditionManager.instance;

    public void CurrencyPulseAnimation() => currencyIcon.Transform.Pulse(CURRENCY_PULSE_SCALE, CURRENCY_PULSE_DURATION);

    /// <summary>Says below the number how much comes in.</summary>
    public void ShowIncome(int amount)
    {
        floater.Text = "+" + amount.ToDelimitedString();
        floater.Rect.AnchoredPosition = new(0, startingYOffset);
        // Rises from -100 to -70 between 0.3 and 1.1 seconds. The fade takes the second half, from
        // 0.7 to 1.1, so both end together.
        floater.Rect.MoveTo(new Vector2(0, startingYOffset + destinationYOffset), durationSeconds, delay: delayStart);
        var group = floater.Get<Group>()!;
        // An earlier fade has left it at 0.
        group.Alpha = 1;
        group.FadeTo(0, durationSeconds / 2, delay: delayStart + durationSeconds / 2);
    }

    protected override void OnCreated() => Get<KTRTMPButton>()!.Clicked.Add(static () => Expedition.OfferCoins());

    protected override void OnEnabled()
    {
        Expedition.currencyDisplays.Add(this);
        Expedition.coinPurse.onCurrencyUpdate.Subscribe(ShowAmount);
        // Updates were missed while it was disabled, so it catches up at once.
        ShowAmount();
    }

    protected override void OnDisabled()
    {
        // The expedition may be gone first when the game closes, and its list and purse with it.
        if (!Expedition.Exists()) return;

        Expedition.currencyDisplays.Remove(this);
        Expedition.coinPurse.onCurrencyUpdate.Unsubscribe(ShowAmount);
    }

    void ShowAmount() => currencyText.Text = Expedition.coinPurse.ShownAmount.ToDelimitedString();
}
