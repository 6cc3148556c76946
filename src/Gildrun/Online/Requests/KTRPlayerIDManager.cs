using System.Globalization;
using Gildrun.Core;

namespace Gildrun.Online;

/// <summary>The number by which servers know the player, once they have a name.</summary>
public sealed class KTRPlayerIDManager : KTRSingletonManagerBehaviour<KTRPlayerIDManager>
{
    const string PLAYER_ID_KEY = "KTR_PLAYER_ID";
    const string PLAYER_ID_SET_KEY = "KTR_PLAYER_ID_SET";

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
            playerIDSet = int.TryParse(response.content, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out playerID);
            if (!playerIDSet) KTRLogger.LogErrorFormat("Failed the fetch the player's ID. Reason: {0}", response.content);
            argWasFetched?.Invoke(playerIDSet);
        }, parameters);
    }

    public override void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetInt(PLAYER_ID_KEY, playerID);
        writer.SetBool(PLAYER_ID_SET_KEY, playerIDSet);
    }

    public override void LoadMyData(KTRIStorageReader reader)
    {
        playerID = reader.GetInt(PLAYER_ID_KEY, 0);
        playerIDSet = reader.GetBool(PLAYER_ID_SET_KEY, false);
    }
}
