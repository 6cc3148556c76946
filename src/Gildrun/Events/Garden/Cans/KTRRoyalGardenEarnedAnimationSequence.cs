using Gildrun.Celebrations;
using Gildrun.Core;
using Gildrun.Screens;

namespace Gildrun.Events;

/// <summary>The step after a win in which the cans that it has filled fly into the event's button.</summary>
public sealed class KTRRoyalGardenEarnedAnimationSequence(int cans) : KTRIWinningSequence
{
    public bool canBeSkipped => false;
    public bool canBeAutoSkipped => false;

    public void StartSequence(Action? onComplete) => UIManager.instance.ShowCansEarnedPopup(cans, () =>
    {
        UIManager.instance.DismissCansEarnedPopup();
        onComplete?.Invoke();
    });

    public void CancelSequence(bool performCallback, bool immediate) => UIManager.instance.DismissCansEarnedPopup();
    public void SkipSequence() { }

    /// <summary>It ends by itself.</summary>
    public float GetDuration() => float.MaxValue;
    public void DoFirstUpdate() { }
    public void DoUpdate(KTRTimeVals timeVals) { }
}
