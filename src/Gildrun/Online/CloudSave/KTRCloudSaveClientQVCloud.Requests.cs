/*
 * Posts the reads and writes that the base class asks for, and turns the server's answers into a
 * result code or a reason for failure. A read runs from LoadLastSaveFileFromCloud through
 * ReadDataFromCloudServer to ReadLoadAnswer, a write from SaveCurrentDataToCloud through
 * WriteDataToCloudServer to ReadSaveAnswer; both answers pass Refuse first. Both send
 * latestChunkVersion and leave the version they got in
 * localParsedChunkVersionFromInProgressRequest. While an account switch is pending, neither
 * starts.
 */
using System.Diagnostics;
using System.Net;
using Gildrun.Core;
using static Gildrun.Core.KTRGameManagerBase;
using static Gildrun.Online.KTRCloudSaveClientBase.CloudLoadResult;

namespace Gildrun.Online;

// How the server is asked for its copy, and gets a new one.
public sealed partial class KTRCloudSaveClientQVCloud
{
    const string PendingSwitch = "Attempted Load during pending Account Switch";

    public KTRPlatformSchemeStrings cloudLoadURLs = new() { platformSchemeStrings = [] };
    public KTRPlatformSchemeStrings cloudSaveURLs = new() { platformSchemeStrings = [] };

    /// <summary>
    /// Holds the request posted last, read or write, so that FinishRequests can wait for it.
    /// </summary>
    KTRRESTRequest? request;

    static KTRAuthenticationManager? Account => KTRAuthenticationManager.instance;

    /// <summary>While the player is asked whose progress is to stay, none is read or written.</summary>
    static bool IsSwitchPending => Account.OrNull() is { IsAccountSwitchPending: true };

    public override void LoadLastSaveFileFromCloud(LoadCompleted then)
    {
        // Reports true though nothing was read. LoadLatestAndSaveToCloud then tries to write,
        // SaveCurrentDataToCloud refuses because of the same switch, and the caller's action still
        // runs.
        if (IsSwitchPending) then(true, DataNotFoundOrInvalid, PendingSwitch);
        else base.LoadLastSaveFileFromCloud(then);
    }

    /// <summary>
    /// When this returns false, the action has not been called; the caller has to go on by itself.
    /// </summary>
    public override bool SaveCurrentDataToCloud(CloudSaveType cloudRules, Action? then = null) =>
        Account.OrNull() is { IsAccountSwitchPending: false } account && account.HasValidSessionToken() && base.SaveCurrentDataToCloud(cloudRules, then);

    /// <summary>The game closes: the last copy has to leave the machine before.</summary>
    public void FinishRequests(TimeSpan longest)
    {
        // One limit covers all the waiting: if 3 of 5 seconds are gone, the next wait gets at most
        // 2. The field is read again on each turn, so a request that an answer posts meanwhile is
        // waited for too.
        var waiting = Stopwatch.StartNew();
        while (request is { IsPending: true } && waiting.Elapsed < longest) request.Wait(longest - waiting.Elapsed);
    }

    protected override void ReadDataFromCloudServer(OnReadDataCallback answer)
    {
        // An answer that fails before its version is read thus leaves 0, not the version of an
        // earlier request.
        localParsedChunkVersionFromInProgressRequest = 0;
        if (Account.OrNull() is not { } account || !account.HasValidSessionToken())
        {
            // Even without a request there must be an answer: the base class has marked a request
            // as under way, and only the answer lifts that.
            answer(true, null, NotLoggedIn, "Can't load cloud data because QV authentication is not logged in");
            return;
        }
        request = account.Post(cloudLoadURLs, new()
        {
            ["AppId"] = account.drellwickServerAppId,
            ["GamePlayerId"] = account.currGamePlayerID,
            ["SessionToken"] = account.currSessionToken,
            ["Verifiers"] = new[] { new Dictionary<string, object?> { ["ChunkId"] = 0, ["ChunkVersion"] = latestChunkVersion } },
        }, response =>
        {
            var (data, code, information) = ReadLoadAnswer(response);
            // No data counts as an error here, also for a stale or a missing copy. Take in the
            // base class looks at those two codes before the error flag, and treats them as
            // successful reads.
            answer(data is null, data, code, information);
        });
    }

    protected override void WriteDataToCloudServer(OnWriteDataCallback answer)
    {
        // SaveCurrentDataToCloud has checked the account and its session earlier in the same call,
        // and Submit has filled submittedDataSentToCloud.
        var account = Account!;
        localParsedChunkVersionFromInProgressRequest = 0;
        request = account.Post(cloudSaveURLs, new()
        {
            ["AppId"] = account.drellwickServerAppId,
            ["GamePlayerId"] = account.currGamePlayerID,
            ["SessionToken"] = account.currSessionToken,
            ["DeviceId"] = deviceHistory.cloudDeviceId,
            ["GameData"] = new[]
            {
                new Dictionary<string, object?> { ["ChunkId"] = 0, ["ChunkVersion"] = latestChunkVersion, ["ChunkData"] = submittedDataSentToCloud },
            },
        }, response =>
        {
            var failure = ReadSaveAnswer(response);
            answer(failure is not null, failure);
        });
    }

