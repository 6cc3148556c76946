using Gildrun.Core;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Game;

// After a game one of the features may ask the player something, once in each run of the program.
public sealed partial class GameLogic
{
    // The figures of the results have come to rest, and were read.
    const float ReadingTime = 3.5f;

    internal bool showedAfterGamePrompt { get; set; }

    /// <summary>A player who has left the results by then is asked after another game.</summary>
    void CheckForEndGamePromptsWhenRead(KTRIPresentableUIView results) => KTRTimerManager.instance.StartCountdownTimer(ReadingTime, _ =>
    {
        if (Hud.GetTopmostUI() == results && Hud.IsViewDisplayed(results)) CheckForEndGamePrompts();
    });

    void CheckForEndGamePrompts()
    {
        if (!GameManager.instance.questionOfTheDay.Ask(CheckForNicknamePromptOnGameWon)) showedAfterGamePrompt = showedAfterGamePrompt || ShowAfterGamePrompts();
    }

    /// <summary>For what asks while the win is still celebrated: there is no other question after that, nor was there one today.</summary>
    public bool AskDuringCelebration(Func<bool> question)
    {
        var hasAsked = GameManager.instance.questionOfTheDay.AskAfterGame(question);
        showedAfterGamePrompt |= hasAsked;
        return hasAsked;
    }

    /// <summary>A player who reaches a leaderboard needs a name there. The player is asked once, and can choose one on each leaderboard.</summary>
    bool CheckForNicknamePromptOnGameWon()
    {
        var player = GameManager.instance.nicknameManager;
        if (player.hasBeenAsked || player.HasValidNickname() || !Hud.IsShowingUI<KTRResultsController>()
            || gameWonResult?.winningDealLeaderboardResults is not { newBestOnLeaderboards: true }) return false;

        player.hasBeenAsked = true;
        Hud.ShowNicknameUpdate();
        return true;
    }

    /// <summary>Tells once that winning animations are collected.</summary>
    bool CheckForAnimationCollectionPopupOnGameWon()
    {
        if (!ShouldShowWinningAnimationPopup() || winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt || Settings.skipWinningCardAnimations) return false;

        winningAnimations.hasShownWinningAnimationCollectionNewFeaturePrompt = true;
        Hud.ShowWinningAnimationCollectionNewFeaturePrompt();
        return true;
    }
}
