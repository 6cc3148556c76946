/*
 * Times the search for useful moves and a single undo in a real game without a visible window,
 * once for each layout, after Deal has run frames until the cards lie on the table.
 */
using BenchmarkDotNet.Attributes;
using Gildrun.CardGame;
using Gildrun.Game;

namespace Bench;

/// <summary>What the player must not notice: finding all useful moves of a full table, and taking a move back. A frame has 16 ms.</summary>
[MemoryDiagnoser]
public class PlayBenchmark
{
    Loop loop = null!;
    OffscreenHost host = null!;
    GameLogic logic = null!;

    [ParamsAllValues]
    public GildrunPlayfield.Layouts Layout { get; set; }

    [GlobalSetup]
    public void Deal()
    {
        Folders.Data = Directory.CreateTempSubdirectory("bench").FullName;
        host = new(1280, 800);
        loop = new(host, new());
        MainScene.Start(RunFrame);
        logic = GameManager.instance.gameLogic;
        logic.DealNewRandomGame((int)Layout, 1);
        while (logic.gameState == KTRGameLogic.State.Dealing) RunFrame();
    }

    [GlobalCleanup]
    public void Tidy() => Directory.Delete(Folders.Data, recursive: true);

    [Benchmark]
    public int FindUsefulMoves()
    {
        // Emptied first, so that each call has to search again and doesn't count moves found
        // before.
        logic.hintManager.ClearUsefulMovesList();
        return logic.hintManager.GetUsefulMovesList().Count;
    }

    /// <summary>
    /// Gives Undo a move to take back. The 20 frames pass one second of game time, so that the draw
    /// can play out before the measurement.
    /// </summary>
    [IterationSetup(Target = nameof(Undo))]
    public void Draw()
    {
        logic.OnMoveStockButtonPressed();
        for (var i = 0; i < 20; i++) RunFrame();
    }

    [Benchmark]
    public void Undo() => logic.PerformUndo();

    void RunFrame()
    {
        host.Advance(0.05f);
        loop.RunFrame();
    }
}
