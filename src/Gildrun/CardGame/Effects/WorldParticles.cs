namespace Gildrun.CardGame;

/// <summary>Small pictures that fly about in the world, and fade at the end of their lives.</summary>
static class WorldParticles
{
    static readonly Color[] fading = [Color.White, Color.White, Color.White.WithAlpha(0)];

    public static Particles AddWorldParticles(this SceneObject holder, Texture picture, Action<Particles> author)
    {
        holder.Add<ParticleRenderer>(renderer => renderer.Material = new(ShaderProgram.Particle) { Texture = picture });
        return holder.Add<Particles>(particles =>
        {
            particles.ColorOverLife = fading;
            author(particles);
        });
    }
}
