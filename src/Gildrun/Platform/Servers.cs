namespace Gildrun.Platform;

/// <summary>
/// The servers that the program may ask. It comes without any that lie outside, so it opens no connection; a file "servers.json"
/// in the data folder can name some.
/// </summary>
public static class Servers
{
    public static Uri? Find(string service)
    {
        var known = new RemoteConfiguration("servers");
        known.Fetch();
        return Uri.TryCreate(known.Values.GetValueOrDefault(service), UriKind.Absolute, out var address) && address.Scheme is ("http" or "https") ? address : null;
    }
}
