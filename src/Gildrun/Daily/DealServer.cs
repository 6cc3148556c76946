using System.Globalization;
using Gildrun.Platform;

namespace Gildrun.Daily;

/// <summary>The server of the daily deals, which is part of the program: it is asked like any other, but needs no network.</summary>
public sealed class DealServer
{
    public const string TimePath = "time";

    /// <summary>The first deal of the file is that of this day, and each further one belongs to the day after.</summary>
    internal static readonly DateOnly FirstDay = new(2026, 1, 1);

    // A name that no network will ever know.
    const string Host = "deals.invalid";

    /// <summary>Where the game asks: here, unless the player's "servers.json" names another place.</summary>
    public static string Address => Servers.Find("deals")?.AbsoluteUri ?? $"http://{Host}/";

    public void Open() => InnerServers.Open(Host, Answer);

    /// <summary>Null says that there is no such page. For any thread.</summary>
    public string? Answer(Uri question) => question.AbsolutePath.Trim('/') switch
    {
        TimePath => string.Create(CultureInfo.InvariantCulture, $"<string>{new DateTimeOffset(Clock.UtcNow).ToUnixTimeSeconds()}</string>"),
        _ => null,
    };
}
