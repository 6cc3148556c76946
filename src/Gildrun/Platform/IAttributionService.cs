namespace Gildrun.Platform;

/// <summary>Knows which advert a player came by. None is connected to this game.</summary>
public interface IAttributionService
{
    void Start();
    void Stop();
    void LogEvent(string name, IReadOnlyDictionary<string, string> parameters);
}
