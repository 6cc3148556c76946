namespace Gildrun.Game;

/// <summary>Particles of several kinds that play as one effect, and tell when the last of them has gone.</summary>
public sealed class KTREngineParticles : Component, IEachFrame
{
    float lastScale = 1;
    bool wasAlive;

    public Particles[] managedParticleSystems = [];

    /// <summary>Once for each time that it was played.</summary>
    public Action? onParticlesEnded { get; set; }

    /// <summary>Lets them make ready what they need, so that their first burst costs no frame.</summary>
    public void PrewarmParticles()
    {
        foreach (var particles in managedParticleSystems) particles.Advance(0);
    }

    /// <summary>In proportion to the size that it was made with.</summary>
    public void SetScale(float scale)
    {
        if (scale == lastScale) return;

        foreach (var particles in managedParticleSystems) particles.Transform.LocalScale *= scale / lastScale;
        lastScale = scale;
    }

    public void EachFrame()
    {
        var isAlive = false;
        foreach (var particles in managedParticleSystems) isAlive |= particles.IsAlive;
        var hasEnded = wasAlive && !isAlive;
        wasAlive = isAlive;
        if (hasEnded) onParticlesEnded?.Invoke();
    }
}
