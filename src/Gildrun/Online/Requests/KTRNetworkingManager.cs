using System.Globalization;
using System.Net;
using System.Text;
using Gildrun.Core;
using static Gildrun.Online.KTRRESTParameter;
using WebRequest = Engine.Web.WebRequest;

namespace Gildrun.Online;

/// <summary>
/// Asks servers for all features, each of which names its own. A request is sent once, and its answer comes on the main
/// thread, also when it failed. Without an address nothing is sent.
/// </summary>
public sealed class KTRNetworkingManager : KTRSingletonManagerBehaviour<KTRNetworkingManager>
{
    public const int DEFAULT_TIME_OUT_SECONDS = 60;
    public const int INIFINITE_TIME_OUT = -1;

    /// <summary>Opens the services that only answer this game; null where there are none.</summary>
    public KTRNetworkAppToken? drellwickNetworkAppToken;

    /// <summary>Null when the address is none. Then the handler has run already.</summary>
    public static KTRRESTRequest? ExecuteAsyncRESTRequest(WebMethod verb, string? baseUrl, string? requestPath, Action<KTRRESTResponse>? onResponse,
        IReadOnlyList<KTRRESTParameter>? parameters = null, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS)
    {
        parameters ??= [];
        var url = Join(baseUrl ?? "", requestPath ?? "") + Query(parameters);
        WebRequest request;
        try
        {
            request = Prepare(verb, url, timeOutSeconds);
        }
        catch (UriFormatException exception)
        {
            var reason = "There was an exception requesting " + requestPath;
            KTRLogger.LogException("ExecuteRESTRequestFailed", reason, exception, true);
            onResponse?.Invoke(Refusal(reason, url, parameters));
            return null;
        }

        if (KTRUtil.GetUserAgentString() is { Length: > 0 } agent) request.Headers["User-Agent"] = agent;
        foreach (var parameter in parameters)
        {
            if (parameter.type == KTRParameterType.HttpHeader) request.Headers[parameter.name] = parameter.text;
            if (parameter.type == KTRParameterType.UploadData && verb == WebMethod.Post)
                request.Body = (parameter.name, Encoding.UTF8.GetBytes(parameter.text));
        }
        request.Send(answer => onResponse?.Invoke(new((HttpStatusCode)answer.Status, answer.Text, answer.Error, url, parameters, answer.HasTimedOut)));
        return new(request);
    }

    /// <summary>As above, with every entry in the address.</summary>
    public static KTRRESTRequest? ExecuteAsyncRESTRequest(WebMethod verb, string? baseUrl, string? requestPath, Action<KTRRESTResponse>? onResponse,
        IReadOnlyDictionary<string, object?>? parameters, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS) =>
        ExecuteAsyncRESTRequest(verb, baseUrl, requestPath, onResponse,
            parameters?.Select(static entry => new KTRRESTParameter(entry.Key, entry.Value)).ToList(), timeOutSeconds);

    /// <summary>For services that ask who is calling: gets a token for them first.</summary>
    public static void ExecuteAsyncDrellwickRESTRequest(WebMethod verb, string? baseUrl, string? requestPath, Action<KTRRESTResponse>? onResponse,
        IReadOnlyList<KTRRESTParameter>? parameters = null, int timeOutSeconds = DEFAULT_TIME_OUT_SECONDS)
    {
        parameters ??= [];
        if (instance.OrNull()?.drellwickNetworkAppToken is not { } appToken)
        {
            Refuse("KTRNetworkingManager is not initialized");
            return;
        }
        // Whether a token still holds is for the servers to say, not for a clock that may be wrong.
        appToken.GetTokenAsync(KTRServerTimeManager.instance.OrNull()?.currentTime ?? KTRDateTime.Now, token =>
        {
            if (token == "") Refuse("Drellwick AppToken is invalid and cannot be refreshed");
            else
                ExecuteAsyncRESTRequest(verb, baseUrl, requestPath, onResponse,
                    [new("ApplicationToken", token, KTRParameterType.HttpHeader), .. parameters], timeOutSeconds);
        });

        void Refuse(string reason) => onResponse?.Invoke(Refusal(reason, Join(baseUrl ?? "", requestPath ?? ""), parameters));
    }

