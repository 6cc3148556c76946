using Gildrun.Celebrations;

namespace Gildrun.Trial;

/// <summary>A winning animation to begin with, for those who try one: "--win PathZ".</summary>
static class TrialWin
{
    public static IEnumerable<string> Names => KTRWinningAnimationsList.Default.winningAnimationObjects.Select(static kind => kind.name);

    public static KTRWinningAnimationObject? Wanted => App.Arguments["win"] is { } name ? Find(name) : null;

    public static KTRWinningAnimationObject? Find(string name) => KTRWinningAnimationsList.Default.Find(name);
}
