using Gildrun.Events;
using Gildrun.MiniGames;

namespace Gildrun.Trial;

/// <summary>The memory game as "--show memory" plays it.</summary>
sealed class TrialMemoryGame : KTRMiniGameMemory
{
    protected override Sprite GetMemoryPointBrainImageSprite() => SteppedBadge.Load("lantern");
    protected override float GetMaxGameRectSizeRatio() => 0.92f;
}
