namespace Gildrun.Services;

public partial class KTRTweenSequenceController
{
    /// <summary>A sound that belongs to a sequence.</summary>
    public readonly record struct KTRTweenSequenceAudioRequest(KTRAudioRequest? request, bool isInterruptible);
}
