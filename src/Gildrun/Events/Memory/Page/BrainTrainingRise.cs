namespace Gildrun.Events;

/// <summary>How the bar of one game rises.</summary>
/// <param name="Full">What the badge takes that the points were for.</param>
/// <param name="Sparks">How many points are shown on their way.</param>
/// <param name="WereRefused">There were more than could be counted.</param>
public readonly record struct BrainTrainingRise(int From, int To, int Full, int Sparks, bool WereRefused)
{
    public bool IsHigher => To > From;
}
