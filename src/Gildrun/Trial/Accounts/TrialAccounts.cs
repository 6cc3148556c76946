using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Trial;

/// <summary>
/// Lets players sign in and share their progress between computers: start with "--show accounts". "tests/deal-server.cs" is the server,
/// unless "servers.json" names another one for "accounts".
/// </summary>
static class TrialAccounts
{
    public const string Name = "accounts";

    const string UsualServer = "http://localhost:8013";

    public static bool IsWanted => App.Arguments["show"] == Name;

    public static void AddTo(SceneObject managers)
    {
        var server = Servers.Find(Name)?.AbsoluteUri.TrimEnd('/') ?? UsualServer;
        var services = new TrialSignIn();
        managers.Add<KTRAuthenticationManager>(account =>
        {
            account.drellwickServerAppId = "gildrun";
            (account.drellwickLoginURLs, account.drellwickLinkURLs, account.drellwickUnlinkURLs) =
                (Address(AccountServer.LoginPath), Address(AccountServer.LinkPath), Address(AccountServer.UnlinkPath));
            (account.googleSignIn, account.openPage) = (services, services.OpenApplePage);
        });
        var clouds = new SceneObject("Clouds", managers);
        managers.Add<KTRCloudSaveManager>(manager => manager.clients =
        [
            new SceneObject("Server", clouds).Add<KTRCloudSaveClientQVCloud>(cloud =>
                (cloud.cloudLoadURLs, cloud.cloudSaveURLs) = (Address(AccountServer.LoadPath), Address(AccountServer.SavePath))),
            // Nobody reaches these two from here, and they remove themselves.
            new SceneObject("Subscribers' container", clouds).Add<KTRCloudSaveClientTamskContainer>(),
            new SceneObject("Container", clouds).Add<KTRCloudSaveClientAppleFreeContainer>(),
        ]);

        KTRPlatformSchemeStrings Address(string path) => new() { platformSchemeStrings = [new() { value = server + path }] };
    }
}
