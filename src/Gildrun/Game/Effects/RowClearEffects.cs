namespace Gildrun.Game;

/// <summary>Golden suits that burst from the places of a cleared row, more of them with every row.</summary>
public sealed class RowClearEffects : Component
{
    /// <summary>From weak to strong.</summary>
    public const int Levels = 6;

    const int FewestSuits = 3;
    const int SuitsPerLevel = 2;

    static readonly string[] suits = ["spade", "diamond", "club", "heart"];

    // Each one is used again when its last suit has gone.
    readonly List<Burst> bursts = [];

    /// <summary>Bursts from each of these places at once; the size is that of a card.</summary>
    public void Play(IEnumerable<Transform> anchors, int level, float cardHeight)
    {
        foreach (var anchor in anchors)
        {
            var burst = bursts.Find(static burst => !burst.Particles.IsAlive) ?? AddBurst();
            burst.Anchor = anchor;
            burst.Follow(cardHeight);
            burst.Particles.Emit(FewestSuits + level * SuitsPerLevel);
        }
    }

    /// <summary>Keeps what still flies where its row lies now.</summary>
    public void UpdateParticlePositions(float cardHeight)
    {
        foreach (var burst in bursts) burst.Follow(cardHeight);
    }

    // Sizes and speeds are card heights.
    Burst AddBurst()
    {
        var suit = suits[bursts.Count % suits.Length];
        var holder = new SceneObject("Burst " + suit, Object);
        holder.Add<ParticleRenderer>(renderer =>
            renderer.Material = new(ShaderProgram.Particle) { Texture = Resources.Load<Texture>($"Images/Cards/suits/{suit}_gold") });
        var burst = new Burst(holder.Add<Particles>(particles =>
        {
            (particles.Shape, particles.Radius, particles.Gravity) = (ParticleShape.Circle, 0.25f, 0.8f);
            (particles.StartSize, particles.StartSpeed, particles.Lifetime) = (new(0.1f, 0.2f), new(0.5f, 1.5f), new(0.7f, 1.3f));
            particles.ColorOverLife = [Color.White, Color.White, Color.White.WithAlpha(0)];
        }));
        bursts.Add(burst);
        return burst;
    }

    sealed class Burst(Particles particles)
    {
        public Particles Particles => particles;
        public Transform? Anchor { get; set; }

        public void Follow(float cardHeight)
        {
            if (!Anchor.Exists()) return;

            particles.Transform.Position = Anchor.Position with { Z = 0 };
            particles.Transform.LocalScale = new(cardHeight);
        }
    }
}
