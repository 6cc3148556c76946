using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Core;

public abstract partial class KTRGameManagerBase
{
    // Seconds that a change may wait, so that many quick ones cost one save.
    const float SaveDelay = 1;
    const float SecondsToFinish = 0.1f;

    // A full disk hardly gets room sooner.
    const float SecondsAfterFailure = 10;
    const float SecondsToReadOfFailure = 6;

    KTRTimerBase? saveTimer;
    bool hasToldOfFailure;

    /// <summary>For whatever has changed. A program that is ended by force loses the last second at most.</summary>
    public void SaveSoon() => SaveIn(SaveDelay);

    /// <summary>
    /// Asks each part for its state, one in a frame, and forgets the answer. The first time takes long, since code is loaded then; in one
    /// save, it would halt a movement.
    /// </summary>
    public void PrepareForFirstSave() => Run(AskForStates());

    /// <summary>False while something flies that a save would cut short.</summary>
    protected virtual bool CanSaveNow() => true;

    /// <summary>At once, or when nothing flies any more that a save would cut short.</summary>
    public void WhenAtRest(Action action)
    {
        if (CanSaveNow()) action();
        else KTRTimerManager.instance.StartCountdownTimer(SecondsToFinish, _ => WhenAtRest(action));
    }

    IEnumerator<Wait> AskForStates()
    {
        using var forgotten = new KTRDictionaryStorage();
        foreach (var part in KeptParts.OfType<KTRISaveable>().ToArray())
        {
            parts.Save(part, forgotten);
            yield return Wait.Frame;
        }
    }

    void SaveIn(float seconds) => saveTimer ??= KTRTimerManager.instance.StartCountdownTimer(seconds, _ => WhenAtRest(() =>
    {
        saveTimer = null;
        SavePreferences(CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
    }));

    void HandleNotSaved()
    {
        SaveIn(SecondsAfterFailure);
        if (hasToldOfFailure) return;

        hasToldOfFailure = true;
        KTRUIManager.instance.toastManager.EnqueueToast(KTRToastManager.ToastType.DealInfo,
            new(KTRLocalization.Get(LocKey.Game.NOT_SAVED), SecondsToReadOfFailure) { icon = Icons.Warning, isUrgent = true });
    }
}
