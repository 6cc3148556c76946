/*
 * Measures a frame of the garden's celebration against a loop of direct Skia calls, and the time
 * it takes to open the garden. Build only starts the game, while Open goes on to show the garden,
 * plant a fixed drawing and prepare the pictures for the bare loop. Begin resets the garden and
 * starts the celebration before each of its iterations; Leave closes the garden after each
 * FirstPicture, so that the next one opens it anew.
 */
using BenchmarkDotNet.Attributes;
using Gildrun.Events;
using Gildrun.MiniGames;
using SkiaSharp;

namespace Bench;

/// <summary>
/// Frames of the largest garden while it bursts into bloom, beside bare Skia calls that draw the same pictures, of which those that
/// grow are stretched. A frame may take 1.5 times as long. Opening the garden may take a tenth of a second, until its first picture is there.
/// </summary>
[MemoryDiagnoser]
[SimpleJob(warmupCount: 1, iterationCount: 5, invocationCount: 1)]
public class GardenFrames : GameFrames
{
    const int Side = 8;

    /// <summary>
    /// Eight rows of eight marks, to agree with Side, by which BareSkia lays out its own grid.
    /// </summary>
    const string Drawing =
        """
        S S d L L p D D
        S S v c p d D D
        G G G ─ ─ K K K
        d p U U F F c v
        v c M M L L d p
        V V V ─ ─ B B B
        H H p d v c P P
        H H c U U d P P
        """;

    readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    readonly KTRRoyalGardenMiniGameData garden = new();
    SKImage ground = null!, cell = null!, flower = null!, hedge = null!;
    int pixelsPerCell;

    static KTRRoyalGardenEventsManager Manager => KTRRoyalGardenEventsManager.instance;
    /// <summary>
    /// Works only while the garden is the active mini-game, so Open asks for it after FirstPicture.
    /// </summary>
    static KTRRoyalGardenScreen Screen => ((KTRRoyalGardenMiniGame)KTRMiniGameManager.instance.activeGame!).gameScreen!;

    [GlobalSetup]
    public void Build()
    {
        StartGame();
        Manager.AttemptToBeginFirstTimeHelp();
        for (var i = 0; i < 100; i++) RunFrame(0.05f);
    }

    /// <summary>
    /// A setup with targets replaces the general one for these two benchmarks, which is why it
    /// calls Build itself.
    /// </summary>
    [GlobalSetup(Targets = [nameof(BareSkia), nameof(Celebration)])]
    public void Open()
    {
        Build();
        FirstPicture();
        for (var i = 0; i < 20; i++) RunFrame(0.05f);
        // The garden without what stands around it.
        Screen.uiController.currentlyDisplayedElement.Object.Active = false;
        new KTRRoyalGardenLevelData(GildrunGardens.Definition, Drawing).PlantIn(garden);
        Screen.ShowOnBoard(garden);
        // Whole pixels, so that the pictures are made at just the size at which DrawCell sets them
        // side by side.
        pixelsPerCell = (int)Screen.currentLayoutValues.pixelsPerCell;
        (ground, cell, flower, hedge) = (Draw("ground-1", Width), Draw("cell-watered", pixelsPerCell), Draw("flower-daisy", pixelsPerCell), Draw("edge-up", pixelsPerCell));
    }

    [IterationSetup(Target = nameof(Celebration))]
    public void Begin()
    {
        garden.revealedSpots.FillArrayWithValue(false);
        Screen.gardenBoardView.SyncBoard(garden);
        Screen.gardenBoardView.Celebrate(static () => { }, static () => { }, static () => { });
    }

    [IterationCleanup(Target = nameof(FirstPicture))]
    public void Leave()
    {
        Manager.HandleGardenViewDismissed();
        for (var i = 0; i < 40; i++) RunFrame(0.05f);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void BareSkia()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            // The ground is a square of 1280, so it starts at -240 and loses as much above as
            // below.
            surface.Canvas.DrawImage(ground, 0, (Height - Width) / 2f, SKSamplingOptions.Default);
            for (var i = 0; i < Side * Side; i++) DrawCell(cell, i % Side, i / Side);
            for (var i = 0; i < Side * Side; i++)
            {
                // Grows from 0.90 to 1.09 of a cell over 20 frames, then starts again, so nearly
                // every frame has to stretch the flower.
                var size = pixelsPerCell * (0.9f + frame % 20 * 0.01f);
                surface.Canvas.DrawImage(flower, SKRect.Create(300 + i % Side * pixelsPerCell, 60 + i / Side * pixelsPerCell, size, size), smooth, smoothEdges);
            }
            // Runs to Side inclusive, as eight cells have nine edges. That makes 36 hedges a
            // frame, with each corner drawn twice.
            for (var i = 0; i <= Side; i++)
                foreach (var (x, y) in (ReadOnlySpan<(int, int)>)[(i, 0), (i, Side), (0, i), (Side, i)]) DrawCell(hedge, x, y);
        }
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Celebration()
    {
        for (var frame = 0; frame < Frames; frame++) RunFrame(1 / 60f);
    }

    [Benchmark]
    public void FirstPicture()
    {
        Manager.ShowRoyalGardenScreen("Bench");
        RunFrame(1 / 60f);
    }

    void DrawCell(SKImage picture, int column, int row) =>
        surface.Canvas.DrawImage(picture, 300 + column * pixelsPerCell, 60 + row * pixelsPerCell, SKSamplingOptions.Default, smoothEdges);

    static SKImage Draw(string name, int size) => Draw($"Garden/{name}", size, size);
}
