/*
 * Shows the earned rewards one year at a time. Configure supplies the list and the first year;
 * after that the year selector of each layout leads to TurnTo. Both end in
 * SetRewardsPageYearToShow, which stores the year, fills the layouts and then reports it through
 * yearShown, so the first year is reported too.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Events;

/// <summary>The shelf with all that was earned in events, a page for each year.</summary>
public sealed class KTREventsRewardCollectionController : PopupUI<KTREventsRewardCollectionElements>
{
    /// <summary>Told each year that the player looks at.</summary>
    public Action<int>? yearShown;

    /// <summary>The player has seen enough.</summary>
    public Action? closed;

    IReadOnlyList<KTREventsRewardCollectionData> earned = [];
    /// <summary>
    /// Kept to tell in which direction the player turns.
    /// </summary>
    int rewardPageYearShown;

    public override bool clickingDimmerDismissesView => false;

    protected override IReadOnlyList<Template<KTREventsRewardCollectionElements>> layoutPrefabs => [EventsRewardCollectionView.Portrait, EventsRewardCollectionView.Landscape];

    public void Configure(IReadOnlyList<KTREventsRewardCollectionData> earned, int year)
    {
        this.earned = earned;
        SetRewardsPageYearToShow(year);
    }

    public override void ViewWillBeShown() => KTRCoreAudioHooks.instance.eventHubBadgeButton.Play();

    protected override void Connect(KTREventsRewardCollectionElements shelf) => shelf.year.YearChosen = TurnTo;

    protected override void Close()
    {
        KTRCoreAudioHooks.instance.eventHubBadgeScreenBackButton.Play();
        closed.InvokeNullCheck();
        Dismiss();
        // Comes after Dismiss, because the menu opens only if no view will be showing and no game
        // is in progress.
        UIManager.instance.ShowPlayMenuOnEmptyTable();
    }

    void TurnTo(int year)
    {
        // The sound is chosen before the stored year changes: from 2024, a turn to 2023 plays the
        // left arrow and a turn to 2025 the right one.
        var hooks = KTRCoreAudioHooks.instance;
        (year < rewardPageYearShown ? hooks.eventHubBadgeScreenArrowLeft : hooks.eventHubBadgeScreenArrowRight).Play();
        SetRewardsPageYearToShow(year);
    }

    void SetRewardsPageYearToShow(int year)
    {
        rewardPageYearShown = year;
        ForEachLayout(shelf => shelf.SetRewardsPageYearToShow(year, earned));
        yearShown.InvokeNullCheck(year);
    }
}