    /// <summary>Tells whether there was an answer, and the size in bytes: 0 when the server doesn't say, -1 without an answer.</summary>
    public static WebRequest? GetFileSize(string url, int timeOutSeconds, Action<bool, long> onSize) => Send(WebMethod.Head, url, timeOutSeconds, answer =>
    {
        if (answer.Error is null) onSize(true, long.TryParse(answer.Headers.GetValueOrDefault("Content-Length"), CultureInfo.InvariantCulture, out var size) ? size : 0);
        else onSize(false, -1);
    });

    /// <summary>
    /// The file changes only when all of the picture is there and can be shown: some networks answer every question with a
    /// page of their own.
    /// </summary>
    public static WebRequest? DownloadImageUrlToFile(string url, string path, int timeOutSeconds, Action<bool> onDone) =>
        Send(WebMethod.Get, url, timeOutSeconds, answer =>
        {
            answer.Texture.OrNull()?.DestroyNow();
            if (answer.Error is { } error) Log.Warning($"No picture came from {url}: {error}");
            onDone(answer.Error is null);
        }, request => (request.File, request.WantsTexture) = (path, true));

    /// <summary>Hands over null when there is no such picture.</summary>
    public static void DownloadImageUrlToTexture(string url, bool isReadable, Action<Texture?> onDone) => Send(WebMethod.Get, url, INIFINITE_TIME_OUT, answer =>
    {
        if (!isReadable) answer.Texture.OrNull()?.Upload(dropCopy: true);
        onDone(answer.Texture);
    }, static request => request.WantsTexture = true);

    /// <summary>Null when the address is none, as some that servers name are. Then the answer has been given already.</summary>
    static WebRequest? Send(WebMethod verb, string url, int timeOutSeconds, Action<WebAnswer> done, Action<WebRequest>? prepare = null)
    {
        try
        {
            var request = Prepare(verb, url, timeOutSeconds);
            prepare?.Invoke(request);
            request.Send(done);
            return request;
        }
        catch (UriFormatException exception)
        {
            done(new() { Error = exception.Message });
            return null;
        }
    }

    /// <summary>Throws <see cref="UriFormatException"/> when this is no address of a server.</summary>
    static WebRequest Prepare(WebMethod verb, string url, int timeOutSeconds)
    {
        var address = new Uri(url);
        // A path alone would be taken for a file on some systems.
        if (address.Scheme is not ("http" or "https")) throw new UriFormatException($"\"{url}\" is no address of a server");

        return new(verb, address) { TimeLimit = timeOutSeconds < 0 ? null : TimeSpan.FromSeconds(timeOutSeconds) };
    }

    static string Join(string baseUrl, string path)
    {
        if (path == "") return baseUrl;

        return (baseUrl.EndsWith('/'), path.StartsWith('/')) switch
        {
            (true, true) => baseUrl + path[1..],
            (false, false) => $"{baseUrl}/{path}",
            _ => baseUrl + path,
        };
    }

    // The servers expect a second question mark where the address has one already.
    static string Query(IReadOnlyList<KTRRESTParameter> parameters)
    {
        var pairs = parameters.Where(static parameter => parameter.type == KTRParameterType.QueryString)
            .Select(static parameter => $"{KTRUtil.EscapeLongDataString(parameter.name)}={KTRUtil.EscapeLongDataString(parameter.text)}");
        return string.Join('&', pairs) is { Length: > 0 } query ? "?" + query : "";
    }

    static KTRRESTResponse Refusal(string reason, string url, IReadOnlyList<KTRRESTParameter> parameters) =>
        new(HttpStatusCode.Unauthorized, "", reason, url, parameters);
}
