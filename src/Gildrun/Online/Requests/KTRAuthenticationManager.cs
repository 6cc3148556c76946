using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>Who the player is to the game's servers. This game has no accounts: nobody creates the manager, and whoever asks finds none.</summary>
public class KTRAuthenticationManager : KTRSingletonManagerBehaviour<KTRAuthenticationManager>
{
    /// <summary>By what the servers know this game.</summary>
    public string drellwickServerAppId = "";

    public string? currGamePlayerID { get; protected set; }

    /// <summary>Comes with each login, and is never saved.</summary>
    public string? currSessionToken { get; protected set; }

    /// <summary>With any of the two services.</summary>
    public bool hasEverSignedIn { get; protected set; }

    public static bool IsFeatureAvailable() => instance.Exists();

    public virtual bool IsLoggedIntoGoogleAuth() => false;
    public virtual bool IsLoggedIntoAppleAuth() => false;
    public bool IsLoggedIn() => IsLoggedIntoGoogleAuth() || IsLoggedIntoAppleAuth();

    public bool HasValidSessionToken() => !string.IsNullOrEmpty(currSessionToken);

    /// <summary>The server doesn't know the token any more.</summary>
    public static bool DoesRESTResponseErrorCodeSayInvalidSessionToken(string? errorCode) => errorCode == "Forbidden";

    /// <summary>The next login brings a new one.</summary>
    public void ClearSessionToken() => currSessionToken = null;
}
