/*
 * Lends out copies of a particle effect from a pool and takes them back when they have ended. A
 * copy is active only while it is lent.
 */
using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>Copies of one effect, made ahead of need and used again.</summary>
public sealed class KTREngineParticleQueue
{
    readonly KTRPool<KTREngineParticles> particlePool;

    public KTREngineParticleQueue(Template<KTREngineParticles> sourceParticles, SceneObject parent) => particlePool = new(
        () =>
        {
            var particles = sourceParticles.Copy(parent);
            particles.Object.Active = false;
            return particles;
        },
        fetch: particles =>
        {
            particles.Object.Active = true;
            // This makes a copy return by itself. Whoever sets another callback after Fetch, as
            // RowClearEffects does, must call Release there.
            particles.onParticlesEnded = () => Release(particles);
        },
        release: static particles =>
        {
            particles.Object.Active = false;
            // Dropped so that a resting copy can't be returned a second time.
            particles.onParticlesEnded = null;
        });

    public void InitializeCacheAndPrewarm(int numSystemsToCache)
    {
        // Adds only what is lacking: with a Count of 0 a wish for 2 adds two, with 3 it adds none.
        particlePool.Prepopulate(Math.Max(0, numSystemsToCache - particlePool.Count));
        particlePool.PerformOnEach(static particles => particles.PrewarmParticles());
    }

    /// <summary>It returns by itself when it has ended.</summary>
    public KTREngineParticles Fetch() => particlePool.Fetch();
    public void Release(KTREngineParticles particles) => particlePool.Return(particles);
}