    (string? Data, CloudLoadResult Code, string Information) ReadLoadAnswer(KTRRESTResponse response)
    {
        if (KTRUtil.DeserializeJSonStringToDictionary(response.content) is not { } answer)
            return (null, DataNotFoundOrInvalid, $"Load response content dict invalid, response status: {response.statusCode} {response.responseStatus}");
        if (Refuse(response, answer) is { } errorCode)
            return (null, RestRequestFailed, $"Load response invalid: {response.statusCode} {response.responseStatus}, errorCode = {errorCode}");
        // The switch may have begun after the request was posted. The answer is dropped before it
        // touches the device history or the version.
        if (IsSwitchPending) return (null, DataNotFoundOrInvalid, PendingSwitch);
        if (!answer.GetKeys().Contains("GameData")) return (null, DataNotFoundOrInvalid, "Load response game data missing");
        // Only an empty list says so: whoever takes nonsense for it, forgets what both sides know.
        if (answer.TryGetObject("GameData", throwException: false) is null or List<object?> { Count: 0 })
            return (null, ContainerDoesNotExist, "Load response data does not exist on cloud");
        // An empty list has returned above, so there is a first chunk to look at.
        if (answer.TryGetObject("GameData") is not List<object?> chunks || chunks[0] is not Dictionary<string, object?> chunk)
            return (null, DataNotFoundOrInvalid, "Load response chunk dict invalid");
        if (!chunk.TryGetValue("DeviceVersions", out var versions)) return (null, DataNotFoundOrInvalid, "Load response chunk dict missing device history");
        // This comes before the versions are compared, so the device history is read from a stale
        // answer too.
        if (!deviceHistory.LoadDeviceVersionsList(versions)) return (null, DataNotFoundOrInvalid, "Load response device history is invalid");

        var version = ReadVersion(chunk);
        // If 7 is known and 7 comes back, the data is not looked at, and the noted version stays
        // 0.
        if (version == latestChunkVersion) return (null, DataLoadedAndIsStale, "Loaded data but chunk version is the same");

        localParsedChunkVersionFromInProgressRequest = version;
        return chunk.GetValueOrDefault("ChunkData") is string { Length: > 0 } data
            ? (data, DataLoadedSuccessfully, "")
            : (null, DataNotFoundOrInvalid, "Load response chunk data missing or invalid");
    }

    /// <summary>Returns what went wrong, or null.</summary>
    string? ReadSaveAnswer(KTRRESTResponse response)
    {
        if (KTRUtil.DeserializeJSonStringToDictionary(response.content) is not { } answer)
            return $"Save response content dict invalid, response status: {response.statusCode} {response.responseStatus}";
        if (Refuse(response, answer) is { } errorCode)
            return $"Save response invalid: {response.statusCode} | {response.errorMessage} | {response.responseStatus} | {errorCode}";
        if (!answer.GetKeys().Contains("GameData")) return "Save response game data missing";
        if (answer.TryGetObject("GameData") is not List<object?> { Count: > 0 } chunks) return "Save response chunk list invalid";
        if (chunks[0] is not Dictionary<string, object?> chunk) return "Save response chunk dict invalid";

        // Noted only when all checks have passed; after a failure it is still 0.
        localParsedChunkVersionFromInProgressRequest = ReadVersion(chunk);
        return null;
    }

    /// <summary>Returns the server's reason, or null when it did what it was asked for. A session that it doesn't know ends here.</summary>
    static string? Refuse(KTRRESTResponse response, KTRUtil.JSonObjectDictionary answer)
    {
        if (response is { statusCode: HttpStatusCode.OK, responseStatus: KTRResponseStatus.Completed }) return null;

        // Without a code this is empty, not null, since null would tell the callers that the
        // request succeeded.
        var errorCode = answer.TryGetString("errorCode", throwException: false) ?? "";
        if (response.statusCode == HttpStatusCode.Forbidden && KTRAuthenticationManager.DoesRESTResponseErrorCodeSayInvalidSessionToken(errorCode))
            Account.OrNull()?.ClearSessionToken();
        return errorCode;
    }

    /// <summary>
    /// A missing version, or one that is no long, gives 0. One beyond the range of int wraps round
    /// instead of throwing: 4294967297 becomes 1.
    /// </summary>
    static int ReadVersion(Dictionary<string, object?> chunk) => chunk.GetValueOrDefault("ChunkVersion") is long version ? unchecked((int)version) : 0;
}
