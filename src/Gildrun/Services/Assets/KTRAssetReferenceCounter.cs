using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Shares loaded things by their keys. What nobody holds any more goes a moment later, unless someone asks for it again.
/// </summary>
public sealed class KTRAssetReferenceCounter(Action<object> destroy)
{
    sealed class Reference(object asset)
    {
        public object Asset => asset;
        public int Count { get; set; }
        public double DestroyAt { get; set; }
    }

    /// <summary>A screen that opens may take over what the one before has just let go.</summary>
    const float TimeBeforeDestruction = 0.1f;

    readonly Dictionary<string, Reference> references = [];

    public int Count => references.Count;

    /// <summary>Loads what is not there yet; null when there is nothing to load. What is there in another type gives an empty hand.</summary>
    public KTRAsset<T>? Load<T>(string key, Func<object?> load) where T : class
    {
        if (!references.TryGetValue(key, out var reference) || !reference.Asset.Exists())
        {
            if (load() is not { } asset) return null;
            references[key] = reference = new(asset);
        }
        reference.Count++;
        return new(reference.Asset as T, () => Release(key, reference));
    }

    void Release(string key, Reference reference)
    {
        if (--reference.Count > 0) return;

        reference.DestroyAt = Clock.RealTime + TimeBeforeDestruction;
        WaitToDestroy(key, reference);
    }

    void WaitToDestroy(string key, Reference reference) =>
        KTRTimerManager.instance.StartCountdownTimer((float)(reference.DestroyAt - Clock.RealTime), _ => DestroyIfUnused(key, reference));

    void DestroyIfUnused(string key, Reference reference)
    {
        if (reference.Count > 0 || references.GetValueOrDefault(key) != reference) return;
        if (Clock.RealTime < reference.DestroyAt)
        {
            // Released again meanwhile, or within a frame: timers count whole frames, and so come early.
            WaitToDestroy(key, reference);
            return;
        }

        references.Remove(key);
        destroy(reference.Asset);
    }
}
