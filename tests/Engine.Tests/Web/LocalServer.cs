using System.Collections.Immutable;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests.Web;

/// <summary>A server on this machine that gives every caller the same raw answer, or none.</summary>
sealed class LocalServer : IDisposable
{
    readonly TcpListener listener = new(IPAddress.Loopback, 0);
    readonly List<TcpClient> hanging = [];

    /// <param name="answer">As it goes over the wire; null hangs, an empty one closes the connection.</param>
    public LocalServer(string? answer)
    {
        listener.Start();
        Task.Run(() => Serve(answer));
    }

    public string Address => $"http://{listener.LocalEndpoint}/";

    /// <summary>What was asked, each as one text of head and body. More may come while a test reads.</summary>
    public ImmutableList<string> Questions { get; private set; } = [];

    public static string Answer(string status, string body, string headers = "") =>
        $"HTTP/1.1 {status}\r\nContent-Length: {Encoding.UTF8.GetByteCount(body)}\r\nConnection: close\r\n{headers}\r\n{body}";

    public void Dispose()
    {
        listener.Dispose();
        foreach (var caller in hanging) caller.Dispose();
    }

    async Task Serve(string? answer)
    {
        while (true)
        {
            var caller = await listener.AcceptTcpClientAsync();
            var question = new byte[1 << 16];
            int length = 0, piece;
            // Head and body may come one after the other, or the caller goes without a word.
            do length += piece = await caller.GetStream().ReadAsync(question.AsMemory(length));
            while (piece > 0 && !IsWhole(Encoding.UTF8.GetString(question, 0, length)));
            Questions = Questions.Add(Encoding.UTF8.GetString(question, 0, length));
            if (answer is null)
            {
                hanging.Add(caller);
                continue;
            }
            await caller.GetStream().WriteAsync(Encoding.UTF8.GetBytes(answer));
            caller.Dispose();
        }
    }

    static bool IsWhole(string question)
    {
        var parts = question.Split("\r\n\r\n", 2);
        var length = parts[0].Split("\r\n").FirstOrDefault(static line => line.StartsWith("Content-Length:"))?.Split(':')[1];
        return parts.Length == 2 && Encoding.UTF8.GetByteCount(parts[1]) >= int.Parse(length ?? "0");
    }
}
