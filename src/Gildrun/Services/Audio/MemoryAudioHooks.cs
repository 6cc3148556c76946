namespace Gildrun.Services;

/// <summary>The sounds of the memory game.</summary>
public sealed class MemoryAudioHooks
{
    public KTRAudioHook dealMemoryCards = new();

    /// <summary>One of them at random.</summary>
    public KTRAudioHook[] cardFlipUpSounds = [], cardFlipOverSounds = [];

    /// <summary>One for each rank.</summary>
    public KTRAudioHook[] cardSoundsWithNoMatch = [], cardSoundsWithMatch = [];

    /// <summary>They rise from pair to pair.</summary>
    public KTRAudioHook[] celebrationPoints = [];
    public KTRAudioHook endingCelebration = new(), backButton = new();
}
