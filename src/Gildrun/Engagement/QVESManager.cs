using System.Text;
using Gildrun.Platform;

namespace Gildrun.Engagement;

/// <summary>
/// The service that takes the game's events. None is connected, and nothing leaves this machine: "--events FILE" shows what
/// the services would get. Without it nobody asks for events.
/// </summary>
public sealed class QVESManager
{
    readonly StringBuilder waiting = new();

    public bool isInitialized { get; private set; }
    public bool analyticsEnabled { get; private set; }

    /// <summary>Empty until this is initialised, then the same until the program ends.</summary>
    public string sessionID { get; private set; } = "";

    public void Initialize(bool isSwitchedOn)
    {
        if (isInitialized) return;

        isInitialized = true;
        analyticsEnabled = isSwitchedOn && App.Arguments["events"] is not null;
        sessionID = Guid.NewGuid().ToString();
    }

    /// <summary>Keeps the event in memory until <see cref="UploadEvents"/>, so that the disk is busy when the game is not.</summary>
    public void AddEvent(IReadOnlyDictionary<string, object> columns)
    {
        if (analyticsEnabled) waiting.Append(Json.Write(columns)).Append('\n');
    }

    public void UploadEvents()
    {
        if (waiting.Length > 0) Access(path => File.AppendAllText(path, waiting.ToString()));
        waiting.Clear();
    }

    public void DeleteEvents()
    {
        waiting.Clear();
        if (analyticsEnabled) Access(File.Delete);
    }

    static void Access(Action<string> action)
    {
        var path = App.Arguments["events"]!;
        try
        {
            action(path);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, $"The events in {path} are out of reach");
        }
    }
}
