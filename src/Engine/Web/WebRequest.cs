using Engine.Drawing;
using Engine.Files;
using Engine.Program;

namespace Engine.Web;

/// <summary>One question to a web server. The answer comes on the main thread, in a later frame.</summary>
public sealed class WebRequest(WebMethod method, Uri address)
{
    const int FirstErrorStatus = 400;
    const int PieceSize = 1 << 16;

    // A server that never comes to an end would fill the memory within seconds.
    const int MostBytes = 1 << 26;

    // Made with the first request, away from the main thread: it takes a while.
    static readonly Lazy<HttpClient> client = new(static () => new(new InnerServers()) { Timeout = Timeout.InfiniteTimeSpan });

    readonly CancellationTokenSource abort = new();
    volatile float progress;
    Task<WebAnswer>? exchange;
    Action<WebAnswer>? done;

    /// <summary>By name, in letters of any size.</summary>
    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    /// <summary>What is sent along, and of which kind it is.</summary>
    public (string Type, byte[] Content)? Body { get; set; }

    /// <summary>For the whole exchange; without one it may take for ever.</summary>
    public TimeSpan? TimeLimit { get; set; }

    /// <summary>Takes the body when all went well. Until then the file stays as it is. Its folder is made if there is none.</summary>
    public string? File { get; set; }

    /// <summary>Whether the body is a picture. If it is none, or only a part, that is an error.</summary>
    public bool WantsTexture { get; set; }

    /// <summary>How much of the body is here, from 0 to 1; 0 while nobody knows how long it is.</summary>
    public float Progress => progress;

    public bool IsDone { get; private set; }

    public void Send(Action<WebAnswer> done)
    {
        if (TimeLimit is { } limit) abort.CancelAfter(limit);
        this.done = done;
        var run = MainThread.Run;
        exchange = Task.Run(async () =>
        {
            var answer = await Ask();
            MainThread.Post(() =>
            {
                if (run == MainThread.Run) Deliver(answer);
            });
            return answer;
        });
    }

    /// <summary>For a program that ends, and has no later frame: the answer comes within this call, unless it takes longer than this.</summary>
    public void Wait(TimeSpan longest)
    {
        if (exchange?.Wait(longest) == true) Deliver(exchange.Result);
    }

    /// <summary>Nobody hears of the answer any more.</summary>
    public void Abort()
    {
        IsDone = true;
        abort.Cancel();
    }

    void Deliver(WebAnswer answer)
    {
        if (IsDone) return;

        IsDone = true;
        done!(answer);
    }

    async Task<WebAnswer> Ask()
    {
        var answer = new WebAnswer();
        try
        {
            using var question = MakeQuestion();
            using var response = await client.Value.SendAsync(question, HttpCompletionOption.ResponseHeadersRead, abort.Token);
            answer = answer with
            {
                Status = (int)response.StatusCode,
                Error = (int)response.StatusCode < FirstErrorStatus ? null : $"The server answered {(int)response.StatusCode} {response.ReasonPhrase}",
                Headers = response.Headers.Concat(response.Content.Headers)
                    .ToDictionary(static header => header.Key, static header => string.Join(", ", header.Value), StringComparer.OrdinalIgnoreCase),
            };
            answer = answer with { Content = await ReadBody(response.Content) };
            return answer.Error is null ? Unpack(answer) : answer;
        }
        // Servers, networks and disks fail in more ways than anyone can list. All of them are answers.
        catch (Exception exception)
        {
            return abort.IsCancellationRequested
                ? answer with { Error = $"No whole answer within {TimeLimit?.TotalSeconds} s", HasTimedOut = true }
                : answer with { Error = exception.Message };
        }
    }

    HttpRequestMessage MakeQuestion()
    {
        var question = new HttpRequestMessage(new(method.ToString().ToUpperInvariant()), address);
        if (Body is var (type, content))
        {
            question.Content = new ByteArrayContent(content);
            question.Content.Headers.TryAddWithoutValidation("Content-Type", type);
        }
        foreach (var (name, value) in Headers)
            if (!question.Headers.TryAddWithoutValidation(name, value)) question.Content?.Headers.TryAddWithoutValidation(name, value);
        return question;
    }

    async Task<byte[]> ReadBody(HttpContent content)
    {
        using var body = new MemoryStream();
        using var source = await content.ReadAsStreamAsync(abort.Token);
        var piece = new byte[PieceSize];
        while (await source.ReadAsync(piece, abort.Token) is > 0 and var length)
        {
            body.Write(piece, 0, length);
            if (body.Length > MostBytes) throw new InvalidDataException($"The answer is longer than {MostBytes >> 20} MB");

            if (content.Headers.ContentLength is { } whole) progress = (float)body.Length / whole;
        }
        return body.ToArray();
    }

    WebAnswer Unpack(WebAnswer answer)
    {
        var texture = WantsTexture ? new Texture(1, 1) : null;
        if (texture?.Decode(answer.Content) == false) return answer with { Error = "The server sent no picture that can be shown" };

        if (File is not null)
        {
            Directory.CreateDirectory(Path.GetDirectoryName(File)!);
            SafeFile.Write(File, answer.Content);
        }
        return answer with { Texture = texture };
    }
}
