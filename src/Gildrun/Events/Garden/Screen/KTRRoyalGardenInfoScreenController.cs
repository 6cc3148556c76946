/*
 * Runs the help popup, both for the first visit and when it is opened later. The two are told
 * apart by onFTUEDismissed, which is set only when something has to follow the explanation.
 */
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>Explains the garden in three pictures.</summary>
public sealed class KTRRoyalGardenInfoScreenController : PopupUI<KTRRoyalGardenInfoScreenElements>
{
    const string POPUP_NAME_FOR_ANALYTICS = "RoyalGardenFTUE";

    /// <summary>
    /// Has to be set before the view is shown, since ViewWillBeShown picks its sound by whether
    /// this is null.
    /// </summary>
    public Action? onFTUEDismissed { get; set; }
    public Action? leaving { get; set; }

    protected override IReadOnlyList<Template<KTRRoyalGardenInfoScreenElements>> layoutPrefabs => [GardenInfoView.Any];

    static KTRRoyalGardenAudioHooks Sounds => KTRCoreAudioHooks.instance.royalGardenAudioHooks;

    public override void ViewWillBeShown()
    {
        (onFTUEDismissed is null ? Sounds.royalGardenInfoPressed : Sounds.royalGardenInfoScreenShown).Play();
        KTRAnalyticsManager.instance.FirePopupShownEvent(POPUP_NAME_FOR_ANALYTICS);
    }

    public override void ViewWillBeDismissed()
    {
        Sounds.royalGardenInfoScreenClosed.Play();
        // Runs as the popup begins to close, before onFTUEDismissed, so that the screen below can
        // darken in time.
        leaving?.Invoke();
    }

    public override void ViewWasDismissed()
    {
        base.ViewWasDismissed();
        onFTUEDismissed?.Invoke();
    }

    protected override void Connect(KTRRoyalGardenInfoScreenElements info) => info.done.Clicked.Add(Dismiss);
}
