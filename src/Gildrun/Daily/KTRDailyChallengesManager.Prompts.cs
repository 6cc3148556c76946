using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Online;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Daily.KTRDailyChallengeStuckPrompt;

namespace Gildrun.Daily;

// Whoever does not get on is offered the way, and a first crown without jewels is explained.
public sealed partial class KTRDailyChallengesManager
{
    const int NUM_REPLAYS_FOR_STUCK_PROMPT = 2;
    const int NUM_CONSECUTIVE_FAILED_HINTS_FOR_STUCK_PROMPT = 3;

    int numConsecutiveFailedHints;

    // The same day began anew while it was being played.
    bool currentDailyChallengeIsReplay;
    bool needsToSeeNonJeweledPrompt;
    bool hasSeenCloudSavePromptForJeweledCrown, hasSeenCloudSavePromptForTrophy;

    public bool hasShownStuckPromptThisDeal { get; set; }
    public KTRDailyChallengeStuckPrompt stuckPrompt { get; } = new();

    public bool AttemptToShowStuckPromptOnDeal() =>
        currentDailyChallengeIsReplay && Logic.currDeal is { type: KTRDealBase.Type.Daily, date: var day } && !Logic.IsGameBeingReplayed()
        && archives.GetNumTimesDealAttempted(day, useDealTypeFromCurrentDeal: true) >= NUM_REPLAYS_FOR_STUCK_PROMPT
        && !archives.HasChallengeBeenCompleted(day) && stuckPrompt.AttemptToShow(Trigger.Replay);

    /// <param name="isAutomatic">It came by itself, and says nothing of how hard the player tries.</param>
    public void OnHint(bool isAutomatic)
    {
        if (Logic.currDeal is not { type: KTRDealBase.Type.Daily }) return;

        if (!Logic.IsOutOfUsefulMoves())
        {
            if (!isAutomatic) numConsecutiveFailedHints = 0;
            return;
        }
        var isShown = stuckPrompt.AttemptToShow(Trigger.Hint);
        if (!isAutomatic && ++numConsecutiveFailedHints == NUM_CONSECUTIVE_FAILED_HINTS_FOR_STUCK_PROMPT && !isShown)
            stuckPrompt.AttemptToShow(Trigger.HintOverride);
    }

    /// <summary>Once, after the first crown that came late.</summary>
    public bool AttemptToShowLateCrownPrompt(DateTime challengeDate)
    {
        if (!needsToSeeNonJeweledPrompt || archives.GetStatusForDay(challengeDate).IsJeweled()) return false;

        needsToSeeNonJeweledPrompt = false;
        notificationPrompt.ForbidPromptUntilDate(KTRDateTime.Now.AddDays(1));
        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.JEWELED_CROWN_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.JEWELED_CROWN_PROMPT_TEXT)
            .SetImage(MessageBoxImages.DailyChallenges)
            .SetButton1(LocKey.KTR.JEWELED_CROWN_PROMPT_DISMISS_BUTTON, style: ButtonStyle.Blue)
            .Show();
        return true;
    }

    /// <summary>For players without an account: once after a crown in time, and once after a trophy.</summary>
    public bool AttemptToShowDCCloudSavePopup(KTRDailyChallengeResults results)
    {
        var isCrown = !hasSeenCloudSavePromptForJeweledCrown && results.crownEarned.IsJeweled();
        if (!isCrown && (hasSeenCloudSavePromptForTrophy || !results.DidEarnTrophy()) || !KTRCloudSaveClientQVCloud.CanInvitePlayer) return false;

        if (isCrown) hasSeenCloudSavePromptForJeweledCrown = true;
        else hasSeenCloudSavePromptForTrophy = true;
        UIManager.instance.ShowDCCloudSaveReminderPopup();
        return true;
    }
}
