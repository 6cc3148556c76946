/*
 * Provides a short film as a resource, made of a clip and a scene built by code. The clip finds
 * its pictures by name, so the names given in Build must match those in Provide, and both loops
 * must run over the same number of leaves.
 */
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>A fox looks out while leaves fall.</summary>
static class TrialFilm
{
    public const string Path = "Films/Leaves";

    const float Length = 6;
    const float Width = 640, Height = 960;
    const int Leaves = 12;

    public static void Provide() => Resources.Provide(Path, static () =>
    {
        var clip = new Clip("Leaves", Length)
            .MoveAnchored("Fox", new(new(0, 0), new(Length, 0)), new(new(0, -Height), new(1.5f, -60), new(Length, -40)));
        for (var i = 0; i < Leaves; i++)
        {
            // Seven and twelve share no divisor, so each leaf gets a column of its own while
            // neighbours in time fall far apart: leaf 0 starts at -320, leaf 1 at about 53, leaf 2
            // at about -213.
            var (x, start) = ((i * 7 % Leaves - Leaves / 2f) * Width / Leaves, i * 0.35f);
            clip.MoveAnchored($"Leaf {i}", new(new(start, x), new(start + 3, x + 90)), new(new(start, Height * 0.6f), new(start + 3, -Height * 0.6f)))
                .Turn($"Leaf {i}", new(new(start, 0), new(start + 3, 300)));
        }
        return new Film(new(Width, Height), clip, Build);
    });

    static void Build(SceneObject screen)
    {
        var ground = screen.AddCover("Ground", Resources.Load<Sprite>("Images/Interface/backgrounds/autumn"));
        ground.IsCropped = true;
        screen.AddPicture(Resources.Load<Sprite>("Images/People/p13"), 420, 420).Object.Name = "Fox";
        for (var i = 0; i < Leaves; i++) screen.AddPicture(Resources.Load<Sprite>($"Images/Occasions/leaf-{i % 6 + 1}"), 90, 90).Object.Name = $"Leaf {i}";
    }
}
