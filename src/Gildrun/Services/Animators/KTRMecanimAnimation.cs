/*
 * Passes calls on to a KTRMecanimComponent if there is one, and otherwise does nothing or returns
 * 0. PlayWithExit and PlayWithBoolParameters differ: without a component they call onCompletion
 * themselves, so a chain of steps does not stall. InitializeParameters should come before the
 * first animation, because the component falls back to those defaults whenever it cancels.
 */
using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>An animation that an object may lack: whoever waits for its end goes on at once then.</summary>
public class KTRMecanimAnimation
{
    public KTRMecanimComponent? mecanim;

    protected virtual IReadOnlyDictionary<string, bool> defaultBoolParameters => new Dictionary<string, bool>();

    /// <summary>
    /// Only stores the defaults; they reach the animator with the next cancel, which Play also
    /// brings about.
    /// </summary>
    public void InitializeParameters() => mecanim.OrNull()?.SetDefaultBoolParameters(defaultBoolParameters);

    /// <summary>
    /// Ends the animation before it, whose completion is called before this state begins.
    /// </summary>
    public void Play(string stateName, int layer = 0, float normalizedTime = 0) => mecanim.OrNull()?.Play(stateName, layer, normalizedTime);

    public void PlayWithExit(string stateName, Action? onCompletion, int layer = 0, float normalizedTime = 0) =>
        PlayWithBoolParameters(stateName, null, onCompletion, layer, normalizedTime);

    /// <summary>The given callbacks say when it is over, so without an animation nobody does.</summary>
    public void PlayWithCustomCallbacks(string stateName, Action? configureCallbacks, IReadOnlyDictionary<string, bool>? setParams,
        Action? onCompletion, int layer = 0, float normalizedTime = 0) =>
        mecanim.OrNull()?.PlayWithCustomCallbacks(stateName, configureCallbacks, setParams, onCompletion, layer, normalizedTime);

    /// <summary>
    /// Leaves a pending completion and its callbacks as they are.
    /// </summary>
    public void PlayAsAdditiveAnimation(string stateName, int layer, float normalizedTime = 0) =>
        mecanim.OrNull()?.PlayAsAdditiveAnimation(stateName, layer, normalizedTime);

    public void PlayAsAdditiveAnimationWithParameters(string stateName, IReadOnlyDictionary<string, bool>? setParams, int layer, float normalizedTime = 0) =>
        mecanim.OrNull()?.PlayAsAdditiveAnimationWithParameters(stateName, setParams, layer, normalizedTime);

    /// <summary>
    /// With true, whoever waits for the end is never told.
    /// </summary>
    public void CancelAnimations(bool ignoreCallbacks) => mecanim.OrNull()?.CancelAnimations(ignoreCallbacks);

    /// <summary>
    /// Lasts until the next cancel, and the non-additive Play methods cancel first. A callback for
    /// a new animation therefore belongs in configureCallbacks, which runs after that.
    /// </summary>
    public void AddCallback(string stateName, KTRMecanimComponent.Callback callbackType, Action<float> response) =>
        mecanim.OrNull()?.AddCallback(stateName, callbackType, response);

    public void SetBoolParameter(string param, bool value) => mecanim.OrNull()?.SetBoolParameter(param, value);
    public float GetFloatParameter(string param) => mecanim.OrNull()?.GetFloatParameter(param) ?? 0;
    public void SetMecanimEnabled(bool isEnabled) => mecanim.OrNull()?.SetMecanimEnabled(isEnabled);

    public void PlayWithBoolParameters(
        string stateName, IReadOnlyDictionary<string, bool>? setParams, Action? onCompletion, int layer = 0, float normalizedTime = 0)
    {
        // Without a component the completion runs before this method returns, so callers must have
        // their own state ready before the call.
        if (mecanim.Exists()) mecanim.PlayWithBoolParameters(stateName, setParams, onCompletion, layer, normalizedTime);
        else onCompletion.InvokeNullCheck();
    }
}
