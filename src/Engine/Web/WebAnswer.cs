using System.Text;
using Engine.Drawing;

namespace Engine.Web;

/// <summary>What came of a request. Every request has one, whatever went wrong.</summary>
public sealed record WebAnswer
{
    /// <summary>The server's code, or 0 when it did not answer.</summary>
    public int Status { get; init; }

    /// <summary>Null when all went well.</summary>
    public string? Error { get; init; }

    /// <summary>Whether the server took longer than it was given.</summary>
    public bool HasTimedOut { get; init; }

    /// <summary>The body; servers explain errors there, too.</summary>
    public byte[] Content { get; init; } = [];

    public string Text => Encoding.UTF8.GetString(Content);

    /// <summary>The picture that was asked for.</summary>
    public Texture? Texture { get; init; }

    /// <summary>By name, in letters of any size.</summary>
    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();
}
