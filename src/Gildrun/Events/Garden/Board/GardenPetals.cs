/*
 * Throws petals in five colours from one particle system, which OnCreated sets up and Scatter
 * uses. With reduced animations Scatter does nothing.
 */
using Gildrun.CardGame;
using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>Petals of all colours that whirl up and sink.</summary>
sealed class GardenPetals : Component
{
    static readonly Color[] colors = [Color.FromHex("#F58FA9"), Color.FromHex("#FFD25E"), Color.White, Color.FromHex("#B892F0"), Color.FromHex("#FF8A5C")];

    Particles petals = null!;

    /// <param name="area">Over which they begin, in cells.</param>
    /// <param name="speed">Cells in a second.</param>
    public void Scatter(Vector2 area, int countOfEach, float speed)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) return;

        // Petals left from an earlier use of this component go first.
        petals.Clear();
        (petals.BoxSize, petals.StartSpeed) = (area, new(speed / 4, speed));
        foreach (var color in colors)
        {
            // The colour is changed between the emissions, so each one gets its own. A count of 24
            // gives 120 petals in total.
            petals.StartColor = color;
            petals.Emit(countOfEach);
        }
    }

    protected override void OnCreated() => petals = Object.AddWorldParticles(GardenPictures.Load("petal").Texture, static petals =>
    {
        petals.Shape = ParticleShape.Box;
        (petals.StartSize, petals.Lifetime) = (new(0.16f, 0.34f), new(0.9f, 2.2f));
        (petals.Drag, petals.Gravity, petals.MostSpin) = (1.6f, 0.7f, 260);
    });
}
