using Gildrun.Events;

namespace Gildrun.Screens;

// The bar above the toolbar, while there is an event for it.
public sealed partial class UIManager
{
    /// <summary>Null until the first such event.</summary>
    public KTRTimedEventToolbarController? timedEventToolbar { get; private set; }

    /// <summary>How high the bars below the table are.</summary>
    public float GetBottomBarHeight() => toolBar.GetHeight() + (multiplayerBar.OrNull()?.GetHeight() ?? timedEventToolbar.OrNull()?.GetHeight() ?? 0);

    /// <summary>To be called when an event may have begun or ended, or has got another name.</summary>
    public void UpdateTimedEventToolbar()
    {
        var library = KTRTimedEventLibraryManager.instance;
        var isNeeded = library.ShouldShowToolbar();
        if (!isNeeded && !timedEventToolbar.Exists()) return;

        if (!timedEventToolbar.Exists())
        {
            timedEventToolbar = InstantiateMultiLayoutUI<KTRTimedEventToolbarController>(hud);
            AddPersistentView(timedEventToolbar);
        }
        var wasNeeded = timedEventToolbar.isNeeded;
        timedEventToolbar.SetNeeded(isNeeded, library.GetActiveManager()?.GetToolbarCaption() ?? "");
        if (isNeeded == wasNeeded) return;

        // The cards take its room, or leave it.
        needsToTriggerSizeChange = true;
        eventsPlayfieldButton.OrNull()?.FollowToolbar();
    }
}
