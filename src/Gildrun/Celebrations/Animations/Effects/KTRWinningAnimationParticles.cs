using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>Shows an effect of particles in place of the cards, until the last of them has gone out.</summary>
public sealed class KTRWinningAnimationParticles : KTRWinningAnimationBase
{
    readonly Template<Particles> effect;
    readonly float duration, cancelDuration;
    Particles? instantiatedParticles;
    Particles[] systems = [];
    KTRCountdownTimer? cancelTimer;

    /// <param name="effect">
    /// Sizes and speeds are shares of the playfield's shorter side, and so are places, except those right below the effect: there x is a
    /// share of the width, and y of the height.
    /// </param>
    /// <param name="cancelDuration">How long its particles live on when it must end early.</param>
    public KTRWinningAnimationParticles(Template<Particles> effect, float duration, float cancelDuration)
    {
        (this.effect, this.duration, this.cancelDuration) = (effect, duration, cancelDuration);
        // It hides no word.
        ignoreAnimationDelay = true;
    }

    public override float GetDuration() => duration;
    public override float GetCancelDuration() => cancelDuration;

    public override void StartSequence(Action? onComplete)
    {
        if (isRunning) return;

        base.StartSequence(onComplete);
        isRunning = true;
        SetAllCardsVisibility(false);
        StartAnimationTimer(duration);
        instantiatedParticles = effect.Copy(deck.Object.Parent);
        instantiatedParticles.Object.SetLayerOfTree(layer);
        instantiatedParticles.Transform.Position = new(playfieldRect.Center, 0);
        systems = [.. instantiatedParticles.Object.AllInChildren<Particles>()];
        foreach (var particles in systems) Fit(particles);
        instantiatedParticles.Play();
    }

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (isRunning && !Array.Exists(systems, static particles => particles.IsAlive)) Cleanup(performCallback: true);
    }

    public override void CancelSequence(bool performCallback, bool immediate)
    {
        if (immediate || !instantiatedParticles.Exists())
        {
            Cleanup(performCallback);
            return;
        }
        instantiatedParticles.Stop();
        cancelTimer?.Stop();
        cancelTimer = KTRTimerManager.instance.StartCountdownTimer(cancelDuration, _ => Cleanup(performCallback));
    }

    protected override void Cleanup(bool performCallback)
    {
        cancelTimer?.Stop();
        cancelTimer = null;
        if (instantiatedParticles.Exists()) instantiatedParticles.Object.Destroy();
        (instantiatedParticles, systems) = (null, []);
        base.Cleanup(performCallback);
    }

    void Fit(Particles particles)
    {
        if (particles == instantiatedParticles) return;

        var place = particles.Transform;
        place.LocalScale *= MathF.Min(playfieldRect.Width, playfieldRect.Height);
        if (place.Parent == instantiatedParticles!.Transform) place.LocalPosition *= new Vector3(playfieldRect.Size, 1);
    }
}
