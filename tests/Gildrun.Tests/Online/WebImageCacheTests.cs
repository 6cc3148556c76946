/*
 * Tests the cache that fetches pictures from the web into a folder and remembers which ones are
 * complete. The tests ask it for pictures from a local server, call Finish to run the loop until
 * all downloads are done, and then look at the callbacks gathered in told, at the server's
 * questions and at the files. Folder, loop and cache are made anew for each test, and Dispose
 * removes the folder with all that is in it.
 */
using Engine.Tests.Web;
using Gildrun.Core;
using Gildrun.Online;

namespace Gildrun.Tests.Online;

public sealed class WebImageCacheTests : IDisposable
{
    readonly Loop loop = new(new OffscreenHost());
    readonly string folder = Path.Combine(Folders.Data, "pictures");
    readonly LocalServer server = new(LocalServer.Answer("200 OK", TinyPicture.Bmp));
    readonly List<bool> told = [];
    readonly KTRWebImageCache cache;

    /// <summary>
    /// A field initializer can't use another instance field, so the cache gets its folder here.
    /// </summary>
    public WebImageCacheTests() => cache = new(folder);

    public void Dispose()
    {
        server.Dispose();
        _ = new Loop(new OffscreenHost());
        // Some tests never create the folder.
        if (Directory.Exists(folder)) Directory.Delete(folder, recursive: true);
    }

    /// <summary>
    /// A plain file name is kept. Where the address gives none, or one with dots, backslashes or a
    /// query, a name of 32 hex digits takes its place.
    /// </summary>
    [Theory]
    [InlineData("http://a/b/lake.jpg", "lake.jpg")]
    [InlineData("http://a/..", null)]
    [InlineData("http://a/b/", null)]
    [InlineData(@"http://a/..\..\b", null)]
    [InlineData("http://a/lake.jpg?size=2", null)]
    public void A_picture_never_lies_outside_the_folder(string url, string? name)
    {
        Assert.Equal(folder, Path.GetDirectoryName(cache.GetFilepathForUrl(url)));
        Assert.Matches(name ?? "^[0-9a-f]{32}$", Path.GetFileName(cache.GetFilepathForUrl(url)));
        // Even an address with 999 more letters must give a name of at most 100, which file
        // systems accept.
        Assert.InRange(Path.GetFileName(cache.GetFilepathForUrl(url + new string('x', 999))).Length, 1, 100);
    }

    [Fact]
    public void A_picture_is_fetched_once_and_known_at_the_next_start_and_others_are_left_alone()
    {
        Directory.CreateDirectory(folder);
        File.WriteAllText(Path.Combine(folder, "holiday.jpg"), "A photo");
        var url = server.Address + "lake.bmp";
        var request = cache.CacheImage(url, callback: Tell);
        // While a download runs, asking again gives the same request, and both callbacks are told.
        // Once it is done, the call gives null and adds nothing to told.
        Assert.Same(request, cache.CacheImage(url, callback: Tell));
        Assert.False(cache.IsImageCached(url));
        Finish();
        Assert.Null(cache.CacheImage(url, callback: Tell));
        Assert.Equal([true, true], told);
        Assert.Single(server.Questions);

        using var saved = new KTRDictionaryStorage();
        saved.SaveMyDataWithPrefix(cache, "mine_");
        Assert.Equal("lake.bmp\u0002", saved.GetString("mine_WEB_IMAGE_COMPLETED_DOWNLOADS", ""));
        var next = new KTRWebImageCache(folder);
        // The file is there, but a new cache doesn't trust it until the list of completed
        // downloads has been loaded.
        Assert.False(next.IsImageCached(url));
        saved.LoadMyDataWithPrefix(next, "mine_");
        Assert.True(next.IsImageCached(url));
        // Being on the list is not enough: the file's content must still be that of the picture.
        File.WriteAllText(Path.Combine(folder, "lake.bmp"), "damaged");
        Assert.False(next.IsImageCached(url));

        next.DeleteUnusedImages();
        next.DeleteAll();
        // Only the cache's own pictures go. The photo it never fetched stays, even after
        // DeleteAll.
        Assert.Equal(["holiday.jpg"], Directory.GetFiles(folder).Select(Path.GetFileName));
        Assert.False(cache.IsImageCached(url));
    }

    /// <summary>
    /// A page in place of a picture, as some networks send, fails despite the good status. So does
    /// a picture cut from 58 bytes to 54.
    /// </summary>
    [Theory]
    [InlineData("404 Not found", "BM")]
    [InlineData("200 OK", "<html>Please sign in</html>")]
    [InlineData("200 OK", null)] // a part of one
    public void What_is_no_picture_is_not_kept(string status, string? body)
    {
        using var other = new LocalServer(LocalServer.Answer(status, body ?? TinyPicture.Bmp[..^4]));
        cache.CacheImage(other.Address + "lake.bmp", callback: Tell);
        Finish();
        // No Finish follows, so this second false must be told at once.
        cache.CacheImage("no address", callback: Tell);

        Assert.Equal([false, false], told);
        Assert.False(cache.IsImageCached(other.Address + "lake.bmp"));
        Assert.False(File.Exists(Path.Combine(folder, "lake.bmp")));
    }

    /// <summary>
    /// The picture has 58 bytes, so a limit of exactly its size still lets it through.
    /// </summary>
    [Theory]
    [InlineData(58, true)]
    [InlineData(57, false)]
    public void A_picture_that_is_too_large_is_not_fetched(long limit, bool isFetched)
    {
        cache.CacheImageWithSizeLimit(server.Address + "lake.bmp", limit, 10, Tell);
        Finish();

        Assert.Equal([isFetched], told);
        // The size is asked for first. A picture that is too large costs that one question, any
        // other a second one for the picture itself.
        Assert.Equal(isFetched ? 2 : 1, server.Questions.Count);
    }

    void Tell(string url, bool isHere) => told.Add(isHere);

    void Finish()
    {
        var isDone = false;
        cache.WaitForAllDownloadsToComplete(() => isDone = true);
        Assert.True(SpinWait.SpinUntil(() =>
        {
            loop.RunFrame();
            return isDone;
        }, TimeSpan.FromSeconds(30)));
    }
}
