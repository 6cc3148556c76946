using System.Text.Json;
using Gildrun.Platform;

namespace Gildrun.Trial;

/// <summary>
/// Knows players by their computers and accounts, and keeps a copy of each one's progress: all that the game asks of such a server, for as
/// long as the trial lasts. For any thread.
/// </summary>
public sealed class AccountServer
{
    public const string LoginPath = "/login", LinkPath = "/link", UnlinkPath = "/unlink", LoadPath = "/load", SavePath = "/save";

    const string ThisComputer = "DRELLWICK";
    const int Accepted = 200, Nonsense = 400, Refused = 403, Outdated = 409;

    readonly Lock gate = new();

    // Computers and accounts alike, each by its kind and its token.
    readonly Dictionary<(string Provider, string Token), string> players = [];
    readonly Dictionary<string, string> sessions = [];
    readonly Dictionary<string, Copy> copies = [];

    sealed record Copy(long Version, object? Text, Dictionary<string, long> VersionByDevice);

    /// <summary>Null when the path is none of this server's.</summary>
    public (int Status, string Text)? Answer(string path, string body)
    {
        Func<Dictionary<string, object?>, (int, object)>? answer = path switch
        {
            LoginPath => LogIn,
            LinkPath => InSession(Link),
            UnlinkPath => InSession(Unlink),
            LoadPath => InSession(Load),
            SavePath => InSession(Save),
            _ => null,
        };
        if (answer is null) return null;

        lock (gate)
        {
            try
            {
                var (status, text) = answer((Dictionary<string, object?>)Json.Read(body)!);
                return (status, Json.Write(text));
            }
            catch (Exception exception) when (exception is JsonException or InvalidCastException or KeyNotFoundException or InvalidOperationException or NullReferenceException)
            {
                return (Nonsense, Json.Write(Error(exception.Message)));
            }
        }
    }

    /// <summary>All have to log in once more.</summary>
    public void ForgetSessions()
    {
        lock (gate) sessions.Clear();
    }

    (int, object) LogIn(Dictionary<string, object?> question)
    {
        var identities = IdentitiesIn(question);
        var player = FindPlayer(identities) ?? NamePlayer(question.GetValueOrDefault("GamePlayerId") as string);
        players[identities.First(static identity => identity.Provider == ThisComputer)] = player;
        // They were linked before this server was started.
        foreach (var account in identities) players.TryAdd(account, player);
        var session = Guid.NewGuid().ToString();
        sessions[session] = player;
        return (Accepted, new Dictionary<string, object?>
        {
            ["GamePlayerId"] = player,
            ["SessionToken"] = session,
            ["LinkedIdentityProviders"] = ((List<object?>)question["LinkedIdentityProviders"]!).OfType<Dictionary<string, object?>>()
                .Where(one => players.GetValueOrDefault(IdentityOf(one)) == player),
        });
    }

    /// <summary>An account says more than the computer.</summary>
    string? FindPlayer(List<(string Provider, string Token)> identities) => identities
        .OrderBy(static identity => identity.Provider == ThisComputer)
        .Select(identity => players.GetValueOrDefault(identity))
        .FirstOrDefault(static known => known is not null);

    /// <summary>A name that was given out proves nothing.</summary>
    string NamePlayer(string? wanted) =>
        string.IsNullOrEmpty(wanted) || players.ContainsValue(wanted) || copies.ContainsKey(wanted) ? Guid.NewGuid().ToString() : wanted;

    (int, object) Link(string player, Dictionary<string, object?> question)
    {
        var account = IdentitiesIn(question).Last();
        players.TryAdd(account, player);
        return (Accepted, new Dictionary<string, object?> { ["GamePlayerId"] = players[account] });
    }

    /// <summary>The account keeps its player, and the computer gets one of its own with the next login.</summary>
    (int, object) Unlink(string player, Dictionary<string, object?> question)
    {
        players.Remove(IdentitiesIn(question).First(static identity => identity.Provider == ThisComputer));
        return (Accepted, new Dictionary<string, object?> { ["GamePlayerId"] = player });
    }

    (int, object) Load(string player, Dictionary<string, object?> question) => (Accepted, new Dictionary<string, object?>
    {
        ["GameData"] = copies.TryGetValue(player, out var copy) ? [Chunk(copy)] : Array.Empty<object>(),
    });

    /// <summary>Whoever doesn't know the present copy would take from it what others have added.</summary>
    (int, object) Save(string player, Dictionary<string, object?> question)
    {
        var chunk = (Dictionary<string, object?>)((List<object?>)question["GameData"]!)[0]!;
        var last = copies.GetValueOrDefault(player) ?? new(0, null, []);
        if (last.Version != (long)chunk["ChunkVersion"]!) return (Outdated, Error("Outdated"));

        var device = (string)question["DeviceId"]!;
        var copy = new Copy(last.Version + 1, chunk["ChunkData"], new(last.VersionByDevice) { [device] = last.Version + 1 });
        copies[player] = copy;
        return (Accepted, new Dictionary<string, object?> { ["GameData"] = new[] { Chunk(copy) } });
    }

    Func<Dictionary<string, object?>, (int, object)> InSession(Func<string, Dictionary<string, object?>, (int, object)> answer) => question =>
        question.GetValueOrDefault("SessionToken") is string session && sessions.TryGetValue(session, out var player) ? answer(player, question) : (Refused, Error("Forbidden"));

    static object Chunk(Copy copy) => new Dictionary<string, object?>
    {
        ["ChunkVersion"] = copy.Version,
        ["DeviceVersions"] = copy.VersionByDevice.Select(static one => new Dictionary<string, object?> { ["DeviceId"] = one.Key, ["Version"] = one.Value }),
        ["ChunkData"] = copy.Text,
    };

    static object Error(string code) => new Dictionary<string, object?> { ["errorCode"] = code };

    static List<(string Provider, string Token)> IdentitiesIn(Dictionary<string, object?> question) =>
        [.. ((List<object?>)question["LinkedIdentityProviders"]!).OfType<Dictionary<string, object?>>().Select(IdentityOf)];

    static (string Provider, string Token) IdentityOf(Dictionary<string, object?> one) => ((string)one["ProviderType"]!, (string)one["ProviderIdentityToken"]!);
}
