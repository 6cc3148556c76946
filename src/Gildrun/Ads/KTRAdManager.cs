using System.Text.Json;
using Gildrun.Core;

namespace Gildrun.Ads;

/// <summary>
/// Shows no advertising. It answers with the parameters that once came with it: those of the program's own file,
/// then those of a file in the player's data folder.
/// </summary>
public sealed class KTRAdManager : KTRSingletonManagerBehaviour<KTRAdManager>
{
    const string ParameterFile = "parameters.json";

    readonly List<Action> onAdParamsReady = [];
    readonly Dictionary<string, JsonElement> parameters = [];

    public bool adParamsReceived { get; private set; }

    /// <summary>Runs the callback at once when the parameters are there, else once they come.</summary>
    public void RegisterOnAdParamsReadyCB(Action callback)
    {
        if (adParamsReceived)
        {
            callback();
            return;
        }
        onAdParamsReady.Remove(callback);
        onAdParamsReady.Add(callback);
    }

    public bool GetAdParamBool(string key, bool fallback) => Find(key) switch
    {
        { ValueKind: JsonValueKind.True } => true,
        { ValueKind: JsonValueKind.False } => false,
        _ => fallback,
    };

    public int GetAdParamInt(string key, int fallback) =>
        Find(key) is { ValueKind: JsonValueKind.Number } value && value.TryGetInt32(out var number) ? number : fallback;

    public string GetAdParamString(string key, string fallback) =>
        Find(key) is { ValueKind: JsonValueKind.String } value ? value.GetString()! : fallback;

    public override void DoFirstUpdate()
    {
        if (adParamsReceived) return;

        Read(Resources.Load<string>("Data/parameters"));
        var ownFile = Path.Combine(Folders.Data, ParameterFile);
        if (File.Exists(ownFile)) Read(File.ReadAllText(ownFile));

        adParamsReceived = true;
        foreach (var callback in onAdParamsReady) callback.InvokeNullCheck();
        onAdParamsReady.Clear();
    }

    public override void DoUpdate(KTRTimeVals timeVals) { }
    public override void LoadMyData(KTRIStorageReader reader) { }
    public override void SaveMyData(KTRIStorageWriter writer) { }

    JsonElement? Find(string key) => parameters.TryGetValue(key, out var value) ? value : null;

    void Read(string? text)
    {
        if (text is null) return;

        try
        {
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(text) ?? []) parameters[key] = value;
        }
        catch (JsonException exception)
        {
            KTRLogger.LogErrorFormat("A parameter file could not be read: {0}", exception.Message);
        }
    }
}
