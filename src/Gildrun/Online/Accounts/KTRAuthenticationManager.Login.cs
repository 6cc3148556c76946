using System.Net;
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Screens;
using static Gildrun.Online.KTRCloudSaveClientBase;

namespace Gildrun.Online;

// Each run begins with a login, which the player doesn't notice.
public sealed partial class KTRAuthenticationManager
{
    public KTRPlatformSchemeStrings drellwickLoginURLs = new() { platformSchemeStrings = [] };

    DateTime lastLoginAttemptDateTime;
    KTRRESTRequest? login;

    public bool isLoggingIn => login is not null;

    /// <param name="then">What came of the cloud's copy that was read with it.</param>
    public void LoginToGameServer(bool loadCloudData, Action<CloudLoadResult>? then = null)
    {
        // While the player is asked whose progress is to stay, the server may take this computer for one of the other account.
        if (HasValidSessionToken() || isLoggingIn || IsAccountSwitchPending || !GameManager.instance.savingIsAllowed) return;

        lastLoginAttemptDateTime = KTRDateTime.Now;
        login = Post(drellwickLoginURLs, new()
        {
            ["AppId"] = drellwickServerAppId,
            ["GamePlayerId"] = currGamePlayerID,
            ["LinkedIdentityProviders"] = new[] { ThisComputer, google, apple }.OfType<ProviderIdentity>().Select(static one => one.GetProviderDataDict()),
            ["PrivacyId"] = currGamePlayerID,
            ["BuildType"] = BUILD_TYPE_ANDROID,
        }, response =>
        {
            login = null;
            if (TakeLogin(response) && loadCloudData && Cloud.OrNull() is { } cloud) cloud.LoadLatestCloud((_, result, _) => then.InvokeNullCheck(result));
            else if (!HasValidSessionToken()) then.InvokeNullCheck(CloudLoadResult.RestRequestFailed);
        });
    }

    /// <summary>Whoever the player is now, they are no longer who the last session was for.</summary>
    void LoginAnew(bool loadCloudData, Action<CloudLoadResult>? then = null)
    {
        login?.Cancel();
        login = null;
        ClearSessionToken();
        LoginToGameServer(loadCloudData, then);
    }

    bool TakeLogin(KTRRESTResponse response)
    {
        var answer = KTRUtil.DeserializeJSonStringToDictionary(response.content);
        if (answer is null || response is not { statusCode: HttpStatusCode.OK, responseStatus: KTRResponseStatus.Completed })
        {
            // The player had it deleted, perhaps on another computer.
            if (response.statusCode == HttpStatusCode.Forbidden && answer?.TryGetString("errorCode", throwException: false) == "GDPRDeletion")
                KTRUserDataRightsManager.ShowDeleteMyDataFinal();
            return false;
        }
        if (answer.TryGetString("GamePlayerId", throwException: false) is { Length: > 0 } player) SetGamePlayerID(player);
        else KTRLogger.LogError("[KTRAuth] Response content has no game player ID");
        currSessionToken = answer.TryGetString("SessionToken", throwException: false);
        if (!HasValidSessionToken()) KTRLogger.LogError("[KTRAuth] Response content has no session token");
        CheckForSignedOutOfAppleOnAndroid(answer);
        UIManager.instance.RefreshCloudSavePopup();
        return HasValidSessionToken();
    }

    /// <summary>What was known of the cloud was that of another player.</summary>
    void SetGamePlayerID(string player)
    {
        if (player == currGamePlayerID) return;

        currGamePlayerID = player;
        Cloud.OrNull()?.OnGamePlayerIDChanged();
        GameManager.instance.SaveSoon();
    }

    /// <summary>The server renews these tokens, and knows whether the player has signed out elsewhere.</summary>
    void CheckForSignedOutOfAppleOnAndroid(KTRUtil.JSonObjectDictionary answer)
    {
        if (answer.TryGetObject("LinkedIdentityProviders", throwException: false) is not List<object?> { Count: > 0 } providers)
        {
            KTRLogger.LogError("[KTRAuth] Response providers list is empty or null");
            return;
        }
        var linked = providers.OfType<Dictionary<string, object?>>().LastOrDefault(static one => one.GetValueOrDefault("ProviderType") is PROVIDER_APPLE_KEY);
        apple = linked is null ? null : ReadApple(linked.GetValueOrDefault("ProviderIdentityToken"), linked.GetValueOrDefault("ProviderAccessToken"),
            linked.GetValueOrDefault("ProviderRefreshToken"));
    }

    /// <summary>Null unless all three are there.</summary>
    static ProviderIdentity? ReadApple(object? identityToken, object? accessToken, object? refreshToken) =>
        (identityToken, accessToken, refreshToken) is (string { Length: > 0 } identity, string { Length: > 0 } access, string { Length: > 0 } refresh)
            ? new(PROVIDER_APPLE_KEY, identity, access, refresh)
            : null;
}
