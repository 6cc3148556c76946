/*
 * Turns the JSON answer of the service into a claim code and a status, and the status into a text
 * for the player.
 */
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>How far the service is with a copy.</summary>
sealed record PortabilityRequestStatusResponse(string claimCode, string requestStatus)
{
    /// <summary>Null when the answer tells nothing of the kind.</summary>
    public static PortabilityRequestStatusResponse? Read(string answer)
    {
        var members = KTRUtil.DeserializeJSonStringToDictionary(answer);
        // Only requestStatus decides: if it is missing or empty the result is null, even when a
        // claimCode is there.
        return members?.TryGetString("requestStatus", throwException: false) is { Length: > 0 } status
            ? new(members.TryGetString("claimCode", throwException: false)!, status)
            : null;
    }

    /// <summary>
    /// Compares exactly: "Completed" gives READY, but "completed", like any unknown status, gives
    /// RECEIVED.
    /// </summary>
    public LocKey.KTR GetRequestStatusString() => requestStatus switch
    {
        "Completed" => LocKey.KTR.GDPR_PORTABILITY_STATUS_READY,
        "In Progress" or "Opened" => LocKey.KTR.GDPR_PORTABILITY_STATUS_IN_PROGRESS,
        _ => LocKey.KTR.GDPR_PORTABILITY_STATUS_RECEIVED,
    };
}
