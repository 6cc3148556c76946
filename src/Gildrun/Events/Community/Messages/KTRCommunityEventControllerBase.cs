using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>What all windows of a community event have in common.</summary>
public abstract class KTRCommunityEventControllerBase<T> : PopupUI<T>, KTRICommunityEventController where T : PanelElements, new()
{
    /// <summary>That for which the window was opened: the next event may begin while it is there.</summary>
    protected KTRCommunityEventData eventData { get; private set; } = null!;

    protected KTRCommunityEventManager manager { get; private set; } = null!;

    public virtual string? shownReport => null;
    public override bool clickingDimmerDismissesView => false;

    /// <summary>The name under which it is reported that the player closes it, or null.</summary>
    protected virtual string? closedReport => null;

    protected static KTRCommunityEventAudioHooks Sounds => KTRCoreAudioHooks.instance.GetSubHooks<KTRCommunityEventAudioHooks>()!;

    public virtual KTRAudioHook? GetAlternativeWindowInAudioHook() => null;

    public void Configure(KTRCommunityEventManager newManager, KTRCommunityEventData data)
    {
        (manager, eventData) = (newManager, data);
        ForEachLayout(Fill);
    }

    public override void HandleScreenSizeChanged(KTRLayout currentLayout)
    {
        base.HandleScreenSizeChanged(currentLayout);
        foreach (var picture in Object.AllInChildren<LookPicture>()) picture.Draw();
    }

    /// <summary>Writes into the window what there is to tell.</summary>
    protected abstract void Fill(T popup);

    protected override void Close()
    {
        Report(closedReport);
        base.Close();
    }

    protected static void Report(string? name)
    {
        if (name is not null) KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name);
    }
}
