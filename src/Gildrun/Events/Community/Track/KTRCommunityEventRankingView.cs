/*
 * Shows the time left and the player's rank among the helpers, as text and as a bar. Show reads
 * the event once, and DoUpdate then moves only the countdown; rank and bar stay as they are until
 * Show is called again.
 */
using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using static Gildrun.Services.LocKey.KTR;

namespace Gildrun.Events;

/// <summary>How long the event still goes, and how much the player has helped.</summary>
public sealed class KTRCommunityEventRankingView : Component, KTRResultsController.IModularContent
{
    public Label timeLeft = null!, rankingText = null!;
    public KTRHorizontalFill helpBar = null!;

    /// <summary>
    /// Null until Show has run, and DoUpdate does nothing until then.
    /// </summary>
    KTRTimedEventCountdownTimer? countdownTimer;

    public KTRLayout layoutType { get; } = new();

    public void Show(KTRCommunityEventData data)
    {
        countdownTimer = new(timeLeft, KTRLocalization.Get(COMMUNITY_EVENTS_HUB_TIME_LEFT) + " ");
        countdownTimer.Init(data.GetCountdownTimeSpan(KTRDateTime.Now));
        rankingText.Text = KTRLocalization.Get(COMMUNITY_EVENTS_HUB_POPUP_HELPER, data.GetHelperRankingTopPlayersNumberText(argGetMax: false));
        helpBar.FillAmount = data.GetHelperPercentage(argGetMax: false);
    }

    public void DoUpdate(KTRTimeVals timeVals) => countdownTimer?.DoUpdate(timeVals);
}
