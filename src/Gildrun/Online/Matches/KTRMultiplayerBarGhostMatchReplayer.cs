/*
 * Drives the score bar during a match against a ghost. InitializeReplayer has to come first, as it
 * fetches the bar that all later steps use. DealNextMatch may put an ad before DoDealNextMatch,
 * which resets the bar and starts the countdown; when that ends, the manager is told and the state
 * waits for the deal. After that, a move by either side recomputes both halves of the bar from the
 * scores, colours and maximum that subclasses supply.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Online;

/// <summary>Compares scores, and shows both on a bar above the toolbar.</summary>
public abstract class KTRMultiplayerBarGhostMatchReplayer : KTRMultiplayerGhostMatchReplayer
{
    const int SecondsToStart = 3;

    /// <summary>
    /// The standing at the last update, kept so that particles answer a change and not every move.
    /// </summary>
    KTRMultiplayerPlayerState playerStateLastMove;

    protected KTRMultiplayerBarController multiplayerBar { get; private set; } = null!;

    static KTRMultiplayerManager Matches => KTRMultiplayerManager.instance;

    public override void InitializeReplayer(GameLogic gameLogic, KTRMultiplayerGhostMatches matches, Action onMatchEnded, Action onMultiplayerEnded)
    {
        base.InitializeReplayer(gameLogic, matches, onMatchEnded, onMultiplayerEnded);
        multiplayerBar = Hud.ShowMultiplayerBar();
    }

    public override void DealNextMatch()
    {
        // Both of the last two callbacks deal, so the match goes on whichever of them the ad
        // manager calls.
        if (ShouldShowAdForMultiplayerMatch()) KTRAdManager.instance.DisplayAd(Hud.DismissAllViewsImmediately, DoDealNextMatch, DoDealNextMatch);
        else DoDealNextMatch();
    }

    public override void HandlePlayerMove() => UpdateMultiplayerBarScores(animate: true);

    protected abstract int GetPlayersScore();
    protected abstract int GetOpponentsScore();

    /// <summary>With this one a bar is full.</summary>
    protected abstract int GetMaxScore();
    /// <summary>
    /// Called once for each side with the scores swapped: the first is the one whose colour is
    /// wanted.
    /// </summary>
    protected abstract Color GetBarColorForScore(int score, int otherScore);
    protected abstract Sprite? GetAvatarForPlayer();
    protected abstract Sprite? GetAvatarForOpponent();

    protected override void DoDealNextMatch()
    {
        base.DoDealNextMatch();
        // Has to be reset before the bar is filled, since that update already compares with it;
        // otherwise the standing of the previous match would count.
        playerStateLastMove = KTRMultiplayerPlayerState.PlayerTied;
        InitializeMultiplayerBar();
        Hud.ShowCountdown(SecondsToStart, OnCountDownComplete);
    }

    /// <summary>To be followed by the deal at once: the match begins as soon as no cards are dealt.</summary>
    protected virtual void OnCountDownComplete()
    {
        Matches.HandleMultiplayerMatchDealt();
        currentMatchState = MultiplayerMatchState.WaitingForMatchDeal;
    }

    protected override void HandleOpponentMove(KTRMoveData move) => UpdateMultiplayerBarScores(animate: true);

    protected override KTRMultiplayerPlayerState GetPlayerState() => GetPlayersScore().CompareTo(GetOpponentsScore()) switch
    {
        0 => KTRMultiplayerPlayerState.PlayerTied,
        > 0 => KTRMultiplayerPlayerState.PlayerWinning,
        _ => KTRMultiplayerPlayerState.PlayerLosing,
    };

    protected string GetNicknameForOpponent() => NameOrAnonymous(ghostMatch.opponentDisplayName);

    protected static string GetNicknameForPlayer() => NameOrAnonymous(GameManager.instance.nicknameManager.nickname);

    /// <summary>
    /// A name that isn't valid is replaced by the localized word for anonymous; a valid one is
    /// still sanitized before it is shown.
    /// </summary>
    static string NameOrAnonymous(string name) => KTRNickname.HasValidNickname(name)
        ? KTRWinDealLeaderboardEntry.GetSanitizedNicknameString(name) : KTRLocalization.Get(LocKey.KTR.ANONYMOUS);

    bool ShouldShowAdForMultiplayerMatch() =>
        KTRAdManager.instance.AreAdsEnabled() && !gameLogic.dontShowNextInterstitialAd && Matches.shouldShowNextInterstitialAd;

    void InitializeMultiplayerBar()
    {
        multiplayerBar.UpdatePlayerNames(GetNicknameForPlayer(), GetNicknameForOpponent());
        multiplayerBar.UpdatePlayerAvatars(GetAvatarForPlayer(), GetAvatarForOpponent());
        UpdateMultiplayerBarScores(animate: false);
    }

    void UpdateMultiplayerBarScores(bool animate)
    {
        var (player, opponent) = (GetPlayersScore(), GetOpponentsScore());
        multiplayerBar.UpdatePlayerScores(animate,
            new(player, GetFillPercent(player), GetBarColorForScore(player, opponent)),
            new(opponent, GetFillPercent(opponent), GetBarColorForScore(opponent, player)));
        var state = GetPlayerState();
        // From 10:20 to 20:20 nothing fires, as a tie is left out; 30:20 then does. The tie is
        // remembered all the same, so a player who leads, is caught up and leads again sees the
        // particles again.
        if (state != playerStateLastMove && state != KTRMultiplayerPlayerState.PlayerTied) multiplayerBar.FireCenterParticles();
        playerStateLastMove = state;
    }

    /// <summary>
    /// The cast avoids integer division: 150 of 200 gives 0.75, and 250 of 200 stops at 1. There is
    /// no lower limit, and the maximum must be above zero.
    /// </summary>
    float GetFillPercent(int score) => MathF.Min(1, (float)score / GetMaxScore());
}
