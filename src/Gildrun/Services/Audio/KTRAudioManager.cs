using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>Plays hooks on pooled sources and lets go of sounds that have not been heard for a while.</summary>
public abstract partial class KTRAudioManager : KTRSingletonManagerBehaviour<KTRAudioManager>
{
    /// <summary>Seconds after which the data of an unheard sound is unloaded.</summary>
    public float audioUnloadTimeoutDuration = 5;

    KTRPool<SoundSource> audioSourcePool = null!;
    readonly List<KTRAudioRequest> requestsToAdd = [];
    readonly List<KTRAudioRequest> activeRequests = [];
    readonly List<KTRAudioRequest> requestsToRemove = [];
    readonly Dictionary<KTRAudioHook, List<KTRAudioRequest>> hookRequests = [];
    readonly Dictionary<KTRAudioHook, float> pendingTimeouts = [];
    readonly List<KTRAudioHook> pendingTimeoutKeys = [];

    public abstract KTRCoreAudioHooks coreAudioHooks { get; }

    /// <summary>Nothing sounds while the game is loading.</summary>
    public static bool IsWaiting { get; set; }

    /// <summary>Whether a sound that is played now would be heard.</summary>
    public bool isAudioEnabled => KTRUserSettings.Current.isAudioEnabled && !IsWaiting;

    protected override void OnCreated()
    {
        base.OnCreated();
        audioSourcePool = new(() => Object.Add<SoundSource>(), static source => source.DestroyNow(), Clean, Clean);
    }

    /// <summary>
    /// Plays a hook. Where nothing can be heard the completion runs at once, so that whoever waits for the sound goes on.
    /// </summary>
    public KTRAudioRequest? PlayAudioHook(KTRAudioHook? audioHookToPlay, Action? onComplete, float delay, int numTimesToPlay, float pitch)
    {
        if (!isAudioEnabled || audioHookToPlay?.clip is null)
        {
            onComplete?.Invoke();
            return null;
        }
        KeepLoaded(audioHookToPlay);
        var request = new KTRAudioRequest(
            audioHookToPlay, audioSourcePool.Fetch(), numTimesToPlay, onComplete, delay, pitch);
        RequestsOf(audioHookToPlay).Add(request);
        requestsToAdd.Add(request);
        if (request.remainingDelay <= 0) DoPlayRequest(request);
        return request;
    }

    public void PreloadAudioHook(KTRAudioHook hook, bool loadIfSoundDisabled)
    {
        if (isAudioEnabled || loadIfSoundDisabled) hook.LoadClip();
    }

    public void UnloadAudioHook(KTRAudioHook? hookToUnload) => hookToUnload?.UnloadClip();

    /// <summary>Plays the next of several hooks in an order that is shuffled and remembered.</summary>
    public KTRAudioRequest? PlayNextRandomAudioHook(
        KTRAudioHook[] audioHookArray, bool reshuffleOnRestart, Action? onComplete = null, float delay = 0, int numTimesToPlay = 1) =>
        PlayAudioHook(audioHookArray.GetNextRandomElement(reshuffleOnRestart), onComplete, delay, numTimesToPlay, 1);

    public virtual void StopRequest(KTRAudioRequest? requestToStop, bool callComplete)
    {
        if (requestToStop is null) return;

        requestToStop.usedAudioSource.OrNull()?.Stop();
        OnRequestCompleted(requestToStop, callComplete);
    }

    public virtual void StopRequestsForAudioHook(KTRAudioHook hookToStop, bool callComplete)
    {
        foreach (var request in (KTRAudioRequest[])[.. requestsToAdd, .. activeRequests])
            if (request.requestedHook == hookToStop) StopRequest(request, callComplete);
    }

    public virtual void StopAllAudio(bool callComplete)
    {
        foreach (var request in (KTRAudioRequest[])[.. requestsToAdd, .. activeRequests]) StopRequest(request, callComplete);
    }

    protected virtual void DoPlayRequest(KTRAudioRequest requestToPlay)
    {
        var source = requestToPlay.usedAudioSource!;
        requestToPlay.requestedHook!.LoadClip();
        source.Clip = requestToPlay.requestedHook.clip;
        source.Loop = requestToPlay.timesToPlay is KTRAudioRequest.INFINITE_LOOP or > 1;
        if (requestToPlay.timesToPlay > 1)
        {
            // Looping ends in the middle of the last round. A higher pitch makes every round shorter.
            var roundLength = (source.Clip.OrNull()?.Length ?? 0) / requestToPlay.pitch;
            requestToPlay.timeRemainingUntilLoopClear = roundLength * (requestToPlay.timesToPlay - 0.5f);
        }
        // A window and what it shows may have the same sound: twice at once it would only be louder.
        source.Volume = IsBeginning(source.Clip) ? 0 : 1;
        source.Pitch = requestToPlay.pitch;
        source.Play();
    }

    bool IsBeginning(SoundClip? clip)
    {
        foreach (var others in (ReadOnlySpan<List<KTRAudioRequest>>)[requestsToAdd, activeRequests])
            foreach (var other in others)
                if (other.usedAudioSource is { IsPlaying: true, Position: 0, Volume: > 0 } source && source.Clip == clip) return true;
        return false;
    }

    protected virtual void OnRequestCompleted(KTRAudioRequest completedRequest, bool callComplete)
    {
        if (completedRequest.requestedHook is not { } hook) return;

        var completion = callComplete ? completedRequest.onAudioHookPlayed : null;
        var others = RequestsOf(hook);
        others.Remove(completedRequest);
        if (others.Count == 0 && !hook.keepInMemory)
        {
            pendingTimeouts[hook] = 0;
            RebuildTimeoutKeys();
        }
        audioSourcePool.Return(completedRequest.usedAudioSource!);
        completedRequest.Dispose();
        requestsToRemove.Add(completedRequest);
        // Last: it may stop all sounds, or fail.
        completion.InvokeNullCheck();
    }

    void KeepLoaded(KTRAudioHook hook)
    {
        if (pendingTimeouts.Remove(hook)) RebuildTimeoutKeys();
    }

    void RebuildTimeoutKeys()
    {
        pendingTimeoutKeys.Clear();
        pendingTimeoutKeys.AddRange(pendingTimeouts.Keys);
    }

    List<KTRAudioRequest> RequestsOf(KTRAudioHook hook)
    {
        if (!hookRequests.TryGetValue(hook, out var requests)) hookRequests[hook] = requests = [];
        return requests;
    }

    static void Clean(SoundSource source)
    {
        source.Stop();
        source.Clip = null;
        source.Volume = 1;
        source.Pitch = 1;
        source.Loop = false;
    }
}
