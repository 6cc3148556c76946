/*
 * Checks that the particle effect for a cleared row removes its particles when it is done, and
 * serves the next row with the scene objects it already has.
 */
using Gildrun.Game;

namespace Gildrun.Tests.Game;

public sealed class RowClearTests : IDisposable
{
    readonly GameStage stage = new(320, 200);

    [Fact]
    public void Bursts_end_by_themselves_and_serve_again()
    {
        stage.FinishDeal();
        var effects = GameManager.instance.gameLogic.rowClearEffects;
        var places = GameManager.instance.playfield.tableauRows[^1].Select(static place => place.Transform).ToArray();

        effects.Play(places, level: 5, cardHeight: 2);
        stage.RunFrame();
        // Counted right after the first burst; the same count after the second means that Play
        // added no new objects.
        var made = effects.Object.Children.Count;
        Assert.Equal(places.Length, effects.Object.AllInChildren<KTREngineParticles>().Count());

        stage.RunFor(3);
        Assert.Empty(effects.Object.AllInChildren<KTREngineParticles>());
        effects.Play(places, level: 0, cardHeight: 1);
        Assert.Equal(made, effects.Object.Children.Count);
    }

    public void Dispose() => stage.Dispose();
}
