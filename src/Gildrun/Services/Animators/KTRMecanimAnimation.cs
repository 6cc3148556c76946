using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>An animation that an object may lack: whoever waits for its end goes on at once then.</summary>
public class KTRMecanimAnimation
{
    public KTRMecanimComponent? mecanim;

    protected virtual IReadOnlyDictionary<string, bool> defaultBoolParameters => new Dictionary<string, bool>();

    public void InitializeParameters() => mecanim.OrNull()?.SetDefaultBoolParameters(defaultBoolParameters);

    public void Play(string stateName, int layer = 0, float normalizedTime = 0) => mecanim.OrNull()?.Play(stateName, layer, normalizedTime);

    public void PlayWithExit(string stateName, Action? onCompletion, int layer = 0, float normalizedTime = 0) =>
        PlayWithBoolParameters(stateName, null, onCompletion, layer, normalizedTime);

    public void PlayWithBoolParameters(
        string stateName, IReadOnlyDictionary<string, bool>? setParams, Action? onCompletion, int layer = 0, float normalizedTime = 0)
    {
        if (mecanim.Exists()) mecanim.PlayWithBoolParameters(stateName, setParams, onCompletion, layer, normalizedTime);
        else onCompletion.InvokeNullCheck();
    }
}
