using System.Net;
using Gildrun.Core;
using Gildrun.Game;

namespace Gildrun.Online;

// An account becomes one with the player of this computer, or leads to another player, whom the account belongs to.
public sealed partial class KTRAuthenticationManager
{
    public KTRPlatformSchemeStrings drellwickLinkURLs = new() { platformSchemeStrings = [] };
    public KTRPlatformSchemeStrings drellwickUnlinkURLs = new() { platformSchemeStrings = [] };

    /// <summary>The last account with which the player signed in here, also after they have signed out.</summary>
    ProviderIdentity? lastProvider;

    /// <summary>Nothing is taken over before the server has answered.</summary>
    void LinkAccountAuthToGameServer(ProviderIdentity identity, SignInAttempt attempt)
    {
        if (!HasValidSessionToken())
        {
            attempt.End(false, "qv cloud login not ready");
            return;
        }
        Post(drellwickLinkURLs, BodyFor(identity), response =>
        {
            if (attempt.IsOver) return;

            var answer = KTRUtil.DeserializeJSonStringToDictionary(response.content);
            if (response.statusCode == HttpStatusCode.Forbidden && DoesRESTResponseErrorCodeSayInvalidSessionToken(answer?.TryGetString("errorCode", throwException: false)))
                ClearSessionToken();
            if (response is { statusCode: HttpStatusCode.OK, responseStatus: KTRResponseStatus.Completed }
                && answer?.TryGetString("GamePlayerId", throwException: false) is { Length: > 0 } player) TakeLink(identity, player, attempt);
            else attempt.End(false, $"The game's server has not linked the account: {response.statusCode} {response.responseStatus}");
        });
    }

    void TakeLink(ProviderIdentity identity, string player, SignInAttempt attempt)
    {
        if (player != currGamePlayerID && HasEverLoggedIn())
        {
            BeginAccountSwitchFlow(new(identity, player, attempt));
            return;
        }
        TakeIdentity(identity);
        // The player is told that the server has a copy, and may next sign in elsewhere.
        if (player == currGamePlayerID) Cloud.OrNull()?.LoadLatestAndSaveToCloud(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
        else
        {
            // The first account on this computer: what was won here is added to what it has.
            SetGamePlayerID(player);
            LoginAnew(loadCloudData: true);
        }
        GameManager.instance.SaveSoon();
        attempt.End(true);
    }

    void TakeIdentity(ProviderIdentity identity)
    {
        lastProvider = identity;
        if (identity.provider == PROVIDER_APPLE_KEY) apple = identity;
        else google = identity;
    }

    /// <summary>From now on the server takes this computer for one of a player without an account, and its progress for another one.</summary>
    void UnlinkAccountAuthToGameServer(ProviderIdentity identity)
    {
        if (!HasValidSessionToken()) return;

        var body = BodyFor(identity);
        // Whoever signs in with another account before the answer would else link it to the player of this one.
        ClearSessionToken();
        login = Post(drellwickUnlinkURLs, body, _ => LoginAnew(loadCloudData: true));
    }

    Dictionary<string, object?> BodyFor(ProviderIdentity identity) => new()
    {
        ["AppId"] = drellwickServerAppId,
        ["GamePlayerId"] = currGamePlayerID,
        ["SessionToken"] = currSessionToken,
        ["LinkedIdentityProviders"] = new[] { ThisComputer.GetProviderDataDict(), identity.GetProviderDataDict() },
    };
}
