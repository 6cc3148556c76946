namespace Gildrun.Core;

/// <summary>Asks the store once which link led to the game, and hands the answer over once. A store that is busy is asked again.</summary>
public sealed class KTRAndroidInstallReferrer : KTRISaveable
{
    const string ReferrerKey = "InstallReferrer";
    const string ConsumedKey = "InstallReferrerConsumed";
    const int MostAttempts = 3;

    // What the store answers.
    const int Answered = 0, Unavailable = 1, Disconnected = -1;

    static readonly TimeSpan timeForAttempts = TimeSpan.FromMinutes(1);

    bool installReferrerConsumed;
    int requestAttempts;
    DateTime requestStartTime;
    Action<string>? onRequestCompleted;

    /// <summary>Null until there is an answer; empty when there will never be one.</summary>
    public string? installReferrerString { get; private set; }

    public void DoFirstUpdate()
    {
        if (installReferrerString is not null) return;

        (requestAttempts, requestStartTime) = (0, KTRDateTime.UtcNow);
        StartRequest();
    }

    /// <summary>At once if the answer is there. Only the first to get it is told.</summary>
    public void WaitForInstallReferrerData(Action<string> argOnDataReceived)
    {
        if (installReferrerConsumed) return;

        onRequestCompleted += argOnDataReceived;
        HandOver();
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        if (installReferrerString is not null) writer.SetString(ReferrerKey, installReferrerString);
        writer.SetBool(ConsumedKey, installReferrerConsumed);
    }

    public void LoadMyData(KTRIStorageReader reader) =>
        (installReferrerString, installReferrerConsumed) = (reader.GetString(ReferrerKey, null), reader.GetBool(ConsumedKey, false));

    void StartRequest()
    {
        requestAttempts++;
        KTRUtil.GetInstallReferrer((code, answer) => KTRThreadManager.ExecuteOnMainThread(() => HandleAnswer(code, answer)));
    }

    void HandleAnswer(int code, string answer)
    {
        if (code != Answered) KTRLogger.LogErrorFormat("Install Referrer: Failed to retrieve referrer data: {0} ({1})", answer, code);
        if (code is Unavailable or Disconnected)
        {
            if (requestAttempts < MostAttempts && KTRDateTime.UtcNow - requestStartTime < timeForAttempts) StartRequest();
            return;
        }
        installReferrerString = code == Answered ? Uri.UnescapeDataString(answer).ToLowerInvariant() : "";
        HandOver();
    }

    void HandOver()
    {
        if (installReferrerString is null || onRequestCompleted is null) return;

        var waiting = onRequestCompleted;
        (onRequestCompleted, installReferrerConsumed) = (null, true);
        waiting(installReferrerString);
    }
}
