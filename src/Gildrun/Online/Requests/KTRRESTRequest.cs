namespace Gildrun.Online;

/// <summary>A request that is on its way.</summary>
public sealed class KTRRESTRequest(WebRequest request)
{
    public bool IsPending => !request.IsDone;

    /// <summary>Whoever asked won't hear of it any more.</summary>
    public void Cancel() => request.Abort();
}
