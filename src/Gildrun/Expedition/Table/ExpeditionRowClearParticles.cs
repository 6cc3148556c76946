/*
 * Sends the coins of a cleared row across the table to the currency counter and credits them on
 * arrival. Play takes pooled particles and spreads them along the row; each then goes through Fly,
 * and its Arrive pays a share into the transaction. The list of flying bursts is the shared state:
 * a burst leaves it through End, whether its last coin has landed, its counter has gone or the
 * screen has changed size.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Coins that burst out of a cleared row, and fly on to the counter.</summary>
public sealed class ExpeditionRowClearParticles : Component
{
    const float startDuration = 0.5f, endDuration = 0.7f, LongestDelay = 0.2f;
    const float BurstWidth = 900, BurstHeight = 170, travelPerpindicularOffset = 0.4f;
    const int particlesPerSound = 3;

    // From the first row to the last.
    const int FewestCoins = 6, MostCoins = 12;

    readonly List<Burst> flying = [];
    KTRPool<KTRProgressionParticle>? pool;

    sealed record Burst(CurrencyTransaction Coins, CurrencyDisplay Counter, List<KTRProgressionParticle> Particles);

    /// <param name="row">The middle of it, in pixels from the middle of the window.</param>
    /// <param name="share">How much of the table is clear, from 0 to 1.</param>
    public void Play(CurrencyTransaction coins, CurrencyDisplay counter, Vector3 row, float share)
    {
        pool ??= new(CreateParticle, release: static particle => particle.Object.Active = false);
        // Grows with the cleared share, but there are no more particles than coins: a share of 0.5
        // gives 9, yet only 4 when 4 coins are in flight.
        var count = Math.Min((int)float.Lerp(FewestCoins, MostCoins, share), coins.InFlight);
        var burst = new Burst(coins, counter, []);
        flying.Add(burst);
        // Whole coins only: 100 coins over 9 particles make 11 each, and the one left over has not
        // been added when End calls Complete.
        var worth = coins.InFlight / count;
        for (var i = 0; i < count; i++)
        {
            var particle = pool.Fetch();
            burst.Particles.Add(particle);
            particle.Object.Active = true;
            particle.Transform.Position = row with { Z = 0 };
            var start = particle.Transform.LocalPosition;
            // Puts each particle in the middle of its own slice of the width: with 6 of them, x
            // runs from -375 to 375 in steps of 150.
            var place = start + new Vector3(BurstWidth * ((i + 0.5f) / count - 0.5f), Dice.Next(-BurstHeight, BurstHeight), 0);
            var (delay, isHeard) = (Dice.Next(0, LongestDelay), i % particlesPerSound == 0);
            particle.Transform.MoveTo(place, startDuration, Easing.CubeOut, delay, then: () => Fly(burst, particle, worth, delay, isHeard));
        }
    }

    protected override void OnCreated() => KTRUIManager.instance.onScreenSizeChanged.Subscribe(LandAll);

    // Nothing would arrive where the counter was.
    void LandAll(KTRLayout layout)
    {
        // End removes from the list, so the loop walks a copy.
        foreach (var burst in flying.ToArray()) End(burst);
    }

    void Fly(Burst burst, KTRProgressionParticle particle, int worth, float delay, bool isHeard)
    {
        if (!burst.Counter.Exists())
        {
            End(burst);
            return;
        }
        var (start, end) = (particle.Transform.LocalPosition, Transform.ToLocal(burst.Counter.currencyIcon.Transform.Position) with { Z = 0 });
        // At right angles to the path and as long as it, then scaled, so the curve's middle point
        // moves aside by at most 0.4 of the distance.
        var aside = new Vector3(end.Y - start.Y, start.X - end.X, 0) * Dice.Next(-travelPerpindicularOffset, travelPerpindicularOffset);
        new KTRBezierCurvePositionTweener(new(start, (start + end) / 2 + aside, end), particle.Transform, new(endDuration, delay, Easing.CubeIn, Arrive)).Start();

        void Arrive()
        {
            Release(burst, particle);
            burst.Coins.AddCurrency(worth);
            if (burst.Counter.Exists()) burst.Counter.CurrencyPulseAnimation();
            if (isHeard) AudioManager.gameHooks.expeditionCoinsAdded.Play();
            if (burst.Particles.Count > 0) return;

            AudioManager.gameHooks.expeditionCoinsDone.Play();
            End(burst);
        }
    }

    void End(Burst burst)
    {
        // A burst that has already ended is no longer in the list, so its transaction is completed
        // here only once.
        if (!flying.Remove(burst)) return;

        while (burst.Particles is [.., var last]) Release(burst, last);
        burst.Coins.Complete();
    }

    void Release(Burst burst, KTRProgressionParticle particle)
    {
        burst.Particles.Remove(particle);
        // Tweens must go before the particle returns to the pool, or an old one would move it in
        // its next burst.
        KTRTweenManager.instance.RemoveTweenersForTarget(particle.Transform);
        pool!.Return(particle);
    }

    KTRProgressionParticle CreateParticle()
    {
        var particle = CoinWidgets.FlyingCoin.Copy(Object);
        particle.Object.Active = false;
        return particle;
    }
}
