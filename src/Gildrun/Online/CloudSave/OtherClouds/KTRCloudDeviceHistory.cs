/*
 * Maps each device's id to the id of its last write, under store keys that begin with the given
 * prefix. One parser reads both the saved state and a copy from the cloud, so that the two can be
 * compared for this device. LoadMyData has to run before a write is filed, as the device id is
 * empty until then.
 */
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>The last write of each of the player's devices. Being saved, it goes along with every copy.</summary>
public sealed class KTRCloudDeviceHistory(string keyPrefix) : KTRISaveable
{
    Dictionary<string, string> lastTransactionByDevice = [];

    public string cloudDeviceId { get; private set; } = "";

    string STORAGE_KEY_CLOUD_DEVICE_ID => keyPrefix + "DeviceId";
    string STORAGE_KEY_DEVICE_COUNT => keyPrefix + "LastTransactionOnDeviceCount";
    string STORAGE_KEY_DEVICE_LAST_DEVICE_PREFIX => keyPrefix + "LastTransactionDeviceID_";
    string STORAGE_KEY_DEVICE_LAST_TRANSACTION_PREFIX => keyPrefix + "LastTransactionOnDevice_";

    public string? GetLastTransactionSentOnThisDevice() => lastTransactionByDevice.GetValueOrDefault(cloudDeviceId);
    /// <summary>
    /// Parses the copy into a map of its own, so the one held here stays as it is.
    /// </summary>
    public string? RetrieveLastTransactionFromCloudForThisDevice(KTRIStorageReader copy) => CreateDeviceTransactionList(copy).GetValueOrDefault(cloudDeviceId);
    public void SetLastTransactionForThisDevice(string id) => lastTransactionByDevice[cloudDeviceId] = id;

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(STORAGE_KEY_CLOUD_DEVICE_ID, cloudDeviceId);
        writer.SetInt(STORAGE_KEY_DEVICE_COUNT, lastTransactionByDevice.Count);
        foreach (var (i, (device, transaction)) in lastTransactionByDevice.Index())
        {
            writer.SetString(STORAGE_KEY_DEVICE_LAST_DEVICE_PREFIX + i, device);
            writer.SetString(STORAGE_KEY_DEVICE_LAST_TRANSACTION_PREFIX + i, transaction);
        }
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        // Without a stored id a random one is made, which outlasts the session only once
        // SaveMyData has written it.
        cloudDeviceId = reader.GetString(STORAGE_KEY_CLOUD_DEVICE_ID, null) ?? Guid.NewGuid().ToString();
        lastTransactionByDevice = CreateDeviceTransactionList(reader);
    }

    Dictionary<string, string> CreateDeviceTransactionList(KTRIStorageReader reader)
    {
        var transactions = new Dictionary<string, string>();
        var count = reader.GetInt(STORAGE_KEY_DEVICE_COUNT, 0);
        // With a count of 3 but keys for 0 and 1 only, it ends after two rounds. A device listed
        // twice keeps the later entry.
        for (var i = 0; i < count && reader.HasKey(STORAGE_KEY_DEVICE_LAST_DEVICE_PREFIX + i); i++)
            if (reader.GetString(STORAGE_KEY_DEVICE_LAST_DEVICE_PREFIX + i, "") is { Length: > 0 } device
                && reader.GetString(STORAGE_KEY_DEVICE_LAST_TRANSACTION_PREFIX + i, "") is { Length: > 0 } transaction)
                transactions[device] = transaction;
        return transactions;
    }
}
