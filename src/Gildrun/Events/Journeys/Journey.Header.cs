using Gildrun.Celebrations;
using Gildrun.Services;
using static Gildrun.Events.KTRObjectiveHeaderElements;

namespace Gildrun.Events;

public abstract partial class Journey
{
    /// <summary>A harder level, with a look and sounds of its own.</summary>
    protected virtual bool IsPlayingChallengeLevel => false;

    /// <summary>They stand beside the task.</summary>
    protected abstract (Sprite? Left, Sprite? Right) Ornaments { get; }

    /// <summary>Whether the task comes forward before the first move.</summary>
    public virtual bool ShouldPlayObjectiveIntroAnimation => Goal is not null;

    /// <summary>Seconds until the player has seen what has just brought the task.</summary>
    public virtual float GetObjectiveWinningSequenceDelay() => 0;

    /// <summary>The first step after a win; null where the celebration begins at once.</summary>
    public virtual KTRIWinningSequence? GetObjectiveWinningSequence() => Goal is null ? null : new KTRObjectiveAchievedSequence();

    /// <summary>Shows the task over the table.</summary>
    public void InitializeUIForCurrentDealObjective()
    {
        if (Goal is not { } goal) return;

        var (left, right) = Ornaments;
        var type = IsPlayingChallengeLevel ? ObjectiveHeaderType.Challenge : ObjectiveHeaderType.Normal;
        Hud.inGameHeader.ConfigureObjectiveDisplay(goal, type, left, right);
    }

    public virtual void PlayObjectiveHeaderIntroInAudio() =>
        (IsPlayingChallengeLevel ? Sounds.challengeLevelObjectiveHeaderIntroIn : Sounds.weeklyEventObjectiveHeaderIntroIn).Play();

    public virtual void PlayObjectiveHeaderIntroUpAudio() =>
        (IsPlayingChallengeLevel ? Sounds.challengeLevelObjectiveHeaderIntroUp : Sounds.weeklyEventObjectiveHeaderIntroUp).Play();

    public void PlayObjectiveVictorySound() => (IsPlayingChallengeLevel ? Sounds.challengeVictorySound : Sounds.victorySound).Play();

    static KTRCoreAudioHooks Sounds => KTRCoreAudioHooks.instance;
}
