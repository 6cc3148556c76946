/*
 * Times one update of a tween manager that moves 500 objects at once, with no game or window
 * around it.
 */
using BenchmarkDotNet.Attributes;
using Gildrun.Services;

namespace Bench;

/// <summary>One frame of many cards on their way. It may take 0.2 ms and allocate nothing.</summary>
[MemoryDiagnoser]
public class TweenBenchmark
{
    const int Tweens = 500;
    const float Frame = 1 / 60f;

    readonly KTRTweenManager manager = new SceneObject("Tweens").Add<KTRTweenManager>();

    [GlobalSetup]
    public void Start()
    {
        for (var i = 0; i < Tweens; i++)
        {
            var card = new SceneObject($"Card {i}").Transform;
            // Back and forth without end, so that all tweens still run however many updates are
            // measured.
            new KTRPositionTweener(default, new(i, 100, 0), card, new(1, Easing: KTRTweenerBase.TweenEasing.CubeOut, Style: KTRTweenerBase.PlayStyle.PingPong)).Start();
        }
        // The first update after the start stays out of the measurement.
        manager.DoUpdate(new(Frame, Frame));
    }

    [Benchmark]
    public void Advance() => manager.DoUpdate(new(Frame, Frame));
}
