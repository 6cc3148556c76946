using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>
/// A step that runs any code, which tells its end by the action it is given. The clean-up runs once, however the step ends,
/// and learns whether it was cut short.
/// </summary>
public sealed class KTRSequenceableAction(
    Action<Action>? sequencedAction, Action<bool>? cleanupAction, bool canBeSkipped, bool canBeAutoSkipped) : KTRIWinningSequence
{
    Action<bool>? cleanupAction = cleanupAction;
    Action? onCompleteCallback;
    bool _isInterrupted;

    public bool canBeSkipped { get; set; } = canBeSkipped;
    public bool canBeAutoSkipped { get; set; } = canBeAutoSkipped;

    public void StartSequence(Action? onComplete)
    {
        onCompleteCallback = () =>
        {
            CleanUp();
            onComplete?.Invoke();
            onCompleteCallback = null;
        };
        sequencedAction?.Invoke(onCompleteCallback);
    }

    public void CancelSequence(bool performCallback, bool immediate)
    {
        _isInterrupted = true;
        if (performCallback) onCompleteCallback?.Invoke();
        else CleanUp();
    }

    public void SkipSequence()
    {
        _isInterrupted = true;
        CleanUp();
    }

    public float GetDuration() => 0;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }

    void CleanUp()
    {
        var cleanup = cleanupAction;
        cleanupAction = null;
        cleanup?.Invoke(_isInterrupted);
    }
}
