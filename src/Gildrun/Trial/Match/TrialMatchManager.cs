using Gildrun.CardGame;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Platform;

namespace Gildrun.Trial;

/// <summary>Lets the player play against the last game of their own: start with "--show match".</summary>
public sealed class TrialMatchManager : KTRMultiplayerManager
{
    public const string Screen = "match";

    KTRMultiplayerGhostMatch? lastGame;

    public static bool IsWanted => App.Arguments["show"] == Screen;

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>Asks a server within the program, unless the player's "servers.json" names another one.</summary>
    public static void AddTo(SceneObject managers)
    {
        new MatchServer().Open();
        var address = Servers.Find("matches")?.AbsoluteUri ?? MatchServer.Address;
        managers.Add<TrialMatchManager>(matches =>
            (matches.baseURL, matches.multiplayerRequestURL, matches.multiplayerReportURL) = (address, MatchServer.MatchPath, MatchServer.ReportPath));
    }

    public static void Begin() => ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(Logic.RequestMultiplayerMatch);

    public override KTRMultiplayerGhostMatchReplayer CreateReplayer() => new TrialMatchReplayer();

    /// <summary>A game in which nothing was reached is no opponent. After a match that was broken off, it begins anew.</summary>
    protected override void DoRequestMultiplayerMatch()
    {
        if (Logic.logicState.GetAllMatchMoves().Any() && Logic.currDeal is { isExpeditionDeal: false }) lastGame = Logic.GetGhostMatchFromCurrentGame();
        lastGame ??= unfinishedMPMatch?.matches[^1];
        RequestMultiplayerMatch(GetParamsDictForMatchToSubmit(lastGame ?? new()));
    }
}
