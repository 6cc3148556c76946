using BenchmarkDotNet.Attributes;
using Gildrun.Events;
using Gildrun.Maps;
using Gildrun.Screens;
using SkiaSharp;

namespace Bench;

/// <summary>
/// Frames of a map that the wheel moves through all its levels, and of the way on to the next one, beside bare Skia calls that draw
/// as many pictures of the same size. A frame may take five times as long: it also has numbers, comes from the whole game, and makes
/// new pieces of the map.
/// </summary>
[MemoryDiagnoser]
[SimpleJob(warmupCount: 1, iterationCount: 5, invocationCount: 1)]
public class LevelMapFrames : GameFrames
{
    const int Levels = 50;

    KTREventsHubSagaMapWorldSpaceController map = null!;
    SKImage middle = null!, side = null!, place = null!, dot = null!;
    int direction = 1;

    [GlobalSetup]
    public void Build()
    {
        StartGame();
        map = new SceneObject("Map").Add<KTREventsHubSagaMapWorldSpaceController>();
        map.Configure(new() { scenery = MapScenery.Winter, totalNumLevels = Levels }, 1, static _ => { });
        var screen = UIManager.instance.InstantiateMultiLayoutUI<KTREventsHubSagaMapScreenController>();
        screen.Configure(map, "Bench", "Bench");
        UIManager.instance.ShowView(screen);
        for (var i = 0; i < 200; i++) RunFrame(0.05f);
        // The map without its bars.
        screen.currentlyDisplayedElement.Object.Active = false;
        host.Send(HostEvent.Move(Width / 2, Height / 2));
        // As large as the game draws them in this window.
        (middle, side) = (Draw("Maps/winter/element-1", 684, 513), Draw("Maps/winter/side-1", 342, 513));
        (place, dot) = (Draw("Maps/parts/place-won", 86, 86), Draw("Maps/parts/path-dot-filled", 21, 21));
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void BareSkia()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            for (var y = frame * 7 % 513 - 513; y < Height; y += 513)
            {
                surface.Canvas.DrawImage(side, (Width - 684) / 2 - 342, y, SKSamplingOptions.Default);
                surface.Canvas.DrawImage(middle, (Width - 684) / 2, y, SKSamplingOptions.Default);
                surface.Canvas.DrawImage(side, (Width + 684) / 2, y, SKSamplingOptions.Default);
                for (var i = 0; i < 3; i++) surface.Canvas.DrawImage(place, 500 + i * 100, y + i * 171, SKSamplingOptions.Default, smoothEdges);
                for (var i = 0; i < 18; i++) surface.Canvas.DrawImage(dot, 500 + i * 14, y + i * 28, SKSamplingOptions.Default, smoothEdges);
            }
        }
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Map()
    {
        direction = -direction;
        for (var frame = 0; frame < Frames; frame++)
        {
            if (frame % 6 == 0) host.Send(HostEvent.Scroll(0, -direction));
            RunFrame(1 / 60f);
        }
    }

    /// <summary>The marker walks on, and the next level opens.</summary>
    [Benchmark(OperationsPerInvoke = Frames)]
    public void Unlocking()
    {
        map.UpdateSagaMapCurrentLevel(map.currentDisplayedLevel + 1);
        map.PrepareTransitionToCurrentLevel();
        map.TransitionFromLastLevelToCurrentLevel(static () => { });
        for (var frame = 0; frame < Frames; frame++) RunFrame(1 / 60f);
    }
}
