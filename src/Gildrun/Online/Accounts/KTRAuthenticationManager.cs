using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Online;

/// <summary>
/// Who the player is to the game's server. It knows each computer, and gives out a token for the session; with an account of another service
/// the player is the same on several computers. Most players never meet it: nobody creates the manager, and whoever asks finds none.
/// </summary>
public sealed partial class KTRAuthenticationManager : KTRSingletonManagerBehaviour<KTRAuthenticationManager>
{
    public const string PROVIDER_DRELLWICK_KEY = "DRELLWICK", PROVIDER_GOOGLE_KEY = "GOOGLE", PROVIDER_APPLE_KEY = "APPLE";

    const string BUILD_TYPE_ANDROID = "ANDROID";
    const double NUM_SECONDS_BETWEEN_QV_LOGIN_ATTEMPTS = 60;

    /// <summary>By what the server knows this game.</summary>
    public string drellwickServerAppId = "";

    ProviderIdentity? google, apple;

    // When the player signed out, or first started the game.
    DateTime timeOfSignOut;

    public string? currGamePlayerID { get; private set; }

    /// <summary>Comes with each login, and is never saved.</summary>
    public string? currSessionToken { get; private set; }

    /// <summary>With any of the two services.</summary>
    public bool hasEverSignedIn { get; private set; }

    public static bool IsFeatureAvailable() => instance.Exists();

    public bool IsLoggedIntoGoogleAuth() => google is not null;
    public bool IsLoggedIntoAppleAuth() => apple is not null;
    public bool IsLoggedIn() => google is not null || apple is not null;
    public bool HasEverLoggedIn() => IsLoggedIn() || hasEverSignedIn;
    public bool HasValidSessionToken() => !string.IsNullOrEmpty(currSessionToken);
    public TimeSpan GetTimeWithoutSignIn() => IsLoggedIn() ? TimeSpan.Zero : KTRDateTime.Now - timeOfSignOut;

    /// <summary>The server doesn't know the token any more.</summary>
    public static bool DoesRESTResponseErrorCodeSayInvalidSessionToken(string? errorCode) => errorCode == "Forbidden";

    /// <summary>The next login brings a new one.</summary>
    public void ClearSessionToken() => currSessionToken = null;

    /// <summary>The player was told that they are signed in.</summary>
    public void OnSuccessfulSignIn() => hasEverSignedIn = true;
    public void OnSignOut() => timeOfSignOut = KTRDateTime.Now;

    public override void DoFirstUpdate() => LoginToGameServer(loadCloudData: true);

    public override void DoUpdate(KTRTimeVals timeVals)
    {
        // Also when the clock has been set back since.
        if (!HasValidSessionToken() && (KTRDateTime.Now - lastLoginAttemptDateTime).Duration().TotalSeconds > NUM_SECONDS_BETWEEN_QV_LOGIN_ATTEMPTS)
            LoginToGameServer(loadCloudData: true);
    }

    /// <summary>Nothing is left of the player.</summary>
    public void ResetAccountData()
    {
        login?.Cancel();
        login = null;
        (currGamePlayerID, currSessionToken, google, apple, lastProvider) = (null, null, null, null, null);
        lastLoginAttemptDateTime = default;
    }

    public void PopulatePlayerData(IDictionary<string, object> columns)
    {
        columns["parameter_cloud_signed_in"] = IsLoggedIn();
        columns["cloud_player_id"] = currGamePlayerID ?? "";
        if (IsLoggedIn()) columns["parameter_cloud_save_platform"] = IsLoggedIntoAppleAuth() ? PROVIDER_APPLE_KEY : PROVIDER_GOOGLE_KEY;
    }

    /// <summary>A server on this machine needs no network.</summary>
    public bool IsServerReachable() =>
        KTRUtil.IsInternetAvailable() || Uri.TryCreate(drellwickLoginURLs.value, UriKind.Absolute, out var address) && address.IsLoopback;

    /// <summary>Asks the game's server.</summary>
    internal KTRRESTRequest? Post(KTRPlatformSchemeStrings address, Dictionary<string, object?> body, Action<KTRRESTResponse> onResponse) =>
        KTRNetworkingManager.ExecuteAsyncRESTRequest(
            WebMethod.Post, address.value, "", onResponse, [new("application/json", Json.Write(body), KTRRESTParameter.KTRParameterType.UploadData)]);

    static ProviderIdentity ThisComputer => new(PROVIDER_DRELLWICK_KEY, KTRAdManager.instance.GetQVXID());

    static KTRCloudSaveClientQVCloud? Cloud => KTRCloudSaveClientQVCloud.instance;
}
