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

    public void LoadMyData(KTRIStorageReader reader)
    {
        cachedCommunityProgress = reader.GetInt("ServerLastRecorded", 0);
        lastViewedCommunityProgress = reader.GetInt("ServerLastSeen", 0);
        lastRequestTime = reader.GetDateTime("ServerLastRequestTime", DateTime.MinValue);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt("ServerLastRecorded", cachedCommunityProgress);
        writer.SetInt("ServerLastSeen", lastViewedCommunityProgress);
        writer.SetDateTime("ServerLastRequestTime", lastRequestTime);
    }
}
