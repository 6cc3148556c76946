namespace Gildrun.Platform;

/// <summary>
/// The servers that the program may ask. It comes without any that lie outside, so it opens no connection; a file "servers.json"
/// in the data folder can name some.
/// </summary>
public static class Servers
{
    public static Uri? Find(string service) =>
        Uri.TryCreate(Read(service), UriKind.Absolute, out var address) && address.Scheme is ("http" or "https") ? address : null;

    /// <summary>What the program and a service alone know, to sign requests: "communitySalt" for "community". Empty without one.</summary>
    public static string FindSalt(string service) => Read(service + "Salt");

    static string Read(string name)
    {
        var known = new RemoteConfiguration("servers");
        known.Fetch();
        return known.Values.GetValueOrDefault(name, "");
    }
}
