using System.Globalization;
using System.Text.Json;
using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Events;

/// <summary>
/// Tells the server of wins and hears the total of all players. Nobody waits for it: without an answer the total stays as it is, and
/// a win that can't be told is not told later.
/// </summary>
/// <param name="getActiveEvent">The only event for which anything is asked.</param>
/// <param name="totalRaised">Called after each answer that names a higher total.</param>
public sealed class KTRCommunityEventServerManager(
    KTRCommunityEventServerConfiguration configuration, Func<KTRCommunityEventData?> getActiveEvent, Action<KTRCommunityEventData> totalRaised)
{
    /// <summary>What is counted, as the server knows it.</summary>
    const int Wins = 1;

    // To ask the system for a network takes longer than a whole frame should.
    const float SecondsBetweenChecks = 1;

    float secondsToCheck;
    bool didMakeAtLeastOneUpdateValuesRequest, didLastUpdateValuesTimeout, isUpdateValuesRequestActive;

    /// <summary>Asks for the total when it is time. To be called in every frame.</summary>
    public void DoUpdateCycleServerRequest(KTRTimeVals timeVals)
    {
        secondsToCheck -= timeVals.deltaRealTime;
        if (secondsToCheck > 0) return;

        secondsToCheck = SecondsBetweenChecks;
        if (getActiveEvent() is not { } active || !IsRefreshDue(active) || !IsServerReachable()) return;

        didMakeAtLeastOneUpdateValuesRequest = isUpdateValuesRequestActive = true;
        SendRequestToServer(active, 0, response =>
        {
            isUpdateValuesRequestActive = false;
            didLastUpdateValuesTimeout |= response.responseStatus == KTRResponseStatus.TimedOut;
        });
    }

    public void PostStatsToCommunity(KTRCommunityEventData active, int wins)
    {
        if (active.currentEventStatus == KTRTimedEventStatus.Playable && IsServerReachable()) SendRequestToServer(active, wins);
    }

    bool IsRefreshDue(KTRCommunityEventData active)
    {
        if (isUpdateValuesRequestActive || active.currentEventStatus < KTRTimedEventStatus.Playable) return false;
        if (!didMakeAtLeastOneUpdateValuesRequest) return true;

        var pause = didLastUpdateValuesTimeout
            ? KTRCommunityEventServerConfiguration.requestFailureRetrySeconds : KTRCommunityEventServerConfiguration.minimumRequestCycleSeconds;
        return (KTRDateTime.Now - active.serverData.lastRequestTime).TotalSeconds >= pause;
    }

    // One on this machine needs no network.
    bool IsServerReachable() => configuration.baseURL is { } address && (address.IsLoopback || KTRUtil.IsInternetAvailable());

    void SendRequestToServer(KTRCommunityEventData active, int wins, Action<KTRRESTResponse>? answered = null)
    {
        active.serverData.lastRequestTime = KTRDateTime.Now;
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, configuration.baseURL!.AbsoluteUri, KTRCommunityEventServerConfiguration.requestUrl, response =>
        {
            answered?.Invoke(response);
            if (response.responseStatus != KTRResponseStatus.Completed) return;

            didLastUpdateValuesTimeout = false;
            // The event may have ended meanwhile.
            if (getActiveEvent() != active || ReadTotal(response.content) is not { } total || total <= active.serverData.cachedCommunityProgress) return;

            active.serverData.cachedCommunityProgress = total;
            totalRaised(active);
        }, BuildRequestParams(active.GetDefinition(), wins), KTRCommunityEventServerConfiguration.timeOutSeconds);
    }

    Dictionary<string, object?> BuildRequestParams(KTRCommunityEventDefinition definition, int wins)
    {
        Dictionary<string, object?> parameters = new()
        {
            ["v"] = 0,
            ["g"] = KTRCommunityEventServerConfiguration.gameId,
            ["e"] = definition.serverEventId,
            ["p"] = definition.usesSharedPlatform ? "both" : "android",
            ["sd"] = definition.startDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
            ["ed"] = definition.endDate.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture),
            ["s[0]"] = Wins,
            ["sv[0]"] = wins,
        };
        parameters["signature"] = KTRUtil.CalcServerSignatureFromDictionary(parameters, includeEncodedValues: false, configuration.salt);
        return parameters;
    }

    /// <summary>Null when the answer tells none.</summary>
    static int? ReadTotal(string answer)
    {
        try
        {
            if (Json.Read(answer) is not Dictionary<string, object?> members) throw new JsonException("It is no object.");

            // Where a server explains an error, there is a text in the place of the first object.
            return new KTRUtil.JSonObjectDictionary(members)
                .TryGetObjectDictionary("payload", throwException: false)
                .TryGetObjectDictionary("event_obj", throwException: false)
                .TryGetListOfDictionary("stats", throwException: false)
                .Find(static stat => stat.TryGetInt("stat_id", throwException: false) == Wins)?.TryGetInt("value", throwException: false);
        }
        catch (JsonException exception)
        {
            KTRLogger.LogErrorFormat("Community Event | Unable to deserialize server JSON: {0}", exception.Message);
            return null;
        }
    }
}
