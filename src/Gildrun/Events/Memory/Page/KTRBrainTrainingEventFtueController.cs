/*
 * Gives the help overlay its three steps, each a picture name with its wording, and the sound for
 * closing; the base class does the showing.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Explains the memory days.</summary>
public sealed class KTRBrainTrainingEventFtueController : HelpOverlayUI
{
    protected override IReadOnlyList<(string Picture, Wording Text)> Steps =>
    [
        ("memory-1", LocKey.KTR.BRAIN_TRAINING_HELP_1), ("memory-2", LocKey.KTR.BRAIN_TRAINING_HELP_2), ("memory-3", LocKey.KTR.BRAIN_TRAINING_HELP_3),
    ];

    protected override KTRAudioHook Closing => KTRCoreAudioHooks.instance.brainEventPageFTUEClose;
}
