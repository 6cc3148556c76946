using Gildrun.Platform;

namespace Gildrun.Events;

/// <summary>Where the wins of all players are counted. The game has no such server; "servers.json" can name one.</summary>
/// <param name="baseURL">Null where there is none.</param>
/// <param name="salt">Known to the game and the server alone.</param>
public sealed record KTRCommunityEventServerConfiguration(Uri? baseURL, string salt)
{
    const string Service = "community";

    public const string requestUrl = "community";

    /// <summary>This game, among those of the server.</summary>
    public const int gameId = 1;

    public const int timeOutSeconds = 5;
    public const int minimumRequestCycleSeconds = 3600;

    /// <summary>After a server that did not answer in time.</summary>
    public const int requestFailureRetrySeconds = 300;

    public static KTRCommunityEventServerConfiguration Find() => new(Servers.Find(Service), Servers.FindSalt(Service));
}
