namespace Gildrun.Platform;

/// <summary>
/// Where players find us outside the game. The program comes without any such place; "contacts.json", beside its other data or in
/// the data folder, can name them: {"page": "https://…", "mail": "help@…"}. What leads there is hidden until then.
/// </summary>
public static class Contacts
{
    /// <summary>Where the game can be rated, and got in its newest version.</summary>
    public static string? GamePage =>
        Find("page") is { } page && Uri.TryCreate(page, UriKind.Absolute, out var address) && address.Scheme is "http" or "https" ? page : null;

    public static string? SupportMail => Find("mail") is { } mail && mail.Contains('@') ? mail : null;

    static string? Find(string name)
    {
        var known = new RemoteConfiguration("contacts");
        known.Fetch();
        return known.Values.GetValueOrDefault(name);
    }
}
