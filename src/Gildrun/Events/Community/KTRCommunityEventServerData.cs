using Gildrun.Core;

namespace Gildrun.Events;

/// <summary>What the server has told of an event.</summary>
public sealed class KTRCommunityEventServerData : KTRISaveable
{
    /// <summary>All wins of all players. It never falls.</summary>
    public int cachedCommunityProgress { get; set; }

    /// <summary>The total that the player has seen last.</summary>
    public int lastViewedCommunityProgress { get; private set; }

    public DateTime lastRequestTime { get; set; }

    public void DidViewLatestCommunityValue() => lastViewedCommunityProgress = cachedCommunityProgress;

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        cachedCommunityProgress = kept.Keep("ServerLastRecorded", cachedCommunityProgress);
        lastViewedCommunityProgress = kept.Keep("ServerLastSeen", lastViewedCommunityProgress);
        lastRequestTime = kept.Keep("ServerLastRequestTime", lastRequestTime);
    }
}
