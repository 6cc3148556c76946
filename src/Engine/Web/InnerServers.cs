using System.Collections.Concurrent;
using System.Net;

namespace Engine.Web;

/// <summary>Servers that are part of the program: asked and answering like any other, but without a network.</summary>
public sealed class InnerServers() : DelegatingHandler(new SocketsHttpHandler { UseCookies = false })
{
    static readonly ConcurrentDictionary<string, Func<Uri, string?>> servers = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>The questions come from any thread. Null says that there is no such page.</summary>
    public static void Open(string host, Func<Uri, string?> answer) => servers[host] = answer;

    protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellation)
    {
        if (!servers.TryGetValue(request.RequestUri!.Host, out var answer)) return base.SendAsync(request, cancellation);

        var text = answer(request.RequestUri);
        return Task.FromResult(new HttpResponseMessage(text is null ? HttpStatusCode.NotFound : HttpStatusCode.OK) { Content = new StringContent(text ?? "") });
    }
}
