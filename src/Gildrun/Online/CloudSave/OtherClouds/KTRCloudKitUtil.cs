using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>Two more ways in which a value of this device and one from the cloud become one.</summary>
public static class KTRCloudKitUtil
{
    public static int GetBestValue(int a, int b, bool highestIsBest) => highestIsBest ? Math.Max(a, b) : Math.Min(a, b);
    public static uint GetBestValue(uint a, uint b, bool highestIsBest) => highestIsBest ? Math.Max(a, b) : Math.Min(a, b);

    /// <summary>Whoever has changed the value since the last merge is right, and the cloud before this device. Without a last merge any change counts.</summary>
    public static bool GetChangedBoolValue(bool thisBool, string key, KTRIStorageReader newData, KTRIStorageReader? prevData, bool defaultValue)
    {
        var incoming = newData.GetBool(key, defaultValue);
        if (prevData?.GetBool(key, defaultValue) is { } previous && (previous != incoming || previous != thisBool))
            return previous != incoming ? incoming : thisBool;
        return incoming == defaultValue ? thisBool : incoming;
    }
}
