/*
 * Fetches the number a server has for a username and keeps it in the saved game, beside a flag
 * that tells whether the last answer was a number. The answer arrives later and sets both fields
 * before the callback hears the flag. GetPlayerID returns the field as it is, so check
 * HasValidPlayerID first.
 */
using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>The number by which servers know the player, once they have a name.</summary>
public sealed class KTRPlayerIDManager : KTRSingletonManagerBehaviour<KTRPlayerIDManager>
{
    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings playerIDRequestURL = new();
    public string hashSalt = "";

    int playerID;
    bool playerIDSet;

    public bool HasValidPlayerID() => playerIDSet;
    public int GetPlayerID() => playerID;

    public void GetPlayerIDForUsername(string argUsername, Action<bool>? argWasFetched)
    {
        var parameters = new Dictionary<string, object?> { ["u"] = argUsername, ["pf"] = "android", ["v"] = 0 };
        parameters["signature"] = KTRUtil.CalcServerSignatureFromDictionary(parameters, includeEncodedValues: false, hashSalt);
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, baseURL.platformValue, playerIDRequestURL.platformValue, response =>
        {
            // A failed parse sets the number to 0, so a bad answer also replaces one known before.
            // "42" passes and " 42" does not, as only a leading sign is allowed.
            playerIDSet = int.TryParse(response.content, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out playerID);
            if (!playerIDSet) KTRLogger.LogErrorFormat("Failed the fetch the player's ID. Reason: {0}", response.content);
            argWasFetched?.Invoke(playerIDSet);
        }, parameters);
    }

    public override void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public override void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    void Keep(KeptValues kept)
    {
        playerID = kept.Keep("KTR_PLAYER_ID", playerID);
        playerIDSet = kept.Keep("KTR_PLAYER_ID_SET", playerIDSet);
    }
}
