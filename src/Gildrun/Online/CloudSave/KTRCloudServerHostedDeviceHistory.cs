using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>By what the server knows this computer, and which versions of the copy the player's computers have written.</summary>
public sealed class KTRCloudServerHostedDeviceHistory(string keyPrefix) : KTRISaveable
{
    const long None = -1;

    Dictionary<string, long>? lastChunkVersionByDevice;

    public string cloudDeviceId { get; private set; } = "";

    /// <summary>The version that a write will have made whose answer has not come yet.</summary>
    public long submittedChunkVersion { get; private set; } = None;

    string STORAGE_KEY_CLOUD_DEVICE_ID => keyPrefix + "DeviceId";
    string STORAGE_KEY_DEVICE_SUBMITTED_CHUNKVERSION => keyPrefix + "SubmittedDataChunkVersion";

    public bool HasSubmittedChunkVersion() => submittedChunkVersion > 0;
    public void SetSubmittedChunkVersion(long version) => submittedChunkVersion = version;

    public void ClearSubmittedData() => (submittedChunkVersion, lastChunkVersionByDevice) = (None, null);

    /// <summary>The last one that the server has from this computer, or -1.</summary>
    public long RetrieveLastSuccessfulChunkVersionOnCloudForThisDevice() => lastChunkVersionByDevice?.GetValueOrDefault(cloudDeviceId, None) ?? None;

    /// <summary>Takes a list of objects that each name a device and a version. False when it is anything else.</summary>
    public bool LoadDeviceVersionsList(object? value)
    {
        lastChunkVersionByDevice = null;
        if (value is not List<object?> entries) return false;

        var versions = new Dictionary<string, long>();
        foreach (var entry in entries)
        {
            if (entry is not Dictionary<string, object?> device || device.GetValueOrDefault("DeviceId") is not string { Length: > 0 } id
                || device.GetValueOrDefault("Version") is not (long and >= 0 and var version)) return false;

            versions[id] = version;
        }
        lastChunkVersionByDevice = versions;
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(STORAGE_KEY_CLOUD_DEVICE_ID, cloudDeviceId);
        writer.SetLong(STORAGE_KEY_DEVICE_SUBMITTED_CHUNKVERSION, submittedChunkVersion);
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        cloudDeviceId = reader.GetString(STORAGE_KEY_CLOUD_DEVICE_ID, null) ?? Guid.NewGuid().ToString();
        submittedChunkVersion = reader.GetLong(STORAGE_KEY_DEVICE_SUBMITTED_CHUNKVERSION, None);
    }
}
