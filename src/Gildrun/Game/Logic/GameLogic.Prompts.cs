using Gildrun.CardGame;

namespace Gildrun.Game;

// After a game one of the features may ask the player something, once in each run of the program.
public sealed partial class GameLogic
{
    bool showedAfterGamePrompt;

    void CheckForEndGamePrompts() => showedAfterGamePrompt = showedAfterGamePrompt || ShowAfterGamePrompts();

    /// <summary>The first that has something to say is the only one.</summary>
    bool ShowAfterGamePrompts() =>
        Days.inGameReminder.AttemptToShow()
        || currDeal is { type: KTRDealBase.Type.Daily, date: var day }
            && (dailyChallengeResults.DidEarnCrown() && Days.AttemptToShowLateCrownPrompt(day) || Days.notificationPrompt.AttemptToShow())
        || GameManager.instance.dailyChallengesIntroPrompter.AttemptToShowDailyChallengeIntroPrompt()
        || GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow();
}
