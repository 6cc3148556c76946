using System.Globalization;

namespace Gildrun.Platform;

/// <summary>
/// Stands in for the library that would show adverts. It has none, but brings the parameters that came with it: those of the
/// program's own file, and over them those of a file in the data folder.
/// </summary>
public class Vantrel
{
    readonly RemoteConfiguration parameters = new("parameters");

    public Vantrel()
    {
        parameters.Fetch();
        Signal(() => adParamsReady?.Invoke());
    }

    public event Action? adParamsReady;

    public string getAdparamString(string key, string defaultValue) => parameters.Values.GetValueOrDefault(key, defaultValue);
    public bool getAdparamBool(string key, bool defaultValue) => bool.TryParse(getAdparamString(key, ""), out var value) ? value : defaultValue;
    public int getAdparamInt(string key, int defaultValue) =>
        int.TryParse(getAdparamString(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

    /// <summary>
    /// Tells of something on the main thread, and never inside the call that caused it: who calls begins to listen afterwards.
    /// </summary>
    protected static void Signal(Action signal) => MainThread.Post(signal);
}
