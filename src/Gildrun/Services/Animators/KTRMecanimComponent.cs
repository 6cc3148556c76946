using Gildrun.Core;

namespace Gildrun.Services;

/// <summary>
/// Plays the states of an animator and calls back once when the one that was asked for is over: when it was left, when another one takes its
/// place, or when it goes on for too long.
/// </summary>
public sealed class KTRMecanimComponent : Component, IEachFrame
{
    public enum Callback { Enter = 0, Update = 1, Exit = 2 }

    // An absence is no time that an animation takes.
    const float LongestFrame = 0.2f;

    // One that always begins the next animation would never make way.
    const int MostCompletionsInARow = 8;

    /// <summary>That of the own object unless another is given.</summary>
    public Animator animator = null!;

    /// <summary>How long a completion may be due, in seconds.</summary>
    public float timeoutSecondsOnCallbacks = 10;
    public bool callCompletionOnDisable;

    readonly Dictionary<(Callback Type, string State), Action<float>> callbacks = [];
    IReadOnlyDictionary<string, bool> defaultParameters = new Dictionary<string, bool>();
    Action? completion;
    float timeSinceCallbackStart;

    public void Play(string stateName, int layer = 0, float normalizedTime = 0)
    {
        MakeWay();
        Begin(stateName, layer, normalizedTime);
    }

    public void PlayWithExit(string stateName, Action? onCompletion, int layer = 0, float normalizedTime = 0) =>
        PlayWithBoolParameters(stateName, null, onCompletion, layer, normalizedTime);

    public void PlayWithBoolParameters(
        string stateName, IReadOnlyDictionary<string, bool>? setParams, Action? onCompletion, int layer = 0, float normalizedTime = 0) =>
        PlayWithCustomCallbacks(stateName, () => AddCallback(stateName, Callback.Exit, _ => CancelAnimations(false)), setParams, onCompletion, layer, normalizedTime);

    /// <summary>Plays beside what plays already.</summary>
    public void PlayAsAdditiveAnimation(string stateName, int layer, float normalizedTime = 0) => Begin(stateName, layer, normalizedTime);

    /// <summary>Plays beside what plays already, whose completion is called as soon as this one begins.</summary>
    public void PlayAsAdditiveAnimationWithParameters(string stateName, IReadOnlyDictionary<string, bool>? setParams, int layer, float normalizedTime = 0)
    {
        SetParameters(setParams);
        AddCallback(stateName, Callback.Enter, _ => CancelAnimations(false));
        Begin(stateName, layer, normalizedTime);
    }

    /// <summary>Leaves it to the given callbacks when the animation is over.</summary>
    public void PlayWithCustomCallbacks(string stateName, Action? configureCallbacks, IReadOnlyDictionary<string, bool>? setParams,
        Action? onCompletion, int layer = 0, float normalizedTime = 0)
    {
        MakeWay();
        SetAnimationCompletion(onCompletion);
        SetParameters(setParams);
        configureCallbacks.InvokeNullCheck();
        Begin(stateName, layer, normalizedTime);
    }

    /// <summary>Forgets all callbacks and puts back the parameters. The animation itself plays on.</summary>
    public void CancelAnimations(bool ignoreCallbacks)
    {
        SetParameters(defaultParameters);
        callbacks.Clear();
        var due = completion;
        completion = null;
        if (!ignoreCallbacks) due.InvokeNullCheck();
    }

    /// <summary>Hears of a state, with how far it is. There is one for each state and type.</summary>
    public void AddCallback(string stateName, Callback callbackType, Action<float> response) => callbacks[(callbackType, stateName)] = response;

    public void SetAnimationCompletion(Action? argOnCompletion) => (completion, timeSinceCallbackStart) = (argOnCompletion, 0);

    /// <summary>What parameters are between two animations.</summary>
    public void SetDefaultBoolParameters(IReadOnlyDictionary<string, bool> argDefaultParameters) => defaultParameters = argDefaultParameters;

    public void SetBoolParameter(string param, bool value) => animator.OrNull()?.Set(param, value);
    public float GetFloatParameter(string param) => animator.OrNull()?.GetParameter(param) ?? 0;
    public void SetMecanimEnabled(bool isEnabled) => animator.OrNull()?.Enabled = isEnabled;

    protected override void OnCreated()
    {
        if (!animator.Exists()) animator = Get<Animator>()!;
        if (!animator.Exists()) return;

        animator.Entered += state => Answer(Callback.Enter, state, 0);
        animator.Advanced += (state, progress) => Answer(Callback.Update, state, progress);
        animator.Left += state => Answer(Callback.Exit, state, 1);
    }

    protected override void OnDisabled()
    {
        if (!callCompletionOnDisable) return;

        if (completion is not null) Report("disable");
        CancelAnimations(false);
    }

    void IEachFrame.EachFrame()
    {
        if (completion is null) return;

        timeSinceCallbackStart += MathF.Min(Clock.Delta, LongestFrame);
        if (timeSinceCallbackStart <= timeoutSecondsOnCallbacks) return;

        Report("timeout");
        CancelAnimations(false);
    }

    /// <summary>Ends what was asked for before. Its completion may begin another animation, which then is over, too.</summary>
    void MakeWay()
    {
        for (var i = 0; i < MostCompletionsInARow && completion is not null; i++) CancelAnimations(false);
        CancelAnimations(true);
    }

    void Begin(string state, int layer, float progress)
    {
        // What can't be played is over at once.
        if (!animator.Exists() || !animator.Play(state, layer, progress)) Answer(Callback.Exit, state, 0);
    }

    void Answer(Callback type, string state, float progress) => callbacks.GetValueOrDefault((type, state)).InvokeNullCheck(progress);

    void SetParameters(IReadOnlyDictionary<string, bool>? values)
    {
        if (values is null) return;

        foreach (var (name, value) in values) SetBoolParameter(name, value);
    }

    void Report(string what) =>
        KTRLogger.LogErrorFormatAsException("Mecanim Error: caught {0} on object {1} ({2})", what, Object.Name, animator.OrNull()?.StateOn(0));
}
