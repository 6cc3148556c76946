using Gildrun.Core;
using Gildrun.Platform;

namespace Gildrun.Ads;

/// <summary>
/// Shows no advertising. It answers with the parameters that once came with it: those of the program's own file,
/// then those of a file in the player's data folder.
/// </summary>
public sealed class KTRAdManager : KTRSingletonManagerBehaviour<KTRAdManager>
{
    readonly List<Action> onAdParamsReady = [];
    readonly RemoteConfiguration parameters = new("parameters");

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

    public bool GetAdParamBool(string key, bool fallback) => bool.TryParse(Find(key), out var value) ? value : fallback;
    public int GetAdParamInt(string key, int fallback) => int.TryParse(Find(key), out var value) ? value : fallback;
    public string GetAdParamString(string key, string fallback) => Find(key) ?? fallback;

    public override void DoFirstUpdate()
    {
        if (adParamsReceived) return;

        parameters.Fetch();
        adParamsReceived = true;
        foreach (var callback in onAdParamsReady) callback.InvokeNullCheck();
        onAdParamsReady.Clear();
    }

    string? Find(string key) => parameters.Values.GetValueOrDefault(key);
}
