using System.Net;
using System.Net.Sockets;
using System.Text;
using Gildrun.Trial;

namespace Gildrun.Tests.Online;

/// <summary>A server of accounts on this machine, whose answers can get lost.</summary>
sealed class AccountServerHost : IDisposable
{
    readonly HttpListener listener = new();

    public AccountServerHost()
    {
        using (var free = new TcpListener(IPAddress.Loopback, 0))
        {
            free.Start();
            Address = $"http://{free.LocalEndpoint}/";
        }
        listener.Prefixes.Add(Address);
        listener.Start();
        Task.Run(Serve);
    }

    public string Address { get; }
    public AccountServer Accounts { get; set; } = new();

    /// <summary>Takes the path of a question: what the caller hears in place of the true answer, or null for that one.</summary>
    public Func<string, string?> Distort { get; set; } = static _ => null;

    /// <summary>Questions with this path never arrive, or later.</summary>
    public string? Lose { get; set; }
    public string LostQuestion { get; private set; } = "";

    /// <summary>The paths that were asked for.</summary>
    public List<string> Questions { get; } = [];

    public void Dispose() => ((IDisposable)listener).Dispose();

    async Task Serve()
    {
        while (listener.IsListening)
        {
            var call = await listener.GetContextAsync();
            var path = call.Request.Url!.AbsolutePath;
            var question = await new StreamReader(call.Request.InputStream).ReadToEndAsync();
            if (path == Lose) LostQuestion = question;
            var (status, text) = (path == Lose ? null : Accounts.Answer(path, question)) ?? (404, "");
            lock (Questions) Questions.Add(path);
            call.Response.StatusCode = status;
            call.Response.Close(Encoding.UTF8.GetBytes(Distort(path) ?? text), willBlock: false);
        }
    }
}
