using System.Runtime.CompilerServices;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Platform;
using Gildrun.Ui;
using Solver;

namespace Gildrun.Tests;

/// <summary>The whole game without a window, started anew and ready.</summary>
sealed class GameStage : IDisposable
{
    // In seconds of the game. No celebration takes as long.
    const double LongestWait = 600;

    /// <summary>For a player who has nothing saved, but knows the rules and the season's look, and has the first week behind them.</summary>
    public GameStage(int width = 1280, int height = 800, params string[] arguments) : this(isNewPlayer: true, width, height, arguments)
    {
        Logic.stats.UpdateGameStartedStatistics();
        GameManager.instance.freshInstallDateTime -= TimeSpan.FromDays(7);
        KTRThemeEvents.MarkEventAsHandledForDate(GameManager.instance.themeEventPrompts.GetThemeEventForDate(KTRDateTime.Now)!, KTRDateTime.Now);
    }

    /// <param name="isNewPlayer">Off: the game goes on with what was saved last.</param>
    public GameStage(bool isNewPlayer, int width = 1280, int height = 800, params string[] arguments) : this(isNewPlayer, null, width, height, arguments) { }

    /// <summary>The saved game goes on at another time.</summary>
    public GameStage(DateTime start, int width, int height, params string[] arguments) : this(isNewPlayer: false, start, width, height, arguments) { }

    GameStage(bool isNewPlayer, DateTime? start, int width, int height, string[] arguments)
    {
        if (isNewPlayer)
        {
            KTRPlayerPrefs.DeleteAllFilesOnDisk(Folders.Data);
            Preferences.DeleteAll();
        }
        Host = new(width, height) { Paints = false };
        if (start is { } time) Host.Start = time;
        Loop = new(Host, new(arguments));
        // The last stage may have been of another size.
        KTRUIManager.ResetTabletCheck();
        // So the loading screen does, and the configuration that ships with the game counts.
        if (!KTRFirebaseHandler.isFirebaseInitialized) KTRFirebaseHandler.Initialize();
        SpinWait.SpinUntil(static () => KTRFirebaseHandler.isFirebaseInitialized);
        MainScene.Start(() => RunFrame());
    }

    public OffscreenHost Host { get; }
    public Loop Loop { get; }

    static GameLogic Logic => GameManager.instance.gameLogic;

    /// <summary>Closes the window, and opens it again so much later.</summary>
    public GameStage Reopen(TimeSpan later, params string[] arguments)
    {
        GameManager.instance.OnPause(true);
        RunFor(1);
        var now = Host.UtcNow + later;
        Dispose();
        return new(now, Host.Width, Host.Height, arguments);
    }

    public void RunFrame(float seconds = 0.05f)
    {
        Host.Advance(seconds);
        Loop.RunFrame();
    }

    public void RunFor(float seconds)
    {
        for (var left = seconds; left > 0; left -= 0.05f) RunFrame();
    }

    /// <summary>For what comes from another thread, however busy the machine is.</summary>
    public void RunUntil(Func<bool> happened, [CallerArgumentExpression(nameof(happened))] string what = "")
    {
        if (!SpinWait.SpinUntil(() => { RunFrame(); return happened(); }, TimeSpan.FromSeconds(30))) throw new TimeoutException($"Never came: {what}");
    }

    /// <summary>For what ends by itself, soon or never.</summary>
    /// <param name="meanwhile">What to do until then, in place of a frame.</param>
    public void RunWhile(Func<bool> lasts, Action? meanwhile = null, [CallerArgumentExpression(nameof(lasts))] string what = "")
    {
        for (var end = Host.RealTime + LongestWait; lasts();)
        {
            if (Host.RealTime > end) throw new TimeoutException($"Never ended: {what}");
            if (meanwhile is null) RunFrame();
            else meanwhile();
        }
    }

    /// <summary>Until the player can begin.</summary>
    public void FinishDeal() => RunWhile(static () => Logic.gameState == KTRGameLogic.State.Dealing);

    /// <summary>Wins a deal that "--last-pair" has prepared.</summary>
    public static void RemoveLastPair()
    {
        var card = Logic.playfield.tableaus[0].GetTopCard()!;
        var partner = Logic.playfield.deck.myCards.Find(other => other.myStack!.GetTopCard() == other && GildrunMatchCardStack.CardsMakeGildrunMatch(other, card));
        Logic.HandleMoveMade(new(
            card.myStack!.stackIndex, partner?.myStack!.stackIndex ?? GameLogic.NoStack, 1, Logic.gameplayTime, (int)GameLogic.MoveType.Match, false));
    }

    /// <summary>Until the cards have celebrated.</summary>
    public void FinishCelebration() => RunWhile(Logic.IsWaitingOnAnimationForGameWon);

    /// <summary>Until the cards have celebrated, and the player has read the news.</summary>
    public void FinishWin()
    {
        FinishCelebration();
        RunWhile(Logic.IsDoingWinningSequence, () =>
        {
            RunFor(2);
            if (Logic.IsDoingWinningSequence()) KTRUIManager.instance.OnAndroidBackButtonPressed();
        });
    }

    /// <summary>Deals the first random game of a layout that can be won, and says how.</summary>
    public DealSolver.Step[] DealWinnable(GildrunPlayfield.Layouts layout)
    {
        var reader = new KTRLayoutsReader();
        reader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
        for (var seed = 0; ; seed++)
        {
            var solver = new DealSolver(reader.GetLayout((int)layout)!, seed);
            if (solver.Solve() != Outcome.Won) continue;

            Logic.DealNewRandomGame((int)layout, seed);
            FinishDeal();
            return [.. solver.Line];
        }
    }

    /// <summary>Makes a move of a solution.</summary>
    public void Play(DealSolver.Step step)
    {
        var isBeginAnew = !Logic.CanDrawCard();
        if (step.First is not { } first) Logic.OnMoveStockButtonPressed();
        else Logic.HandleMoveMade(new(StackOf(first), step.Second is { } second ? StackOf(second) : GameLogic.NoStack, 1, Logic.gameplayTime, (int)GameLogic.MoveType.Match, false));
        // Only a stock that begins anew makes the player wait.
        if (isBeginAnew) RunFor(1);

        int StackOf(int dealtCard) => Logic.currDeal!.GetCard(dealtCard)!.myStack!.stackIndex;
    }

    /// <summary>What the game has reported since the last time, where "--events" names a file.</summary>
    public static List<Dictionary<string, object?>> TakeEvents()
    {
        KTRAnalyticsManager.instance.SendExpensiveEventsImmediate();
        var file = App.Arguments["events"]!;
        List<Dictionary<string, object?>> events =
            File.Exists(file) ? [.. File.ReadLines(file).Select(static line => (Dictionary<string, object?>)Json.Read(line)!)] : [];
        File.Delete(file);
        return events;
    }

    /// <summary>Leaves nothing of the game to the next test, which may have a data folder of its own: no late save either.</summary>
    public void Dispose()
    {
        _ = new Loop(new OffscreenHost());
        KTRPlayerPrefs.FinishSaving();
    }
}
