namespace Gildrun.Ads;

/// <summary>What another network may do with data of its audience. It isn't connected here, so its settings are only written to the log.</summary>
public static class FBAdSettings
{
    public static void SetDataProcessingOptions(params string[] options) => Log.Info($"Data processing options: {string.Join(", ", options)}");

    public static void SetDataProcessingOptions(string[] options, int country, int state) =>
        Log.Info($"Data processing options for {country}, {state}: {string.Join(", ", options)}");
}
