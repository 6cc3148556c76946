using System.Globalization;
using Gildrun.Online;

namespace Gildrun.Core;

/// <summary>The time of the server, by which days begin for all players alike. Until it is known, the device's own holds.</summary>
public sealed class KTRServerTimeManager : KTRSingletonManagerBehaviour<KTRServerTimeManager>, KTRITimeProvider
{
    public delegate void TimeRequestCompleted(DateTime time, bool succeeded);

    const string Opening = "<string>";
    const string Closing = "</string>";

    // Clocks that their network sets right move by less.
    const double SecondsOfSleep = 30;

    static readonly long mostSeconds = DateTimeOffset.MaxValue.AddYears(-1).ToUnixTimeSeconds();

    public KTRPlatformStrings baseURL = new();
    public KTRPlatformStrings getTimeURL = new();

    DateTime serverTime;
    double lastServerRequestTime;
    double lastKnownServerTimeRequestTimeThisSession;
    double clockLeadAtRequest;
    bool lastRequestTrusted;
    bool areThereActiveRequestForServerTime;
    int lastRequest, lastAnsweredRequest;

    public bool lastRequestSucceeded { get; private set; }
    public bool hasEverReceivedServerTime => serverTime != default;

    public DateTime currentTime =>
        hasEverReceivedServerTime ? Clock.ToLocal(serverTime.AddSeconds(Clock.RealTime - lastServerRequestTime)) : KTRDateTime.Now;

    /// <summary>By how much the device's clock is ahead of the engine's, which stands still while the computer sleeps.</summary>
    static double ClockLead => (Clock.UtcNow - DateTime.UnixEpoch).TotalSeconds - Clock.RealTime;

    public bool IsServerTimeAvailableAndTrusted() => lastRequestSucceeded && lastRequestTrusted;

    public bool HasEnoughTimePassedSinceLastServerTimeRequest(float requiredMinutes) =>
        !areThereActiveRequestForServerTime && Clock.RealTime - lastKnownServerTimeRequestTimeThisSession >= requiredMinutes * 60;

    public void FetchLatestTimeIfNeeded()
    {
        if (!lastRequestSucceeded) FetchLatestTime(null);
    }

    public void FetchLatestTime(TimeRequestCompleted? callback)
    {
        areThereActiveRequestForServerTime = true;
        lastKnownServerTimeRequestTimeThisSession = Clock.RealTime;
        clockLeadAtRequest = ClockLead;
        var request = ++lastRequest;
        GetCurrentTimeAsynch(response =>
        {
            // An answer that was overtaken tells an older time, perhaps one from before the computer slept.
            if (request > lastAnsweredRequest)
            {
                lastAnsweredRequest = request;
                lastRequestSucceeded = lastRequestTrusted = TryTakeTime(response);
            }
            areThereActiveRequestForServerTime = false;
            callback?.Invoke(currentTime, lastRequestSucceeded);
        });
    }

    public KTRRESTRequest? GetCurrentTimeAsynch(Action<KTRRESTResponse> argCB) =>
        KTRNetworkingManager.ExecuteAsyncRESTRequest(WebMethod.Get, baseURL.platformValue, getTimeURL.platformValue, argCB);

    /// <summary>At once when the time is known; otherwise asks first, and hands over the zero date when that fails.</summary>
    public void PerformTimeDependentAction(TimeRequestCompleted actionToPerform)
    {
        if (lastRequestSucceeded) actionToPerform(currentTime, true);
        else FetchLatestTime((time, succeeded) => actionToPerform(succeeded ? time : default, succeeded));
    }

    public void OnResume()
    {
        lastRequestTrusted = false;
        FetchLatestTime(null);
    }

    /// <summary>A game that stays open while the computer sleeps would stay in yesterday.</summary>
    public override void DoUpdate(KTRTimeVals timeVals)
    {
        if (Math.Abs(ClockLead - clockLeadAtRequest) > SecondsOfSleep) OnResume();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        FetchLatestTimeIfNeeded();
    }

    bool TryTakeTime(KTRRESTResponse response)
    {
        var start = response.content.IndexOf(Opening, StringComparison.Ordinal) + Opening.Length;
        var end = response.content.IndexOf(Closing, StringComparison.Ordinal);
        if (response.responseStatus != KTRResponseStatus.Completed || start < Opening.Length || end < start ||
            !long.TryParse(response.content.AsSpan(start, end - start), NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var seconds) ||
            seconds <= 0 || seconds > mostSeconds) return false;

        serverTime = DateTime.UnixEpoch.AddSeconds(seconds);
        lastServerRequestTime = Clock.RealTime;
        return true;
    }
}
