using Gildrun.Core;

namespace Gildrun.Celebrations;

/// <summary>One step of what plays after a won deal. The queue advances its current step in every frame.</summary>
public interface KTRIWinningSequence : KTRIUpdatable
{
    /// <summary>Whether the player may cut it short while it plays.</summary>
    bool canBeSkipped { get; }

    /// <summary>Whether it is dropped when the player skips an earlier step.</summary>
    bool canBeAutoSkipped { get; }

    /// <summary>Begins the step, which calls back when it has finished.</summary>
    void StartSequence(Action? onComplete);

    /// <summary>Stops the running step, which may still have to call back.</summary>
    void CancelSequence(bool performCallback, bool immediate);

    /// <summary>Drops the step before it was started.</summary>
    void SkipSequence();

    /// <summary>In seconds; 0 when nobody can tell.</summary>
    float GetDuration();
}
