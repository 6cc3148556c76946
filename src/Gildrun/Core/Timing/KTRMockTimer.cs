namespace Gildrun.Core;

/// <summary>A timer whose time only moves by hand.</summary>
public sealed class KTRMockTimer(float startingTimeSeconds) : KTRTimerBase(-1, startingTimeSeconds, null)
{
    public void AddTime(float deltaTime) => time += deltaTime;

    public override void DoUpdate(KTRTimeVals timeVals) { }
}
