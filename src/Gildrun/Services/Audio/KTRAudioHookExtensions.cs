/*
 * Passes the call on to the hook; for a null hook it returns null without running onComplete.
 */
namespace Gildrun.Services;

/// <summary>For hooks that may be missing.</summary>
public static class KTRAudioHookExtensions
{
    public static KTRAudioRequest? PlayNullCheck(
        this KTRAudioHook? hook, Action? onComplete = null, float delay = 0, int numTimesToPlay = 1, float pitch = 1) =>
        hook?.Play(onComplete, delay, numTimesToPlay, pitch);
}
