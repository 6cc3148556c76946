using BenchmarkDotNet.Attributes;
using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Game;
using SkiaSharp;

namespace Bench;

/// <summary>
/// Frames of each winning animation from its first to its last, beside bare Skia calls that draw 52 turning cards of the same
/// size over a background. An animation may take 1.5 times as long, and leaves no garbage in a frame in which nothing sets out.
/// </summary>
[MemoryDiagnoser]
[SimpleJob(warmupCount: 1, iterationCount: 3, invocationCount: 1)]
public class WinningAnimationFrames : GameFrames
{
    const int Cards = 52;

    // Until the notices of the day have gone.
    const float UntilQuiet = 5;

    readonly SKSamplingOptions smooth = new(SKFilterMode.Linear);
    SKImage table = null!, card = null!;
    GameLogic logic = null!;

    public static IEnumerable<string> Kinds => KTRWinningAnimationsList.Default.winningAnimationObjects.Select(static kind => kind.name);

    [ParamsSource(nameof(Kinds))]
    public string Kind { get; set; } = "";

    [GlobalSetup]
    public void Build()
    {
        StartGame();
        logic = GameManager.instance.gameLogic;
        while (logic.gameState == KTRGameLogic.State.Dealing) RunFor(0.05f);
        RunFor(UntilQuiet);
        var size = GameManager.instance.playfield.positioner.cardRect.Size;
        (table, card) = (Plain(Width, Height, SKColors.DarkGreen), Plain((int)size.X, (int)size.Y, SKColors.Ivory));
    }

    [IterationSetup(Target = nameof(Animation))]
    public void Begin()
    {
        logic.logicState.gameInProgress = false;
        logic.PlayWinningAnimation(KTRWinningAnimationsList.Default.Find(Kind)!);
    }

    [Benchmark(Baseline = true, OperationsPerInvoke = Frames)]
    public void BareSkia()
    {
        for (var frame = 0; frame < Frames; frame++)
        {
            var canvas = surface.Canvas;
            canvas.DrawImage(table, 0, 0, smooth);
            for (var i = 0; i < Cards; i++)
            {
                canvas.Save();
                canvas.Translate(70 + i % 13 * 95, 100 + i / 13 * 180);
                canvas.RotateDegrees(i * 7 + frame);
                canvas.DrawImage(card, -card.Width / 2f, -card.Height / 2f, smooth, smoothEdges);
                canvas.Restore();
            }
        }
    }

    [Benchmark(OperationsPerInvoke = Frames)]
    public void Animation()
    {
        for (var frame = 0; frame < Frames; frame++) RunFrame(1 / 60f);
    }

    void RunFor(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05f) RunFrame(0.05f);
    }

    static SKImage Plain(int width, int height, SKColor color)
    {
        using var drawn = SKSurface.Create(new SKImageInfo(width, height));
        drawn.Canvas.Clear(color);
        return drawn.Snapshot();
    }
}
