namespace Gildrun.Core;

/// <summary>
/// Owns the one store of all saved state, and lends it to the game for reading and writing. The folder that is named first
/// stays the store's.
/// </summary>
public sealed class KTRStorageManager : KTRSingletonManagerBehaviour<KTRStorageManager>
{
    KTRPlayerPrefs? thePlayerPrefs;
    (string Directory, Task<KTRPlayerPrefs> Store)? loadedEarly;

    protected override void OnCreated()
    {
        base.OnCreated();
        // A large save takes longer to read than a frame may last, and the first frames don't need it yet.
        var playerPrefs = new KTRPlayerPrefs(Folders.Data);
        loadedEarly = (Folders.Data, Task.Run(() =>
        {
            playerPrefs.LoadPrefs();
            return playerPrefs;
        }));
    }

    /// <summary>Emptied, so that the whole state can be written anew.</summary>
    public KTRIStorageWriter GetAndResetStorageWriter(string directory)
    {
        var playerPrefs = StoreFor(directory);
        playerPrefs.DeleteAll();
        return playerPrefs;
    }

    public KTRIStorageWriter GetStorageWriter(string directory) => StoreFor(directory);

    /// <summary>Returns at once; <see cref="KTRPlayerPrefs.FinishSaving"/> waits for the disk.</summary>
    public void WriteStorageValues(string directory) => StoreFor(directory).SavePrefs();

    public KTRIStorageReader GetAndReloadStorageReader(string directory)
    {
        if (loadedEarly is { } early && early.Directory == directory)
        {
            loadedEarly = null;
            return thePlayerPrefs = early.Store.GetAwaiter().GetResult();
        }

        var playerPrefs = StoreFor(directory);
        playerPrefs.LoadPrefs();
        return playerPrefs;
    }

    public KTRIStorageReader GetStorageReader(string directory) => StoreFor(directory);

    /// <summary>Takes the state from a hidden text in place of the files; throws when the text is damaged.</summary>
    public KTRIStorageReader GetStorageReaderFromBlob(string directory, string content)
    {
        var playerPrefs = StoreFor(directory);
        playerPrefs.DeleteAll();
        playerPrefs.DecryptAndDeserialize(content);
        return playerPrefs;
    }

    /// <summary>Whether the disk holds all that is in the store.</summary>
    public bool IsSaved => thePlayerPrefs is { dictionaryChanged: false };

    public string GetBlobFromStorageWriter() => thePlayerPrefs?.SerializeAndEncrypt() ?? "";
    public string GetSerializedAndCompressedPlayerPrefs() => thePlayerPrefs?.SerializeAndCompress() ?? "";

    /// <summary>Forgets the store, not its files; the next call begins a new one.</summary>
    public void ClearAndDeleteCurrPlayerPrefs()
    {
        loadedEarly = null;
        thePlayerPrefs?.DeleteAll();
        thePlayerPrefs = null;
    }

    KTRPlayerPrefs StoreFor(string directory)
    {
        // From here on the store itself is newer than what was read before.
        loadedEarly = null;
        return thePlayerPrefs ??= new(directory);
    }
}
