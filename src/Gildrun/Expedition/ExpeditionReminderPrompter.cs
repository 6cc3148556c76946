/*
 * Decides after a game whether to invite the player to the expedition, and holds the discount that
 * an accepted invitation brings. One saved date governs the timing: starting an expedition deal,
 * asking for a prompt during one or showing the prompt sets it anew, counted from the present
 * moment. Accepting sets both flags and opens the map; the next deal clears them, except that a
 * free one leaves the discount.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Expedition;

/// <summary>Reminds players of the expedition now and then. Whoever follows pays half for the next level.</summary>
public sealed class ExpeditionReminderPrompter : KTRISaveable
{
    const string POPUP_PARAM_NAME_VALUE = "TryExpeditionMode";
    const int NORMAL_GAMES_WON_REQ = 3;
    const int PROMPTED_DAYS_BETWEEN_PROMPTS = 7;
    const int PLAYED_DAYS_BETWEEN_PROMPTS = 14;

    /// <summary>
    /// In UTC. A new object starts with the earliest date, so only the number of games won holds
    /// back the first prompt.
    /// </summary>
    DateTime nextShowDateTime;
    bool hasTriedExpedition;

    public bool hasActiveDiscount { get; private set; }

    /// <summary>The next level is played because of the reminder.</summary>
    public bool isFollowed { get; private set; }

    /// <summary>Whoever pays nothing keeps the discount for the next level.</summary>
    public void ExpeditionDealStarted(bool isFree)
    {
        (hasTriedExpedition, isFollowed) = (true, false);
        // This can only keep or end a discount: a free deal leaves it as it was, a paid one uses
        // it up.
        hasActiveDiscount &= isFree;
        WaitFor(PLAYED_DAYS_BETWEEN_PROMPTS);
    }

    /// <summary>After a game. Whoever plays on the expedition needs no reminder for some time.</summary>
    public bool AttemptToShowExpeditionReminderPrompt()
    {
        var logic = GameManager.instance.gameLogic;
        if (logic.IsExpeditionDeal())
        {
            WaitFor(PLAYED_DAYS_BETWEEN_PROMPTS);
            return false;
        }
        if (logic.stats.numGamesEverWon < NORMAL_GAMES_WON_REQ || KTRDateTime.UtcNow < nextShowDateTime) return false;

        // Set before the box appears, so the seven days count whatever the player answers. A deal
        // started afterwards replaces them with fourteen.
        WaitFor(PROMPTED_DAYS_BETWEEN_PROMPTS);
        UIManager.instance.CreateMessageBox()
            .SetTitle(Services.LocKey.Game.EXPEDITION_IN_GAME_REMINDER_TITLE)
            .SetMainText(ExpeditionManager.instance.highestUnlockedLevel == 1
                ? Services.LocKey.Game.EXPEDITION_IN_GAME_REMINDER_TEXT_FIRST : Services.LocKey.Game.EXPEDITION_IN_GAME_REMINDER_TEXT)
            .SetImage(MessageBoxImages.Expedition)
            .SetButton1(Services.LocKey.KTR.DAILY_CHALLENGE_INTRO_NO, POPUP_PARAM_NAME_VALUE, "NotNow")
            .SetButton2(Services.LocKey.KTR.DAILY_CHALLENGE_INTRO_YES, POPUP_PARAM_NAME_VALUE, "TryNow", () =>
            {
                hasActiveDiscount = isFollowed = true;
                UIManager.instance.DismissResultsUI();
                ExpeditionManager.instance.NavigateToSagaMap();
            })
            .SetCancelAction(static () => KTRAnalyticsManager.instance.FirePopupClickedEvent(POPUP_PARAM_NAME_VALUE, "NotNow"))
            .Show(POPUP_PARAM_NAME_VALUE);
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    /// <summary>
    /// Saving and loading share this path: each value is passed in and the result assigned back. A
    /// renamed key would lose what players have stored under it.
    /// </summary>
    void Keep(KeptValues kept)
    {
        nextShowDateTime = kept.Keep("ExpeditionReminder_StartDate", nextShowDateTime);
        hasTriedExpedition = kept.Keep("ExpeditionReminder_TriedExpedition", hasTriedExpedition);
        hasActiveDiscount = kept.Keep("ExpeditionActiveDiscount", hasActiveDiscount);
        isFollowed = kept.Keep("ExpeditionReminder_Followed", isFollowed);
    }

    void WaitFor(int days) => nextShowDateTime = KTRDateTime.UtcNow.AddDays(days);
}
