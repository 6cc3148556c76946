/*
 * Plays the game against an AccountServerHost to check how progress is merged, kept apart or
 * replaced when a player signs in on several computers. Each named computer is a folder below one
 * home, so opening a name again goes on with what that computer had saved. Play is the usual path:
 * it opens the game, waits for a session, runs the steps of the test, saves to the server and
 * closes. Tests that need a game to break off use Open and dispose of the stage without Close. The
 * game is reached through static instances and folders, so one computer has to be finished before
 * the next is opened.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Platform;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;
using Gildrun.Trial;
using Gildrun.Ui;

namespace Gildrun.Tests.Online;

public sealed class AccountTests : IDisposable
{
    /// <summary>
    /// Both folders are static settings that the tests change, so their first values are kept for
    /// Dispose to put back.
    /// </summary>
    readonly string ownData = Folders.Data, ownKeys = Folders.Keys;
    /// <summary>
    /// xUnit builds this class anew for each case, so the fresh name gives each case computers that
    /// have saved nothing yet.
    /// </summary>
    readonly string home = Path.Combine(Folders.Data, Guid.NewGuid().ToString());
    readonly AccountServerHost server = new();

    static KTRAuthenticationManager Account => KTRAuthenticationManager.instance;

    /// <summary>
    /// Needs a running garden event; without one the first use fails with a null reference.
    /// </summary>
    static KTRRoyalGardenEventInstance Garden => KTRRoyalGardenEventsManager.instance.activeEvent!;

    /// <summary>What the player has: games won, experience, coins, and pieces of pictures.</summary>
    static (int Wins, uint Experience, int Coins, int Pieces) Progress => (
        GameManager.instance.gameLogic.stats.numGamesEverWon, KTRProgressionManager.instance.GetTotalPlayerExp(),
        ExpeditionManager.instance.coinPurse.CoinAmount, KTRPuzzleManager.instance.numPiecesEarned);

    /// <summary>
    /// A new player's purse isn't empty, so the coins start at NEW_PLAYER_COINS while the other
    /// numbers start at zero.
    /// </summary>
    static readonly (int, uint, int, int) nothing = (0, 0, GildrunCoinPurse.NEW_PLAYER_COINS, 0);

    public void Dispose()
    {
        server.Dispose();
        (Folders.Data, Folders.Keys) = (ownData, ownKeys);
        // Comes after the folders are put back, or the preferences would be read from the folder
        // of this test again.
        Preferences.Reload();
    }

    /// <summary>
    /// The first computer wins 3 games and the second 2 before it signs in, so the merged account
    /// has 5, and one more win makes 6. A path names the question at which the second computer
    /// breaks off; the empty string lets its sign-in run until the merge is there.
    /// </summary>
    [Theory]
    [InlineData("")]
    // The second computer loses its power when the server has done this, and before the answer is there.
    [InlineData("/link")]
    [InlineData("/load")]
    [InlineData("/save")]
    public void Two_computers_share_what_was_won_on_both_and_nothing_counts_twice(string fatal)
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(3);
        });
        // Nobody has signed in here, so these two wins are known to this computer alone until the
        // sign-in below.
        Play("second", _ => Win(2));
        using (var stage = Open("second"))
        {
            stage.RunUntil(Account.HasValidSessionToken);
            // Questions from before the sign-in would otherwise count as asked, and the game would
            // break off too early.
            server.Questions.Clear();
            BeginSignIn(stage, "Ada");
            // TrySave returns false, so it only asks for another save in each round until the
            // fatal question has been seen. Leaving the block without Close is the loss of power.
            stage.RunUntil(() => fatal == "" ? Progress.Wins == 5 : HasAsked(fatal) || TrySave());
        }

        Play("second", stage =>
        {
            // Whether the login itself was kept depends on the question at which the game broke
            // off.
            if (!Account.IsLoggedIn()) SignIn(stage, "Ada");
            stage.RunUntil(() => Progress.Wins == 5);
            Win(1);
        });
        // The first computer comes twice, so that it also shows whether the second one's visit
        // added something again.
        foreach (var computer in new[] { "first", "second", "first" })
            Play(computer, stage =>
            {
                stage.RunUntil(() => Progress.Wins == 6);
                // One more second gives a late merge the time to count twice before the numbers
                // are compared.
                stage.RunFor(1);
                Assert.Equal((6, 6 * 10u, GildrunCoinPurse.NEW_PLAYER_COINS + 6 * 100, 2), Progress);
            });
    }

    [Fact]
    public void Whoever_has_just_signed_in_can_go_on_at_another_computer()
    {
        using (var stage = Open("first"))
        {
            Win(2);
            SignIn(stage, "Ada");
            // The stage is left as soon as the server has seen a save after the link, without the
            // save that Play would wait for.
            stage.RunUntil(() => HasAsked("/save"));
        }
        Play("second", stage =>
        {
            SignIn(stage, "Ada");
            stage.RunUntil(() => Progress.Wins == 2);
            // Two wins at 10 experience each make 20, so the bar has to show the merged experience
            // and not just hold it.
            Assert.StartsWith("20 /", UIManager.instance.progressionBarController.currentlyDisplayedElement.barXPLabel.Text);
        });
    }

    [Fact]
    public void An_account_that_follows_another_one_at_once_has_progress_of_its_own()
    {
        using var answer = new ManualResetEventSlim();
        // The function runs while the server answers, so waiting in it holds back the answer to
        // the sign-out. Null leaves an answer as it is.
        server.Distort = path =>
        {
            if (path == "/unlink") answer.Wait();
            return null;
        };
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(2);
            SignOut(stage);
            // Until the server has let go of the first account, it would take both for one player's.
            Assert.False(Account.HasValidSessionToken());
            // Has to come before the next SignIn, which first waits for a valid session and would
            // wait in vain while the answer is held.
            answer.Set();
            SignIn(stage, "Cleo");
            Win(1);
        });
        // Ada's account has 2 wins; the third one was won for Cleo.
        Play("second", stage =>
        {
            SignIn(stage, "Ada");
            stage.RunUntil(() => Progress.Wins == 2);
        });
    }

    [Theory]
    // The write whose answer was lost has arrived, or not.
    [InlineData("")]
    [InlineData("/save")]
    public void A_computer_with_a_copy_of_the_data_folder_takes_no_write_for_its_own(string lost)
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(3);
        });
        // Copied after the sign-in and the save, so both folders start with the same account, the
        // same 3 wins and the same idea of which device they are.
        CopyFolder("first", "twin");
        WinAndLoseAnswer("first", lost);
        // The twin wins one game in each of two runs. With 3 shared wins and the one whose answer
        // was lost, that makes 3 + 1 + 2 = 6.
        for (var i = 0; i < 2; i++) Play("twin", static _ => Win(1));
        foreach (var computer in new[] { "first", "twin" })
            Play(computer, stage =>
            {
                // Waiting for at least 6 lets a double count end the wait too, and the comparison
                // below then names the wrong number.
                stage.RunUntil(static () => Progress.Wins >= 6);
                stage.RunFor(1);
                Assert.Equal(6, Progress.Wins);
            });
    }

    [Fact]
    public void A_write_that_the_server_takes_when_nobody_waits_for_it_any_more_counts_once()
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(3);
        });
        // The server doesn't carry out this save but keeps it as LostQuestion, which is handed to
        // it by hand later.
        WinAndLoseAnswer("first", lost: "/save");
        Play("first", stage =>
        {
            stage.RunFor(1);
            // By now the game has been open again and had time to save. The late write must still
            // be taken with status 200, or the test wouldn't reach the case it is about.
            Assert.Equal(200, server.Accounts.Answer("/save", server.LostQuestion)!.Value.Status);
            Win(1);
        });
        Play("first", stage =>
        {
            stage.RunFor(1);
            // 3 wins, the one in the late write and one after it make 5; counting the late write
            // twice would give 6.
            Assert.Equal(5, Progress.Wins);
        });
    }

    [Fact]
    public void A_server_that_has_lost_all_gets_it_back_from_both_computers()
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(3);
        });
        Play("second", stage =>
        {
            SignIn(stage, "Ada");
            stage.RunUntil(static () => Progress.Wins == 3);
            Win(2);
        });
        // An empty set of accounts takes the place of the old one, while both computers keep their
        // files.
        server.Accounts = new();
        // The order matters: the first computer brings back its 3, the second adds the 2 that only
        // it knows, and the first then receives 5. Adding up both totals would give 8.
        foreach (var (computer, wins) in new[] { ("first", 3), ("second", 5), ("first", 5) })
            Play(computer, stage =>
            {
                stage.RunUntil(() => Progress.Wins >= wins);
                stage.RunFor(1);
                Assert.Equal(wins, Progress.Wins);
            });
    }

    [Fact]
    public void Progress_that_left_the_account_in_a_copied_folder_is_not_added_to_it_again()
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(2);
            SignOut(stage);
        });
        // There it can't be read who had signed in.
        Folders.Keys = Path.Combine(home, "keys of another computer");
        Play("first", stage =>
        {
            // SignIn would wait for the login without an answer to the message box that comes
            // first here.
            BeginSignIn(stage, "Ada");
            stage.RunUntil(static () => UIManager.instance.GetTopmostUI() is KTRMessageBoxController);
            Press(stage, isMain: true);
            stage.RunUntil(Account.HasValidSessionToken);
        });
        Play("first", stage =>
        {
            stage.RunFor(1);
            // The 2 wins are in the folder and in the account as well; adding them up would give
            // 4.
            Assert.Equal((true, 2), (Account.IsLoggedIn(), Progress.Wins));
        });
    }

    /// <summary>
    /// In the first case the second computer fetches 5 wins and adds 2, which makes 7. In the
    /// second case it only joins at the end, so the 5 stay 5.
    /// </summary>
    [Theory]
    [InlineData("lastCloudSavedData*.txt", 7)]
    // The save of an earlier version, which knew its copies otherwise.
    [InlineData("", 5)]
    public void What_two_computers_have_in_common_counts_once_when_it_is_not_known_any_more(string lost, int wins)
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(5);
        });
        // Folders.Data still points to the first computer, which Play has just closed, so both
        // branches change its files. That has to happen before another computer is opened.
        if (lost == "") ForgetMerges();
        else
        {
            foreach (var file in Directory.GetFiles(Folders.Data, lost)) File.WriteAllText(file, "damaged");
            Play("second", stage =>
            {
                SignIn(stage, "Ada");
                stage.RunUntil(() => Progress.Wins == 5);
                Win(2);
            });
        }
        foreach (var computer in new[] { "first", "second" })
            Play(computer, stage =>
            {
                // Only needed where the second computer hasn't been opened before.
                if (!Account.IsLoggedIn()) SignIn(stage, "Ada");
                stage.RunUntil(() => Progress.Wins >= wins);
                stage.RunFor(1);
                Assert.Equal((wins, wins * 10u, GildrunCoinPurse.NEW_PLAYER_COINS + wins * 100), (Progress.Wins, Progress.Experience, Progress.Coins));
            });
    }

    /// <summary>
    /// Ben has 7 wins on another computer and Ada 2 on this one. Only the main button may bring
    /// Ben's progress here; the other button and a closed window leave Ada's 2 wins in place,
    /// signed out.
    /// </summary>
    [Theory]
    [InlineData("close the window")]
    [InlineData("cancel")]
    [InlineData("switch")]
    public void Another_account_replaces_the_progress_only_when_the_player_says_so(string answer)
    {
        var (theirs, theirCans) = (nothing, 0);
        Play("other", stage =>
        {
            SignIn(stage, "Ben");
            Win(7);
            theirs = Progress;
            Garden.AwardWateringCans(5);
            // Read back rather than taken as 5, since the event may have had cans before.
            theirCans = Garden.unusedWateringCans;
        });
        Play("own", stage =>
        {
            SignIn(stage, "Ada");
            Win(2);
        });
        var mine = nothing;
        Play("own", stage =>
        {
            mine = Progress;
            SignOut(stage);
            BeginSignIn(stage, "Ben");
            stage.RunUntil(static () => UIManager.instance.GetTopmostUI() is KTRMessageBoxController);
            // Nothing may be written now, whose progress would it be?
            server.Questions.Clear();
            GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
            // Leaves only the steps of this test; Play still closes the game, with the question
            // unanswered.
            if (answer == "close the window") return;

            Press(stage, answer == "switch");
            if (answer == "switch") stage.RunUntil(() => Progress.Wins == 7);
        });
        Play("own", stage =>
        {
            stage.RunFor(1);
            Assert.Equal(answer == "switch" ? theirs : mine, Progress);
            // The sign-out came before the question, so a player who doesn't switch ends up
            // without a login.
            Assert.Equal((answer == "switch", answer == "switch"), (Account.IsLoggedIn(), Garden.unusedWateringCans == theirCans));
        });
        // The save that was asked for during the question must not have reached Ben's account.
        Play("other", stage =>
        {
            stage.RunFor(1);
            Assert.Equal(theirs, Progress);
        });
    }

    /// <summary>
    /// Each case spoils the answers to one path, and the others are answered as usual.
    /// </summary>
    [Theory]
    [InlineData("/login", "<html>Free wireless</html>")]
    [InlineData("/login", "")]
    [InlineData("/load", """{"GameData": "none"}""")]
    [InlineData("/load", """{"GameData": [{"ChunkVersion": 9, "DeviceVersions": [{"DeviceId": "", "Version": 9}], "ChunkData": "x"}]}""")]
    [InlineData("/load", """{"GameData": [{"ChunkVersion": 9, "DeviceVersions": [], "ChunkData": "bm9uc2Vuc2U="}]}""")]
    [InlineData("/save", """{"errorCode": "Forbidden"}""")]
    public void A_server_that_talks_nonsense_costs_the_player_nothing(string path, string nonsense)
    {
        Play("first", stage =>
        {
            SignIn(stage, "Ada");
            Win(1);
        });
        server.Distort = asked => asked == path ? nonsense : null;
        // Opened without Play, which waits for a session at the start and would not get one while
        // the answers to the login are spoiled.
        using (var stage = Open("first"))
        {
            stage.RunFor(2);
            Win(1);
            Assert.Equal(2, Progress.Wins);
            GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
            stage.RunFor(2);

            // The next login comes within about a minute.
            server.Distort = static _ => null;
            // The server no longer knows the session, so a save with it is refused and the game
            // has to log in again.
            server.Accounts.ForgetSessions();
            GameManager.instance.gameLogic.DealNewRandomGame();
            // An earlier question may still be open, and there is but one at a time.
            stage.RunUntil(static () => !Account.HasValidSessionToken() || TrySave());
            stage.RunFor(61);
            stage.RunUntil(Account.HasValidSessionToken);
            Close(stage);
        }
        // Nothing is won here; Play's own save at the end makes sure that both wins are in the
        // account before the second computer looks.
        Play("first", static _ => { });
        Play("second", stage =>
        {
            SignIn(stage, "Ada");
            stage.RunUntil(() => Progress.Wins == 2);
        });
    }

    /// <summary>
    /// {0} stands for the state that the game has put into the address of its page, and only a link
    /// that brings it back is accepted. The others are ignored, and the return to the game then
    /// ends the attempt.
    /// </summary>
    [Theory]
    [InlineData("identity_token=i&access_token=a&refresh_token=r&state={0}", true, null)]
    [InlineData("identity_token=i&access_token=a&code=why&state={0}", false, "why {0}")]
    // Anyone can write such a link, to have the player use an account of theirs.
    [InlineData("identity_token=i&access_token=a&refresh_token=r&state=guessed", false, "App foregrounded")]
    [InlineData("identity_token=i&access_token=a&refresh_token=r", false, "App foregrounded")]
    public void A_sign_in_in_the_browser_ends_with_one_report(string link, bool isSignedIn, string? reason) => Play("first", stage =>
    {
        var (state, reports) = ("", new List<(bool, string?)>());
        Account.openPage = page =>
        {
            // Takes all that follows "state=", so the state has to be the last part of the
            // address.
            state = page.Split("state=")[1];
            return true;
        };
        Account.AttemptAppleAuthLogin((success, why, _) => reports.Add((success, why)), askToSwitch: null);
        GameManager.instance.OnDeepLinkActivated("gildrun://launch?applecallback=1&" + string.Format(link, state));
        // Pause and return are what the game sees when the player comes back from the browser.
        GameManager.instance.OnPause(true);
        GameManager.instance.OnPause(false);
        stage.RunUntil(() => reports.Count > 0);
        // Long enough for a second report that comes late, which Assert.Single would then find.
        stage.RunFor(400);
        Assert.Equal((isSignedIn, reason is null ? null : string.Format(reason, state)), Assert.Single(reports));
        Assert.Equal(isSignedIn, Account.IsLoggedIntoAppleAuth());
    });

    [Fact]
    public void Usual_players_have_neither_a_key_nor_a_file_nor_a_request_of_accounts()
    {
        using (var stage = Open("usual", "--agree"))
        {
            stage.FinishDeal();
            Close(stage);
        }
        Assert.Empty(server.Questions);
        Assert.False(KTRAuthenticationManager.IsFeatureAvailable() || KTRCloudSaveManager.IsFeatureAvailable());
        Assert.DoesNotContain(Directory.GetFiles(Folders.Data), static file => file.Contains("cloud", StringComparison.OrdinalIgnoreCase));
        // Read anew from the folder after the game has closed, so this sees what was written and
        // not what is in memory.
        var saved = new KTRPlayerPrefs(Folders.Data);
        saved.LoadPrefs();
        Assert.DoesNotContain(saved.GetDictionary().Keys, static key => key.Contains("cloud", StringComparison.OrdinalIgnoreCase) || key.StartsWith("AuthManager"));
    }

    /// <summary>
    /// Runs one whole visit to a computer. The session has to be there before the steps begin, and
    /// the save has to be answered before the game closes, so the next computer finds all of it on
    /// the server.
    /// </summary>
    void Play(string computer, Action<GameStage> play)
    {
        using var stage = Open(computer, "--show", "accounts");
        stage.RunUntil(Account.HasValidSessionToken);
        play(stage);
        // A closing game waits but two seconds for the server, and this machine may be busy.
        var isSaved = Account.IsAccountSwitchPending;
        // While a switch of accounts waits for its answer there is no save to wait for, so that
        // case counts as saved from the start.
        if (!isSaved) KTRCloudSaveManager.instance.LoadLatestAndSaveToCloud(KTRGameManagerBase.CloudSaveType.SaveForAccountSwitch, () => isSaved = true);
        stage.RunUntil(() => isSaved);
        Close(stage);
    }

    GameStage Open(string computer) => Open(computer, "--show", "accounts");

    /// <summary>
    /// The folder is set first, then the preferences are read from it and the server's address is
    /// written, and only then is the game built, which needs all three.
    /// </summary>
    GameStage Open(string computer, params string[] arguments)
    {
        Folders.Data = Path.Combine(home, computer);
        Preferences.Reload();
        File.WriteAllText(Path.Combine(Folders.Data, "servers.json"), $$"""{"accounts": "{{server.Address}}"}""");
        var stage = new GameStage(isNewPlayer: false, 1280, 800, arguments);
        // The rules are known.
        GameManager.instance.gameLogic.stats.UpdateGameStartedStatistics();
        GameManager.instance.gameLogic.stats.UpdateGameStartedStatistics();
        // A game without accounts doesn't open the menu that the wait below is for.
        if (!TrialAccounts.IsWanted) return stage;

        // The way to sign in opens by itself.
        stage.RunUntil(static () => UIManager.instance.IsShowingUI<KTRPlayMenuController>());
        UIManager.instance.DismissPlayMenu();
        return stage;
    }

    /// <summary>
    /// Wins one game whose save gets an empty answer. With "/save" the server doesn't carry out the
    /// write either; with an empty string it does, since no path is empty. The stage is dropped
    /// without Close, so no closing save makes up for it.
    /// </summary>
    void WinAndLoseAnswer(string computer, string lost)
    {
        using var stage = Open(computer);
        stage.RunUntil(Account.HasValidSessionToken);
        stage.RunFor(1);
        server.Lose = lost;
        server.Distort = static path => path == "/save" ? "" : null;
        Win(1);
        // Cleared after the win, so that the save seen below is one that contains it.
        server.Questions.Clear();
        stage.RunUntil(() => server.Questions.Contains("/save") || TrySave());
        stage.RunFor(1);
        server.Lose = null;
        server.Distort = static _ => null;
    }

    /// <summary>
    /// Copies the files directly in the folder, without subfolders. A file that exists at the
    /// target makes it fail, so the target has to be new.
    /// </summary>
    void CopyFolder(string from, string to)
    {
        Directory.CreateDirectory(Path.Combine(home, to));
        foreach (var file in Directory.GetFiles(Path.Combine(home, from))) File.Copy(file, Path.Combine(home, to, Path.GetFileName(file)));
    }

    /// <summary>
    /// Quit only asks for the end; running the loop lets the game do its closing work.
    /// </summary>
    static void Close(GameStage stage)
    {
        App.Quit();
        stage.Loop.Run();
    }

    /// <summary>Each brings the same.</summary>
    static void Win(int games)
    {
        // The tests count on these amounts: 10 experience and 100 coins for each game, so 6 wins
        // bring 60 and 600.
        var logic = GameManager.instance.gameLogic;
        for (var game = 0; game < games; game++)
        {
            logic.DealNewRandomGame();
            logic.stats.UpdateGameWonStatistics(logic.logicState, score: 100);
            KTRProgressionManager.instance.AddExpToPlayer(10, doQueueDelta: false, allowUpdateNewTitleList: false);
            ExpeditionManager.instance.coinPurse.AddRewardedCoins(CoinRewardSource.CardMatch, 100);
            KTRPuzzleManager.instance.AwardNewPieceIfPossible();
        }
    }

    /// <summary>Leaves of what was shared only the hash that an earlier version has noted.</summary>
    static void ForgetMerges()
    {
        const string hash = "QVCloudSaveLastSavedDataHash";
        var saved = new KTRPlayerPrefs(Folders.Data);
        saved.LoadPrefs();
        // The real hash stands behind another one, so it is only found by looking through the
        // whole list.
        Preferences.Set("QVCloudSaveLastSentDataHashes", $"other,{saved.GetString(hash, "")}");
        saved.SetString(hash, "");
        saved.SetString("QVCloudSaveKnownCopies", "");
        saved.SetInt("QVCloudSaveLatestChunkVersion", 0);
        saved.SavePrefs();
        // The file has to be written completely before the next Open reads it.
        KTRPlayerPrefs.FinishSaving();
        Preferences.Flush();
    }

    static void SignIn(GameStage stage, string name)
    {
        BeginSignIn(stage, name);
        // The login is known before the server has given a session for it, so both are waited for.
        stage.RunUntil(Account.IsLoggedIn);
        stage.RunUntil(Account.HasValidSessionToken);
    }

    static void BeginSignIn(GameStage stage, string name)
    {
        stage.RunUntil(Account.HasValidSessionToken);
        // The name decides the account: the same name on another computer reaches the same one.
        Account.googleSignIn = new Google(name);
        UIManager.instance.ShowCloudSavePopup("Test");
        stage.RunUntil(static () => UIManager.instance.GetTopmostUI() is KTRQVCloudSaveSignInPopupController);
        stage.RunFor(1);
        ((KTRQVCloudSaveSignInPopupController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement.googleSignInButton.OnPointerClick(new());
    }

    /// <summary>
    /// Two message boxes are answered: the first asks whether to sign out, the second comes when it
    /// is done.
    /// </summary>
    static void SignOut(GameStage stage)
    {
        UIManager.instance.AttemptToSignOutOfGoogleAuth(null);
        Press(stage, isMain: true);
        stage.RunUntil(static () => !Account.IsLoggedIn());
        Press(stage, isMain: true);
    }

    static void Press(GameStage stage, bool isMain)
    {
        // It is there, and has come to rest.
        stage.RunFor(1);
        // button2 is the main answer and button1 the other one.
        var box = ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement;
        (isMain ? box.button2 : box.button1).OnPointerClick(new());
        stage.RunFor(1);
    }

    /// <summary>
    /// Counts a question only from the first link on. After /save, /link, /load it is true for
    /// /link and /load but false for /save, and without a link it is false for all. The lock is
    /// there because the server adds questions while the game runs.
    /// </summary>
    bool HasAsked(string path)
    {
        lock (server.Questions) return server.Questions.IndexOf("/link") is >= 0 and var link && server.Questions.LastIndexOf(path) >= link;
    }

    /// <summary>
    /// Returns false so that it can stand behind "||" in a wait, where it asks for a save in each
    /// round without ending the wait.
    /// </summary>
    static bool TrySave()
    {
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.SaveWithoutRules);
        return false;
    }

    /// <summary>Says at once who the player is.</summary>
    sealed class Google(string name) : IGoogleSignIn
    {
        public void SignIn(string webClientId, bool silently, Action<GoogleAnswer> done) => done(new(true, name, KTRUtil.GenerateRandomJwt(name)));
        public void SignOut() { }
    }
}
