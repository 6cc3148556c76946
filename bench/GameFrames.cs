using BenchmarkDotNet.Attributes;
using Gildrun.Game;
using SkiaSharp;

namespace Bench;

/// <summary>The whole game in a window that nobody sees, for measurements of its frames.</summary>
public abstract class GameFrames
{
    protected const int Width = 1280, Height = 800;

    // Five seconds, as long as the celebration of a win may take.
    protected const int Frames = 300;

    protected readonly SKSurface surface = SKSurface.Create(new SKImageInfo(Width, Height));
    protected readonly SKPaint smoothEdges = new() { IsAntialias = true };
    protected OffscreenHost host = null!;
    Loop loop = null!;

    [GlobalCleanup]
    public void Tidy() => Directory.Delete(Folders.Data, recursive: true);

    protected void StartGame()
    {
        Folders.Data = Directory.CreateTempSubdirectory("bench").FullName;
        host = new(Width, Height);
        loop = new(host, new());
        MainScene.Start(() => RunFrame(0.05f));
        // Whoever has played before sees no rules over the cards.
        GameManager.instance.gameLogic.stats.UpdateGameStartedStatistics();
    }

    protected void RunFrame(float seconds)
    {
        host.Advance(seconds);
        loop.RunFrame();
    }

    protected static SKImage Draw(string name, int width, int height) =>
        SKImage.FromEncodedData(Texture.FromSvg(Resources.LoadBytes($"Images/{name}.svg"), width, height).EncodePng()).ToRasterImage(ensurePixelData: true);
}
