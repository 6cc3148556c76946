using System.Net;

namespace Gildrun.Online;

/// <summary>What a server answered, or why it did not.</summary>
/// <param name="content">Also explains errors; empty when there was no answer.</param>
/// <param name="errorMessage">Null when all went well.</param>
/// <param name="statusCode">0 when there was no answer; <see cref="HttpStatusCode.Unauthorized"/> when nothing could be asked.</param>
public sealed record KTRRESTResponse(
    HttpStatusCode statusCode, string content, string? errorMessage, string targetUrl, IReadOnlyList<KTRRESTParameter> requestedParameters, bool hasTimedOut = false)
{
    public KTRResponseStatus responseStatus =>
        errorMessage is null ? KTRResponseStatus.Completed : hasTimedOut ? KTRResponseStatus.TimedOut : KTRResponseStatus.Error;

    public override string ToString()
    {
        var error = errorMessage is null ? "" : $"\n[Error]:{errorMessage}";
        return $"[Response]:{responseStatus}\n[Status]:{statusCode}\n[URL]:{targetUrl}{error}\n[Content]:{content}";
    }
}
