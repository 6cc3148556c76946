namespace Gildrun.Online;

/// <summary>A request that is on its way.</summary>
public sealed class KTRRESTRequest(WebRequest request)
{
    public bool IsPending => !request.IsDone;

    /// <summary>For a game that closes: the answer comes within this call, unless it takes longer than this.</summary>
    public void Wait(TimeSpan longest) => request.Wait(longest);

    /// <summary>Whoever asked won't hear of it any more.</summary>
    public void Cancel() => request.Abort();
}
