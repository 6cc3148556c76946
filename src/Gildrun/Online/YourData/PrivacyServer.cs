using System.Globalization;
using System.Text.RegularExpressions;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Online;

/// <summary>
/// The server that players ask for a copy of their data, or to forget them. It is part of the program: asked like any other, but needs no
/// network. It knows nobody, and makes each copy on this machine.
/// </summary>
/// <param name="copies">The folder where players find theirs.</param>
public sealed partial class PrivacyServer(string copies)
{
    const string TokenPath = "token";
    const string VersionPath = "version";
    const string ConsentPath = "consent";
    const string CopyPath = "copy";
    const string DeletionPath = "deletion";

    // A name that no network will ever know.
    const string Host = "privacy.invalid";
    const string Service = "privacy";

    // Neither can be taken for the other.
    const string Letters = "ABCDEFGHJKLMNPQRSTUVWXYZ23456789";

    /// <summary>Opens it, and creates the managers that ask: here, unless the player's "servers.json" names another place.</summary>
    public static void AddTo(SceneObject managers)
    {
        new PrivacyServer(Folders.Documents).Open();
        var other = Servers.Find(Service)?.AbsoluteUri.TrimEnd('/');
        var address = other ?? $"http://{Host}";
        managers.Get<KTRNetworkingManager>()!.drellwickNetworkAppToken =
            new(new("gildrun", KTRUtil.versionFull, "gildrun", Servers.FindSalt(Service)), address, TokenPath);
        managers.Add<KTRUserDataRightsManager>(manager =>
        {
            manager.GDPRBaseURL = address;
            (manager.versionURL, manager.consentURL, manager.revokeURL) = (VersionPath, ConsentPath, DeletionPath);
            (manager.portabilityURL, manager.portabilityStatusURL) = (CopyPath, CopyPath + "/{0}");
            manager.publicPortabilityStatusURL = other is null ? new Uri(Folders.Documents).AbsoluteUri + "/{0}/" + DataCopy.PageName : other + "/page/{0}";
        });
    }

    public void Open() => InnerServers.Open(Host, Answer);

    /// <summary>Null says that there is no such page. For any thread.</summary>
    public string? Answer(Uri question) => question.AbsolutePath.Trim('/').Split('/') switch
    {
        [TokenPath] => Json.Write(new Dictionary<string, object?>
        {
            ["token"] = Guid.NewGuid().ToString(),
            ["expiresAt"] = Clock.UtcNow.AddDays(1).ToString("O", CultureInfo.InvariantCulture),
        }),
        [VersionPath or ConsentPath or DeletionPath] => "OK",
        [CopyPath] => MakeCopy($"Gildrun-{new string(Random.Shared.GetItems<char>(Letters, 6))}"),
        [CopyPath, var code] when ClaimCode().IsMatch(code) => MakeCopy(code),
        _ => null,
    };

    // Nobody wants that of last year.
    string MakeCopy(string code)
    {
        DataCopy.Write(Path.Combine(copies, code));
        return Json.Write(new Dictionary<string, object?> { ["claimCode"] = code, ["requestStatus"] = "Completed" });
    }

    // It becomes the name of a folder.
    [GeneratedRegex(@"^Gildrun-[A-Z0-9]{6}\z")]
    private static partial Regex ClaimCode();
}
