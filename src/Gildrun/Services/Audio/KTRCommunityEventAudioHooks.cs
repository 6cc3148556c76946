/*
 * Holds hooks that start out empty, so that playing one without a clip just runs its completion.
 */
namespace Gildrun.Services;

/// <summary>The sounds of community events.</summary>
public sealed class KTRCommunityEventAudioHooks
{
    public KTRAudioHook pickChoiceCheckboxOn = new(), pickChoiceCheckboxOff = new(), pickChoiceConfirmation = new(),
        hubWindowIn = new(), endPopupWindowIn = new(), endPopupCustomize = new();
}
