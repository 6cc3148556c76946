using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>A window in which a community event tells something.</summary>
public interface KTRICommunityEventController : KTRIPresentableUIView
{
    /// <summary>The name under which it is reported when it opens, or null.</summary>
    string? shownReport { get; }

    /// <summary>The sound with which it opens; null for the usual one.</summary>
    KTRAudioHook? GetAlternativeWindowInAudioHook();

    void Configure(KTRCommunityEventManager manager, KTRCommunityEventData data);
}
