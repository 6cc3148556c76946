using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>
/// Gets the token with which some services know this game, and keeps it in memory until shortly before it ends. Whoever asks
/// meanwhile waits for the same request.
/// </summary>
public sealed class KTRNetworkAppToken(KTRIdentityIDs identityIDs, string appIdentityBaseUrl, string appIdentityAppTokenRequest)
{
    static readonly TimeSpan renewal = TimeSpan.FromMinutes(1);

    readonly List<Action<string>> pendingRefreshCallbacks = [];
    string currentToken = "";
    DateTime tokenExpiration;

    /// <summary>Hands over the token, at once or when it is there. When there is no new one, that is the last one or an empty text.</summary>
    public void GetTokenAsync(DateTime currentTime, Action<string> onToken)
    {
        if (currentToken != "" && currentTime + renewal < tokenExpiration)
        {
            onToken(currentToken);
            return;
        }
        pendingRefreshCallbacks.Add(onToken);
        if (pendingRefreshCallbacks.Count == 1) RequestToken();
    }

    /// <summary>The next caller gets a new one.</summary>
    public void ClearToken() => currentToken = "";

    /// <summary>Proves who asks: the services know the key, too, and read all texts in two bytes a letter.</summary>
    public static string GenerateIdentitySignature(string key, params IEnumerable<string> texts) =>
        Convert.ToBase64String(HMACSHA256.HashData(Encoding.Unicode.GetBytes(key), Encoding.Unicode.GetBytes(string.Join(',', texts))));

    void RequestToken()
    {
        var (appID, sharedKey, nonce) = (identityIDs.appID.ToLowerInvariant(), identityIDs.appSharedKey.ToLowerInvariant(), Guid.NewGuid().ToString());
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, appIdentityBaseUrl, appIdentityAppTokenRequest, HandleTokenRefreshResponse,
        [
            new("applicationId", appID),
            new("semanticVersion", identityIDs.semanticVersion),
            new("sharedKey", sharedKey),
            new("nonce", nonce),
            new("signature", GenerateIdentitySignature(identityIDs.secretKey.ToLowerInvariant(), appID, identityIDs.semanticVersion, sharedKey, nonce)),
        ]);
    }

    void HandleTokenRefreshResponse(KTRRESTResponse response)
    {
        if (response.statusCode == HttpStatusCode.OK) ReadToken(response.content);

        Action<string>[] waiting = [.. pendingRefreshCallbacks];
        pendingRefreshCallbacks.Clear();
        foreach (var onToken in waiting) onToken.InvokeNullCheck(currentToken);
    }

    void ReadToken(string answer)
    {
        var members = KTRUtil.DeserializeJSonStringToDictionary(answer) ?? new(null);
        currentToken = members.TryGetValue("token", throwException: false, "");
        // A time with a zone is turned into the local one, by which callers ask.
        if (!DateTime.TryParse(members.TryGetValue("expiresAt", throwException: false, ""), CultureInfo.InvariantCulture, out tokenExpiration)) currentToken = "";
    }
}
