using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

// Coins are the player's at once, and are seen when they have flown to the counter in front.
public sealed partial class ExpeditionManager
{
    readonly List<KTRProgressionParticles> coinFlights = [];
    ExpeditionRowClearParticles? rowCoins;

    /// <summary>Those that can be seen; the last one lies in front.</summary>
    internal List<CurrencyDisplay> currencyDisplays { get; } = [];

    /// <param name="start">In pixels, from the middle of the window.</param>
    /// <param name="landed">Told in any case, also when there is nothing to fly, or nowhere.</param>
    /// <param name="sound">For coins that are something special.</param>
    public void FlyCoins(CurrencyTransaction coins, Vector3 start, Action? landed = null, KTRAudioHook? sound = null)
    {
        if (coins.InFlight == 0 || currencyDisplays is not [.., var counter])
        {
            coins.Complete();
            landed?.Invoke();
            return;
        }
        var flight = coinFlights.Find(static flight => !flight.isAlive) ?? AddCoinFlight();
        var origin = flight.Object.Parent!.Transform;
        origin.Position = start with { Z = 0 };
        flight.destinationTransform = counter.currencyIcon.Transform;
        var share = (int)MathF.Ceiling(coins.InFlight / (float)flight.CountFor((uint)coins.InFlight));
        flight.destinationHitCallback = () =>
        {
            coins.AddCurrency(share);
            if (counter.Exists()) counter.CurrencyPulseAnimation();
        };
        var amount = coins.InFlight;
        flight.StartUp([origin], (uint)amount, () => counter.OrNull()?.ShowIncome(amount), () =>
        {
            coins.Complete();
            (sound ?? AudioManager.gameHooks.expeditionCoinsDoneDayOne).Play();
            landed?.Invoke();
        });
    }

    /// <summary>Those of a cleared row burst out of it first.</summary>
    /// <param name="share">How much of the table is clear, from 0 to 1.</param>
    public void FlyRowCoins(CurrencyTransaction coins, Vector3 row, float share)
    {
        if (coins.InFlight == 0 || currencyDisplays is not [.., var counter])
        {
            coins.Complete();
            return;
        }
        if (!rowCoins.Exists()) rowCoins = SceneObject.ForInterface("Coins of rows", KTRUIManager.instance.overlayCanvas.Object).Add<ExpeditionRowClearParticles>();
        rowCoins.Play(coins, counter, row, share);
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        for (var i = 0; i < coinFlights.Count; i++) coinFlights[i].ParticleUpdate(timeVals);
    }

    /// <summary>Coins that come from nowhere on the table: the large button of the toolbar gives them out.</summary>
    void EarnFlyingCoins(CoinRewardSource source, int amount, Action? landed = null)
    {
        coinPurse.AddRewardedCoins(source, amount);
        Logic.HandleCoinsEarned();
        FlyCoins(coinPurse.CreateTransaction(amount), new(0, -Screen.Height / 2f, 0), landed);
    }

    KTRProgressionParticles AddCoinFlight()
    {
        // Nothing would arrive where the counter was.
        if (coinFlights.Count == 0) KTRUIManager.instance.onScreenSizeChanged.Subscribe(_ => LandCoins());
        var flight = CoinWidgets.AddCoinFlight(KTRUIManager.instance.overlayCanvas.Object);
        flight.hitSound = AudioManager.gameHooks.expeditionCoinsAdded;
        coinFlights.Add(flight);
        return flight;
    }

    void LandCoins()
    {
        foreach (var flight in coinFlights.ToArray()) flight.Shutdown(cancelledEarly: true);
    }
}
