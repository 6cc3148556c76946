namespace Gildrun.Core;

/// <summary>Lowers the frame rate while the player is idle and restores it as soon as something happens.</summary>
public sealed class KTRFrameRateLimiter : KTRIUpdatable, KTRISaveable
{
    /// <summary>Steps of (idle seconds, frames per second); the first is the full rate.</summary>
    public static readonly KTRIntTuple[] defaulttimeFramerateSteps = [new(0, 60), new(0, 30)];

    /// <summary>Raised before the rate is set below or back to full.</summary>
    public static readonly KTREvent OnFrameRateLimiterStarted = new();
    public static readonly KTREvent OnFrameRateLimiterStopped = new();

    const float FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL = 0.1f;

    static readonly Dictionary<int, KTRIntTuple[]> frameRateLimiterMap = new()
    {
        [60] = defaulttimeFramerateSteps,
        [72] = [new(0, 72), new(0, 36)],
        [90] = [new(0, 90), new(0, 30)],
        [120] = defaulttimeFramerateSteps,
        [144] = [new(0, 72), new(0, 36)],
        [165] = [new(0, 55), new(0, 33)],
        [240] = defaulttimeFramerateSteps,
    };

    readonly KTRIntTuple[] timeFramerateSteps;
    readonly List<Func<bool>> frameRateLimiterBlockers = [];
    int currentFramerateIndex;
    float timerCount;
    bool isPaused;

    /// <summary>Chooses the steps by the display's refresh rate when none of its own are given.</summary>
    public KTRFrameRateLimiter(KTRIntTuple[]? timeFrameRateSteps)
    {
        timeFramerateSteps = StepsFor(timeFrameRateSteps, (int)MathF.Round(Screen.RefreshRate));
        ResetTimer(0);
    }

    /// <summary>That of the running game.</summary>
    public static KTRFrameRateLimiter Current { get; internal set; } = null!;

    public bool IsBlocked { get; private set; }
    public bool IsAtFullRate => currentFramerateIndex == 0;

    public bool ShouldBeBlocked
    {
        get
        {
            foreach (var blocker in frameRateLimiterBlockers)
                if (blocker()) return true;
            return false;
        }
    }

    /// <summary>Keeps the full rate while this view scrolls.</summary>
    public static void ObserveScrollRect(ScrollView scrollView) =>
        scrollView.Scrolled.Add(static _ => Current?.ResetTimer(FRAME_RATE_LIMITER_RESET_AMOUNT_ON_SCROLL));

    public static void SetFrameRate(int newFrameRate)
    {
        if (newFrameRate == App.TargetFrameRate) return;

        if (newFrameRate is >= 1 and <= 59) OnFrameRateLimiterStarted.Trigger();
        else OnFrameRateLimiterStopped.Trigger();
        App.TargetFrameRate = newFrameRate;
    }

    /// <summary>Full rate now and for at least this many seconds.</summary>
    public void ResetTimer(float timeToAddToTimer)
    {
        GoToStep(0);
        timerCount = MathF.Max(timerCount, timeToAddToTimer);
    }

    public void Pause() => isPaused = true;
    public void Resume() => isPaused = false;

    public void ResetAndPause()
    {
        ResetTimer(0);
        Pause();
    }

    /// <summary>Keeps the full rate for as long as the function answers true.</summary>
    public void AddFrameRateLimiterBlocker(Func<bool> blocker)
    {
        if (!frameRateLimiterBlockers.Contains(blocker)) frameRateLimiterBlockers.Add(blocker);
    }

    public void RemoveFrameRateLimiterBlocker(Func<bool> blocker) => frameRateLimiterBlockers.Remove(blocker);

    public void DoFirstUpdate() { }

    public void DoUpdate(KTRTimeVals timeVals)
    {
        if (ShouldBeBlocked)
        {
            if (!IsBlocked) GoToStep(0);
            IsBlocked = true;
            return;
        }
        IsBlocked = false;
        if (isPaused) return;

        timerCount -= timeVals.deltaGameTime;
        if (timerCount > 0) return;

        if (currentFramerateIndex == 0) GoToStep(1);
        else GoToStep(StepAfter(-timerCount));
    }

    public void LoadMyData(KTRIStorageReader reader) { }
    public void SaveMyData(KTRIStorageWriter writer) { }

    /// <summary>The step reached after this many seconds at a reduced rate.</summary>
    int StepAfter(float idleSeconds)
    {
        var step = currentFramerateIndex;
        while (step + 1 < timeFramerateSteps.Length && timeFramerateSteps[step + 1].item1 <= idleSeconds) step++;
        return step;
    }

    void GoToStep(int step)
    {
        currentFramerateIndex = step;
        SetFrameRate(timeFramerateSteps[step].item2);
    }

    static KTRIntTuple[] StepsFor(KTRIntTuple[]? given, int refreshRate)
    {
        if (given is null || given == defaulttimeFramerateSteps)
            return frameRateLimiterMap.GetValueOrDefault(refreshRate, defaulttimeFramerateSteps);

        return given.Length >= 2 ? given : [new(0, refreshRate), new(0, refreshRate)];
    }
}
