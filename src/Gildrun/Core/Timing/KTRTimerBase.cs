namespace Gildrun.Core;

/// <summary>Counts real time and calls back. Its owner starts it; the timer manager advances it.</summary>
public abstract class KTRTimerBase(float targetSeconds, float startingTimeSeconds, KTRTimerBase.OnTimerCompleteCallback? onComplete)
    : KTRIUpdatable
{
    public enum States { NotStarted, Running, Paused, Stop }

    public delegate void OnTimerCompleteCallback(KTRTimerBase timer);

    public float time { get; protected set; } = startingTimeSeconds;
    public float targetTime { get; protected set; } = targetSeconds;
    public States currentState { get; private set; }
    public OnTimerCompleteCallback? delOnComplete { get; set; } = onComplete;

    /// <summary>A label for the owner's own use.</summary>
    public string tag { get; set; } = "";

    /// <summary>Runs from the next frame on. To run once more, a stopped timer needs a new time and <see cref="States.NotStarted"/>.</summary>
    public KTRTimerBase Start()
    {
        if (currentState == States.Paused) Resume();
        else if (currentState == States.NotStarted) KTRTimerManager.instance.StartTimer(this);
        return this;
    }

    public void Pause() => currentState = States.Paused;

    public void Resume()
    {
        if (currentState == States.Paused) currentState = States.Running;
    }

    public void Stop() => currentState = States.Stop;

    public void StopAndCallCompleteDelegate()
    {
        Stop();
        delOnComplete?.Invoke(this);
    }

    public void SetTimerState(States state) => currentState = state;
    public virtual void SetTime(float seconds) => time = seconds;
    public virtual void SetTargetTime(float seconds) => targetTime = seconds;

    public virtual void DoFirstUpdate() { }
    public abstract void DoUpdate(KTRTimeVals timeVals);
}
