using Gildrun.CardGame;

namespace Gildrun.Game;

/// <summary>Golden suits that burst from the places of a cleared row, more of them with every row.</summary>
public sealed class RowClearEffects : Component
{
    /// <summary>From weak to strong.</summary>
    public const int Levels = 6;

    const int FewestSuits = 3;
    const int SuitsPerLevel = 2;
    const int PreparedBursts = 2;

    // In the order of the cards' suits.
    static readonly string[] suits = ["spade", "diamond", "club", "heart"];

    readonly List<(KTREngineParticles Burst, Transform Anchor)> playing = [];
    KTREngineParticleQueue[] queues = [];
    int nextSuit;

    /// <summary>Bursts from each of these places at once; the size is that of a card.</summary>
    public void Play(IEnumerable<Transform> anchors, int level, float cardHeight)
    {
        foreach (var anchor in anchors) Burst(nextSuit++ % queues.Length, anchor, FewestSuits + level * SuitsPerLevel);
        UpdateParticlePositions(cardHeight);
    }

    /// <summary>Keeps what still flies where its row lies now.</summary>
    public void UpdateParticlePositions(float cardHeight)
    {
        foreach (var (burst, anchor) in playing)
        {
            if (!anchor.Exists()) continue;

            burst.Transform.Position = anchor.Position with { Z = 0 };
            burst.SetScale(cardHeight);
        }
    }

    protected override void OnCreated()
    {
        queues = [.. suits.Select(suit => new KTREngineParticleQueue(TemplateFor(suit), Object))];
        foreach (var queue in queues) queue.InitializeCacheAndPrewarm(PreparedBursts);
    }

    void Burst(int suit, Transform anchor, int particles)
    {
        var queue = queues[suit];
        var burst = queue.Fetch();
        playing.Add((burst, anchor));
        burst.onParticlesEnded = () =>
        {
            playing.RemoveAll(other => other.Burst == burst);
            queue.Release(burst);
        };
        burst.managedParticleSystems[0].Emit(particles);
    }

    // Sizes and speeds are card heights.
    static Template<KTREngineParticles> TemplateFor(string suit) => Template.ForWorld<KTREngineParticles>("Burst " + suit, burst =>
    {
        burst.managedParticleSystems =
        [
            burst.Object.AddWorldParticles(Resources.Load<Texture>($"Images/Cards/suits/{suit}_gold")!, static particles =>
            {
                (particles.Shape, particles.Radius, particles.Gravity) = (ParticleShape.Circle, 0.25f, 0.8f);
                (particles.StartSize, particles.StartSpeed, particles.Lifetime) = (new(0.1f, 0.2f), new(0.5f, 1.5f), new(0.7f, 1.3f));
            }),
        ];
    });
}
