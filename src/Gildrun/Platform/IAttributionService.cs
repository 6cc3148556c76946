namespace Gildrun.Platform;

/// <summary>Knows which advert a player came by. None is connected to this game.</summary>
public interface IAttributionService
{
    /// <summary>By what it tells this installation from others.</summary>
    string Id { get; }

    /// <param name="userId">By what we know this copy of the game.</param>
    /// <param name="sharesWithPartners">Whether it may hand on what it learns.</param>
    void Start(string userId, bool sharesWithPartners);
    void Stop();
    void LogEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
