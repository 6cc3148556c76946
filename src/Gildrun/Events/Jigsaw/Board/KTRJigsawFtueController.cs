/*
 * Gives the help overlay its pages, a picture and a text each, in the order shown, and its closing
 * sound; HelpOverlayUI does the rest.
 */
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>Explains the jigsaw.</summary>
public sealed class KTRJigsawFtueController : HelpOverlayUI
{
    protected override IReadOnlyList<(string Picture, Wording Text)> Steps =>
    [
        ("jigsaw-1", LocKey.KTR.PUZZLE_EVENTS_HELP_1),
        ("jigsaw-2", LocKey.KTR.PUZZLE_EVENTS_HELP_2),
        ("jigsaw-3", LocKey.KTR.PUZZLE_EVENTS_HELP_3),
    ];

    protected override KTRAudioHook Closing => KTRCoreAudioHooks.instance.jigsawFTUEClose;
}
