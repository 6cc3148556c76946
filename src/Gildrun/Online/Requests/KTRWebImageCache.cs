using System.Collections.Immutable;
using System.Text.RegularExpressions;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Keeps pictures of servers as files, each by the last part of its address, and knows at the next start which of them are
/// whole. Other files in the folder are not its own, and it deletes none. For the main thread.
/// </summary>
public sealed partial class KTRWebImageCache(string cacheDirectoryFilepath) : KTRISaveable
{
    const string PREFS_CACHE_COMPLETED_DOWNLOADS = "WEB_IMAGE_COMPLETED_DOWNLOADS";

    readonly HashSet<string> imagesCachedThisSession = [];
    readonly HashSet<string> imagesSizeChecking = [];
    readonly Dictionary<string, WebRequest> imagesDownloading = [];
    ImmutableHashSet<string> completedDownloads = [];
    Action? onAllDownloadsCompleted;

    /// <summary>All that it has on the disk. For any thread.</summary>
    public IEnumerable<string> Files => completedDownloads.Select(PathOf);

    /// <summary>Whether the whole picture is here.</summary>
    public bool IsImageCached(string url)
    {
        var name = NameOf(url);
        return !imagesSizeChecking.Contains(url) && !imagesDownloading.ContainsKey(name)
            && completedDownloads.Contains(name) && Photo.IsReadable(PathOf(name));
    }

    public string GetFilepathForUrl(string url) => PathOf(NameOf(url));

    /// <summary>
    /// Downloads a picture unless it is here. Null when there is nothing to wait for; then the callback has run already. While
    /// somebody else's download of the same picture runs, that is the answer, and only they are called back.
    /// </summary>
    public WebRequest? CacheImage(string url, int timeOutSeconds = KTRNetworkingManager.DEFAULT_TIME_OUT_SECONDS, Action<string, bool>? callback = null)
    {
        var name = NameOf(url);
        imagesCachedThisSession.Add(name);
        if (imagesDownloading.TryGetValue(name, out var running)) return running;
        if (IsImageCached(url))
        {
            callback.InvokeNullCheck(url, true);
            return null;
        }

        // Damaged since it came.
        if (completedDownloads.Contains(name)) Delete(name);
        var request = KTRNetworkingManager.DownloadImageUrlToFile(url, PathOf(name), timeOutSeconds, isHere =>
        {
            imagesDownloading.Remove(name);
            if (isHere) completedDownloads = completedDownloads.Add(name);
            TellWhenAllIsDone();
            callback.InvokeNullCheck(url, isHere);
        });
        if (request is not null) imagesDownloading.Add(name, request);
        return request;
    }

    /// <summary>As above, but only if the server says beforehand that the picture has at most so many bytes.</summary>
    public void CacheImageWithSizeLimit(string url, long sizeLimit, int timeOutSeconds, Action<string, bool>? callback = null)
    {
        imagesCachedThisSession.Add(NameOf(url));
        if (imagesSizeChecking.Contains(url)) return;
        if (IsImageCached(url))
        {
            callback.InvokeNullCheck(url, true);
            return;
        }

        imagesSizeChecking.Add(url);
        KTRNetworkingManager.GetFileSize(url, timeOutSeconds, (_, size) =>
        {
            imagesSizeChecking.Remove(url);
            if (size > 0 && size <= sizeLimit) CacheImage(url, timeOutSeconds, callback);
            else callback.InvokeNullCheck(url, false);
            TellWhenAllIsDone();
        });
    }

    /// <summary>Runs the callback once, at once if nothing is on its way.</summary>
    public void WaitForAllDownloadsToComplete(Action callback)
    {
        onAllDownloadsCompleted += callback;
        TellWhenAllIsDone();
    }

    /// <summary>Deletes what nobody has asked for since the start. No download may be running: its file is not complete yet.</summary>
    public void DeleteUnusedImages()
    {
        foreach (var name in completedDownloads.Except(imagesCachedThisSession)) Delete(name);
    }

    public void DeleteAll()
    {
        foreach (var name in completedDownloads) Delete(name);
    }

    public void SaveMyData(KTRIStorageWriter writer) =>
        writer.SetString(PREFS_CACHE_COMPLETED_DOWNLOADS, KTRUtil.SerializeStringArrayToSingleString(completedDownloads, KTRUtil.SEPARATOR_CHAR));

    public void LoadMyData(KTRIStorageReader reader)
    {
        var names = KTRUtil.DeserializeStringToStringArray(reader.GetString(PREFS_CACHE_COMPLETED_DOWNLOADS, ""), KTRUtil.SEPARATOR_CHAR);
        // A changed save must not lead out of the folder either.
        completedDownloads = [.. names.Where(static name => PlainName().IsMatch(name))];
    }

    void TellWhenAllIsDone()
    {
        if (imagesDownloading.Count + imagesSizeChecking.Count > 0) return;

        var waiting = onAllDownloadsCompleted;
        onAllDownloadsCompleted = null;
        waiting.InvokeNullCheck();
    }

    void Delete(string name)
    {
        try
        {
            SafeFile.Delete(PathOf(name));
            completedDownloads = completedDownloads.Remove(name);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
        }
    }

    string PathOf(string name) => Path.Combine(cacheDirectoryFilepath, name);

    // Servers choose the addresses: what is no plain name of a file could lead out of the folder.
    static string NameOf(string url)
    {
        var name = url[(url.LastIndexOf('/') + 1)..];
        return PlainName().IsMatch(name) ? name : KTRUtil.CalcMD5(KTRUtil.EscapeLongDataString(name));
    }

    [GeneratedRegex(@"^[A-Za-z0-9_][A-Za-z0-9_.%-]{0,99}\z")]
    private static partial Regex PlainName();
}
