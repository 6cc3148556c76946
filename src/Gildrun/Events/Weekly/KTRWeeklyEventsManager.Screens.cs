/*
 * Leads the player into the weekly event from the playfield button or a link, and shows the
 * collected badges. The button and the link both end at the saga map. The badge shelf is built
 * from the archives, and looking at a year there marks its weeks as viewed and requests a save,
 * which in turn clears HasNewBadge for them.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using static Gildrun.Engagement.KTRLinkManager;

namespace Gildrun.Events;

// The ways to the event: the button beside the toolbar, the settings and links. The hub has them where there is one.
public sealed partial class KTRWeeklyEventsManager : IEventsButtonOwner, KTRILinkHandler
{
    internal bool HasNewBadge => archives.GetWeekArchives().Any(static week => !week.viewed && week.badgeEarnedStatus != KTRWeeklyEventBadgeStatus.NONE);

    /// <summary>
    /// With no deal on the table the pattern for the deal type doesn't match, so that test lets the
    /// button show.
    /// </summary>
    public bool ShouldShowPlayfieldButton() =>
        !ShouldWeeklyEventsBeDelayed()
        && KTRUserSettings.Current.eventsEnabled
        && !activeEvent!.IsEventCompleted()
        && !journey.IsSagaMapShowing
        && Logic.currDeal is not { type: KTRDealBase.Type.Tutorial or KTRDealBase.Type.Multi }
        && !Logic.IsGameBeingReplayed() && !Logic.IsDoingWinningSequence();

    public void HandlePlayfieldButtonPressed()
    {
        if (!UIManager.IsToolbarButtonsActive()) return;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "ObjectiveEventButtonInGameClick");
        ShowWeeklyEvent();
    }

    /// <summary>The shelf with the badges of all weeks, a page for each year.</summary>
    public void ShowBadgeScreen()
    {
        // Weeks without a badge are left out, and so are those whose definitionId is outside the
        // list, for which ElementAtOrDefault gives null. The query runs only when the shelf is
        // configured.
        var earned = archives.GetWeekArchives().Where(static week => week.badgeEarnedStatus != KTRWeeklyEventBadgeStatus.NONE)
            .Select(static week => new KTREventsRewardCollectionData(
                KTRWeeklyEventDefinition.All.ElementAtOrDefault(week.definitionId), CreateRewardsStatus(week), week.startDate, week.endDate))
            .Where(static data => data.eventDefinition is not null);
        var shelf = Hud.InstantiateMultiLayoutUI<KTREventsRewardCollectionController>();
        // Set before Configure, so that a year reported during that call is not missed.
        shelf.yearShown = year =>
        {
            archives.SetYearViewed(year);
            KTRGameManagerBase.instance.SaveSoon();
        };
        // The spread builds every status before Configure runs, so marking a year as viewed
        // doesn't take the new mark from badges already on this shelf.
        shelf.Configure([.. earned], activeEvent!.GetEventStartTime().Year);
        Hud.ShowView(shelf, playDefaultSound: false);
    }

    public LinkStatus AttemptHandleLink(PendingLink pendingLink, HandlingContext context)
    {
        // Whoever comes by a link wants the event now.
        ForceDelayedStartHasPassed();
        // The answers go from final to open: on the map already, the link is dropped; a refusal of
        // the UI is passed on as it is; under any view but the play menu the link waits.
        if (journey.IsSagaMapShowing) return LinkStatus.Cancel;
        if (UIManager.CanDeepLinkToView() is var status and not LinkStatus.Handle) return status;
        if (Hud.GetTopmostUI() is not (null or KTRPlayMenuController)) return LinkStatus.Wait;

        journey.ShowSagaMap(unlockNextLevel: false);
        return LinkStatus.Handle;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (IsFeatureEnabled()) KTRLinkManager.instance.RegisterScreenLink(this, LinkType.DeepLink, KTREventsHubManager.LinkKey);
    }

    /// <summary>
    /// The number of the enum value is the badge step, so SecondBadge gives step 2, and a badge is
    /// newly earned as long as its week hasn't been viewed.
    /// </summary>
    static BadgeRewardsStatus CreateRewardsStatus(KTRWeeklyEventsWeekArchive week)
    {
        var status = new BadgeRewardsStatus { badgeStep = (int)week.badgeEarnedStatus };
        status.SetNewlyEarned(!week.viewed);
        return status;
    }
}
