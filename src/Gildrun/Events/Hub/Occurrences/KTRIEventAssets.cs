namespace Gildrun.Events;

/// <summary>The pictures of an event.</summary>
public interface KTRIEventAssets
{
    Sprite eventHubIcon { get; }
    Sprite? eventHubIconCompleted { get; }
    Sprite? eventHubIconShadow { get; }

    /// <summary>Lies over the icon of an event that can't be played yet.</summary>
    Sprite? eventHubLockedOverlay { get; }
    Sprite? eventHubBackground { get; }
    Sprite playfieldButtonIcon { get; }
    Sprite eventPromptIcon { get; }

    /// <summary>An empty place in the row of icons that some events show instead of a bar.</summary>
    Sprite? eventHubIconBarEmptyIcon { get; }
    Sprite? GetEventHubBarIcon(int index);
}
