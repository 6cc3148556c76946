/*
 * Maps the names that can follow "--show" to actions that open a window, start a game or change a
 * setting for a trial. ShowWanted reads the name from the arguments, Find looks it up through the
 * topics, and the action found is invoked; Names prints the same tables. Short actions are lambdas
 * in the table, longer ones are methods below it or in other classes. ShowPlayMenu and ShowTray
 * may have to wait, and do so by calling themselves again from a timer. The tables are built when
 * the class is initialized, and the prompt behind "click" is created along with them.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Customization;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Online;
using Gildrun.Platform;
using Gildrun.Progression;
using Gildrun.Puzzles;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Trial;

/// <summary>Opens a window, or begins a level, without the way there: start with "--show" and one of these names.</summary>
static class TrialScreens
{
    /// <summary>By what they belong to, as "--help" lists them.</summary>
    static readonly Dictionary<string, Dictionary<string, Action>> topics = new()
    {
        ["Events and maps"] = new()
        {
            ["event"] = static () => KTREventsHubManager.instance.ShowEventsHub(),
            ["level"] = TrialLevel.Deal,
            ["garden"] = static () => KTRRoyalGardenEventsManager.instance.ShowRoyalGardenScreen("Trial"),
            ["weekly"] = TrialLevel.ShowWeek,
            ["travel"] = static () => TrialLevel.ShowJourney(KTRTravelEventsManager.instance, KTRDealBase.Type.TravelEvent),
            ["souvenirs"] = static () => TrialLevel.ShowJourney(KTRTravelSouvenirEventsManager.instance, KTRDealBase.Type.TravelSouvenirEvent),
            ["jigsaw"] = static () => KTRJigsawEventsManager.instance.ShowPuzzleUI("Trial"),
            ["memory"] = static () => KTRBrainTrainingEventsManager.instance.ShowEventPage("Trial"),
            ["expedition"] = TrialExpedition.Show,
            ["new-expedition"] = static () => ExpeditionManager.instance.ShowNewFeatureMessage(),
            ["expedition-news"] = static () => GameManager.instance.expeditionUpdatesPrompt.Show(),
            ["map"] = TrialMap.Show,
        },
        ["Games"] = new()
        {
            [TrialDeal.Solvable] = TrialDeal.DealSolvable,
            [TrialMatchManager.Screen] = TrialMatchManager.Begin,
            ["number"] = ShowDealNumber,
            ["deal-number"] = ShowDealNumberLabel,
            ["undo"] = static () =>
            {
                // This writes to the settings that the game itself uses, and nothing here sets it
                // back when the trial is over.
                GameManager.instance.gameSettings.backButtonUndo = true;
                Log.Info("Escape takes back a move, and more while it is held");
            },
            ["scattered"] = TrialScatter.Show,
            ["card-effects"] = TrialCardEffects.Show,
            ["effect-in-window"] = TrialViews.ShowEffectInWindow,
            ["toolbar"] = ShowToolbar,
            ["toolbar-guide"] = static () => KTRUIManager.instance.ShowView(KTRUIManager.instance.InstantiateMultiLayoutUI<KTRToolbarFTUEController>()),
            ["settings-guide"] = static () => UIManager.instance.ShowHeaderFTUEOverlayView(static () => Log.Info("The player knows where the settings are")),
            ["click"] = new KTRTapMovePrompt().Show,
            ["blocker"] = static () =>
            {
                // The two callbacks below share this one blocker. The timer's callback is what
                // ends the blocking here, so without it the input would stay blocked.
                var blocker = new KTRInputBlocker();
                blocker.SetEnabled(true);
                blocker.SetDimmed(true, static () => Log.Info("Nothing can be clicked for three seconds"));
                KTRTimerManager.instance.StartCountdownTimer(3, _ => blocker.SetEnabled(false));
            },
        },
        ["Wins"] = new()
        {
            ["victory"] = TrialVictory.Show,
            ["quiet-victory"] = static () =>
            {
                // This has to come before TrialVictory.Show, which builds and begins its sequences
                // within the call.
                GameManager.instance.gameSettings.isReducedAnimationsEnabled = true;
                TrialVictory.Show();
            },
            ["animations"] = TrialAnimations.Show,
            ["results"] = TrialResults.Show,
            ["progress"] = ShowProgress,
            ["reward"] = static () => GameManager.instance.unlockableRewards.AttemptToUnlockCardBackReward("gilt", showMessage: true),
            ["best-games"] = ShowBestGames,
            ["piece"] = static () => ShowPiece(left: 3),
            ["last-piece"] = static () => ShowPiece(left: 1),
            ["toast"] = ShowToasts,
        },
        ["The player"] = new()
        {
            [TrialAccounts.Name] = ShowPlayMenu,
            ["conflict"] = ShowConflict,
            ["avatar"] = static () => ShowAvatars(nickname: null),
            ["profile"] = static () => ShowAvatars("Ada"),
            ["gender"] = static () => UIManager.instance.ShowGenderPickerDialog(),
            ["streak"] = static () => UIManager.instance.ShowDailyStreakHub(KTRDailyStreakHubController.EntryPoint.PlayMenu),
            ["achievements"] = static () => UIManager.instance.ShowGoalsAchievementsTutorialPopup(),
            ["starters"] = static () => KTRGoalsManager.instance.ResetToStarterGoals(),
            ["deals"] = ShowWinningDeals,
        },
        ["Looks"] = new()
        {
            ["looks"] = TrialLooks.Show,
            ["faces"] = static () =>
                UIManager.instance.ShowNewCardFacePopup(GameManager.instance.gameLogic.playCustomizationOptions.cardFaces[^1], useFourColorSuit: true),
            ["pictures"] = static () => UIManager.instance.ShowPuzzleGallery(""),
            ["season"] = static () => GameManager.instance.themeEventPrompts.ShowThemeEventMessageboxForEventPeriod(
                GameManager.instance.themeEventPrompts.GetThemeEventForDate(KTRDateTime.Now)!),
            ["cross-fade"] = TrialViews.CrossFade,
        },
        ["Questions"] = new()
        {
            ["terms"] = static () => GameManager.instance.termsOfServicePrompt.Show(),
            ["privacy"] = static () => GameManager.instance.privacyPolicyPrompt.Show(),
            ["tracking"] = static () => GameManager.instance.userTrackingPopup.Show(),
            [LoadingScene.EarlierConsent] = static () => Log.Info("New players are asked as earlier versions did"),
            ["update"] = static () =>
            {
                // The hint only goes to the log. The prompt opens in either case, so its look can
                // be tried without a page.
                TellIf(Contacts.GamePage is null, GamePageHint);
                GameManager.instance.updateAppPrompt.Show();
            },
            ["rating"] = static () =>
            {
                TellIf(Contacts.GamePage is null, GamePageHint);
                GameManager.instance.appRater.Show();
            },
            ["support"] = static () =>
            {
                // Without a way to support, the hint is logged and the call below does nothing, so
                // no window appears.
                TellIf(GameManager.instance.WayToSupport is null, "Nobody can be written to until contacts.json in the data folder names a \"mail\"");
                GameManager.instance.WayToSupport?.Invoke();
            },
            ["dark"] = static () => GameManager.instance.darkModePrompt.Show(),
            ["bright"] = static () => GameManager.instance.disableDarkModePrompt.Show(),
            ["network"] = static () => KTRUIManager.instance.ShowRepeatableNetworkNotAvailableMessageBox(static () => false, static () => { }),
            ["turned"] = static () => KTRUIManager.instance.ShowOrientationLockSettingRemovedPopup(),
        },
        ["Adverts and other games"] = new()
        {
            ["video"] = static () => KTRAdManager.instance.DisplayRewardedVideo(argOnAdRewarded: ShowToasts),
            ["advert"] = static () => TrialAdverts.OwnAdverts[0].Show(static _ => { }),
            ["sponsor"] = ShowSponsor,
            ["question"] = ShowQuestion,
            ["survey"] = static () => GameManager.instance.surveyPrompter.ShowSurveyPrompt(TrialAdverts.Address),
            ["tray"] = static () =>
            {
                // Whether to give the hint is decided in the callback, once the advert parameters
                // are ready. ShowTray doesn't wait for that callback: it starts at once and does
                // its own waiting.
                KTRAdManager.instance.RegisterOnAdParamsReadyCB(static () => TellIf(KTRAdManager.instance.GetAdParamString("CpxEndpointUrl", "") == "",
                    "There is no tray until parameters.json in the data folder names a list of games as \"CpxEndpointUrl\""));
                ShowTray();
            },
            [TrialGames.Name] = static () => Log.Info("The results of the next win show other games"),
            ["more-games"] = TrialGames.ShowPopup,
            ["menu-game"] = static () =>
            {
                // The promotion must be in place before ShowPlayMenu, which can open the menu
                // within the same call.
                KTRCrossPromoPlayMenuButtonPromo.Current = new(Resources.Load<Sprite>("Images/Interface/pictures/bird")!, "Another game", "From the same workshop", TrialAdverts.Address);
                ShowPlayMenu();
            },
        },
        ["Windows for all"] = new()
        {
            ["options"] = static () => KTRUIManager.instance.ShowView(KTRUIManager.instance.InstantiateMultiLayoutUI<OptionsController>()),
            ["boxes"] = ShowBoxes,
            ["long"] = ShowLongBox,
            ["blue"] = ShowBlueBox,
            ["input"] = ShowInput,
            ["list"] = ShowList,
            ["text"] = static () => KTRUIManager.instance.ShowTextBlockMenu(KTRLocalization.Get(LocKey.KTR.HOW_TO_PLAY), LongText),
            ["lines"] = ShowLines,
            ["help"] = ShowHelp,
            ["tabs"] = static () =>
            {
                // The tabs are set first for the same reason as the promotion above: the menu may
                // open at once. "Short" begins as the selected tab and "Open" carries a badge, so
                // the plain, selected and badged looks are seen together.
                KTRPlayMenuHeader.Current = new([new("Classic", "Classic", "7 rows"), new("Short", "Short", "5 rows", initiallySelected: true), new("Open", "Open", "All cards seen", isShowingBadge: true)],
                    static name => Log.Info($"The tab {name} was chosen"));
                ShowPlayMenu();
            },
            ["drawing"] = TrialDrawing.Show,
            ["genie"] = static () => TrialTools.ShowGenie(LongText),
            ["loading"] = static () => KTRUIManager.instance.StartLoading(),
        },
        ["Tools for testers"] = new()
        {
            ["log"] = TrialTools.ShowLog,
            ["frames"] = TrialTools.ShowFrameTimes,
            ["debug-input"] = TrialTools.ShowInputDialog,
            ["report"] = TrialTools.ShowFaultReport,
        },
    };

    /// <summary>
    /// Shared by "update" and "rating", which both test Contacts.GamePage for null before they open
    /// their prompt.
    /// </summary>
    const string GamePageHint = "Its button leads nowhere until contacts.json in the data folder names a \"page\"";

    /// <summary>
    /// The text is put together at each read, so the wording is looked up when a window needs it
    /// and not when the class is initialized. Sixteen copies, joined by spaces, give the windows
    /// more text than they usually hold.
    /// </summary>
    static string LongText => string.Join(' ', Enumerable.Repeat(KTRLocalization.Get(LocKey.KTR.GAME_OVER_MAIN_TEXT), 16));

    /// <summary>The names of all, a line for each topic.</summary>
    public static string Names => string.Join('\n', topics.Select(static topic => $"{topic.Key}: {string.Join(", ", topic.Value.Keys)}"));

    /// <summary>
    /// Each topic gives its action or null, and the first that isn't null is returned, so a name
    /// used in two topics would reach just one of them. Keep names unique across topics, as the
    /// inner dictionaries only refuse a duplicate among their own. Case counts: "map" is found,
    /// "Map" gives null.
    /// </summary>
    public static Action? Find(string name) => topics.Values.Select(screens => screens.GetValueOrDefault(name)).FirstOrDefault(static screen => screen is not null);

    /// <summary>
    /// True for whatever name was given, even one that Find doesn't know.
    /// </summary>
    public static bool IsWanted => App.Arguments["show"] is not null;

    /// <summary>Nothing else may lie over what was asked for.</summary>
    public static bool IsAnyOpen => IsWanted && KTRUIManager.instance.WillAnyViewBeShowing();

    /// <summary>
    /// Does nothing when the argument is absent, and nothing either, without a message, when the
    /// name is unknown.
    /// </summary>
    public static void ShowWanted()
    {
        if (App.Arguments["show"] is { } name) Find(name)?.Invoke();
    }

    /// <summary>
    /// Only writes a warning. The caller goes on afterwards, so this can't be used to stop an
    /// action.
    /// </summary>
    static void TellIf(bool isMissing, string hint)
    {
        if (isMissing) Log.Warning(hint);
    }

    // It doesn't open while the first cards are dealt.
    static void ShowPlayMenu()
    {
        // While the toolbar buttons aren't active, a frame timer calls this method again, and each
        // call makes the test anew. There is no limit to the tries: the menu opens on the first
        // call that finds the buttons active.
        if (UIManager.IsToolbarButtonsActive()) UIManager.instance.ShowPlayMenu();
        else KTRTimerManager.instance.StartFrameTimer(1, static _ => ShowPlayMenu());
    }

    /// <summary>
    /// Serves "avatar", which passes null for the nickname, and "profile", which passes "Ada". The
    /// value is handed on as it is, so the selector shows both of its states.
    /// </summary>
    static void ShowAvatars(string? nickname)
    {
        var selector = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRAvatarSelectorController>();
        selector.LoadWithAvatarDefinitions(Avatars.All);
        selector.SetEditNameText(nickname);
        // Editing opens the sample box of ShowInput, whose text isn't handed back to this
        // selector, just as the chosen picture is only logged. Both callbacks are set before the
        // view is shown, so no click can come too early.
        selector.onEditNameButtonPressed = ShowInput;
        selector.onDoneButtonPressed = static id => Log.Info($"Picture {id} was chosen");
        KTRUIManager.instance.ShowView(selector);
    }

    // The games come from a server.
    static void ShowTray()
    {
        // A countdown of half a second leads back here as long as there are no games, without a
        // limit. When no list ever arrives, the tray stays closed and the only sign is the hint
        // that the caller may log.
        if (KTRCrossPromoManager.instance.toolbarGames.HasAny) UIManager.instance.ToggleCrossPromoTray();
        else KTRTimerManager.instance.StartCountdownTimer(0.5f, static _ => ShowTray());
    }

    static void ShowDealNumber()
    {
        // The largest number of nine digits, in step with the limit of the input field. It lies
        // below the 2,147,483,647 that an int can hold, so typed digits can't overflow and the
        // callback needs no test of the upper bound. Raising one of the two means raising the
        // other, and ten digits would no longer always fit.
        const int last = 999_999_999;
        var selector = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRNumberedDealSelectorController>();
        selector.SetBodyText(KTRLocalization.Get(LocKey.KTR.NUMBERED_DEAL_BODY));
        selector.UpdateSolvedDealTMPValueText(KTRLocalization.Get(LocKey.KTR.NUMBERED_DEAL_SOLVED, 12));
        selector.SetInputErrorText(KTRLocalization.Get(LocKey.KTR.NUMBERED_DEAL_ERROR, 1, last.ToDelimitedString()));
        // Nothing has been typed yet, so the button rests until the callback of the field has seen
        // a valid number.
        selector.SetDealButtonInteractable(false);
        selector.SetInputField(TextKind.Digits, limit: 9, text =>
        {
            // TryParse keeps half-typed text from throwing. "12" is a number above zero, so the
            // button wakes and the error hides; "0" can be parsed but isn't above zero, so the
            // button rests and the error shows.
            var isNumber = int.TryParse(text, out var number) && number > 0;
            selector.SetDealButtonInteractable(isNumber);
            selector.SetInputErrorTextActive(!isNumber && text != "");
        });
        // int.Parse has no guard of its own. It relies on the button being clickable only after
        // the field's callback has parsed the same text. The text is read after Dismiss, so the
        // selector must still be able to give it then.
        selector.SetDealButtonListener(() =>
        {
            selector.Dismiss();
            GameManager.instance.gameLogic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, int.Parse(selector.GetInputFieldText()));
        });
        KTRUIManager.instance.ShowView(selector);
    }

    static void ShowDealNumberLabel()
    {
        // The label is added in every case, but a new game is dealt only in place of a tutorial
        // deal. A game that already has a number goes on, and the label shows it.
        UIManager.instance.AddDealNumberLabel();
        var logic = GameManager.instance.gameLogic;
        // The first deals of a new player have no number.
        if (logic.IsTutorialDeal()) logic.DealNewRandomGame((int)GildrunPlayfield.Layouts.Gildrun, 12);
    }

    static void ShowConflict()
    {
        // The second state is three levels higher but a day older. For a player at level 4 the
        // popup sets level 4 of today against level 7 of yesterday, so neither is plainly the
        // better choice.
        var level = KTRProgressionManager.instance.GetPlayerLevel();
        var popup = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRParvoloConflictResolutionPopup>();
        popup.Configure(level, KTRDateTime.Today, level + 3, KTRDateTime.Today.AddDays(-1));
        KTRUIManager.instance.ShowView(popup);
    }

    static void ShowWinningDeals()
    {
        // Both lambdas capture this one variable: the menu reads what it wrote before, and no
        // setting is touched. Each opening starts at a quarter again.
        var part = 0.25f;
        UIManager.instance.ShowWinningDealsSettingMenu(() => part, value => part = value);
    }

    static void ShowBestGames()
    {
        var boards = GameManager.instance.localLeaderboards;
        // The board has to be known under its number before the loop adds results to it and the
        // last line shows it.
        boards.RegisterLeaderboard(0);
        // Twelve won games whose scores climb by 900 and wrap at 7000, so they arrive unsorted and
        // the board has to order them. The product is taken before the remainder: i = 0 gives
        // 4500, i = 2 gives 6300, i = 3 gives 7200 % 7000 = 200, and i = 11 gives 14400 % 7000 =
        // 400. The results go into the game's own leaderboards.
        for (var i = 0; i < 12; i++)
            boards.UpdateLeaderboardsForGameWonResult(0, new(false, score: 900 * (i + 5) % 7000, time: 90, moves: 60, 0, 0, false, false, false));
        UIManager.instance.ShowLocalLeaderboard(0);
    }

    static void ShowSponsor()
    {
        var card = KTRUIManager.instance.InstantiateMultiLayoutUI<AdCardController>();
        card.Configure(TrialAdverts.Sponsor);
        // Acting on the card just closes it. The handler needs the finished card, so it is set
        // after creation and before the view is shown.
        card.acted = card.Dismiss;
        KTRUIManager.instance.ShowView(card);
    }

    static void ShowQuestion()
    {
        var question = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRDemographicAdController>();
        question.ConfigureForAdType(KTRInternalAdDisplayManager.DemographicAdType.Age);
        KTRUIManager.instance.ShowView(question);
    }

    /// <summary>
    /// Both buttons open the quit popup, but only the first is told to leave the box open. So one
    /// box shows what happens when a popup comes over it and what happens when the popup takes its
    /// place.
    /// </summary>
    static void ShowBoxes() => UIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.GAME_OVER_TITLE)
        .SetMainText(LocKey.KTR.GAME_OVER_MAIN_TEXT)
        .SetImage("Interface/pictures/no-pairs")
        .SetButton1(LocKey.KTR.GAME_OVER_NO, UIManager.instance.ShowQuitPopup)
        .SetButton2(LocKey.KTR.GAME_OVER_YES, UIManager.instance.ShowQuitPopup)
        .SetTextLink(LocKey.KTR.HOW_TO_PLAY, ShowHelp)
        .SetDismissOnButton1Click(false)
        .Show();

    /// <summary>
    /// The box can't be cancelled, so its two buttons, which have no action of their own, are the
    /// way out.
    /// </summary>
    static void ShowLongBox()
    {
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.GOAL_SKIP_IN_PROGRESS_MESSAGE)
            .SetImage("Interface/pictures/won")
            .SetMainText(LongText)
            .SetButton1(LocKey.KTR.CANCEL)
            .SetButton2(LocKey.KTR.OK)
            .SetCancelable(false)
            .Show();
    }

    static void ShowBlueBox()
    {
        // The chain stops before Show, because the theme, the rays, the blur and the badge are set
        // on the box through the variable. All of it is in place by the time the box opens.
        var box = UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.GAME_OVER_TITLE)
            .SetImage("Interface/pictures/won")
            .SetMainText(LocKey.KTR.GAME_OVER_MAIN_TEXT)
            .SetSecondaryText(LocKey.KTR.ROYAL_GARDEN_CANS_EARNED_TITLE, LocKey.KTR.ROYAL_GARDEN_INFO_1)
            .SetCheckBox(LocKey.KTR.DAILY_CHALLENGE_IN_GAME_REMINDER_OPT_OUT, isChecked: false)
            .SetButton2(LocKey.KTR.OK, UIManager.instance.ShowQuitPopup)
            .SetTextLink(LocKey.KTR.HOW_TO_PLAY, ShowHelp);
        box.SetBlueTheme(true);
        box.GodRaysEnabled(true);
        box.DotBlurEnabled(true);
        box.SetButton2Badge("3");
        box.Show();
    }

    static void ShowLines()
    {
        var lines = KTRUIManager.instance.InstantiateMultiLayoutUI<KTRTextScrollViewController>();
        for (var i = 1; i <= 40; i++) lines.AddEntry(KTRLocalization.Get(LocKey.KTR.DEAL_NUMBER, i));
        // The handler captures the view that it closes, and it is set before the view is shown.
        lines.delOnDoneButtonPressed = () => KTRUIManager.instance.DismissView(lines);
        KTRUIManager.instance.ShowView(lines);
    }

    static void ShowInput()
    {
        var box = UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.PLAY_MENU_NUMBERED_DEAL)
            .SetMainText(LocKey.KTR.NUMBERED_DEAL_BODY)
            .SetButton1(LocKey.KTR.CANCEL)
            .SetButton2(LocKey.KTR.OK);
        // The field is added in a statement of its own because its callback uses the box, and C#
        // doesn't let a lambda use a variable within the expression that first assigns it. The
        // callback tests only the first digit: "012" shows the error, "12" hides it.
        box.SetInputField(TextKind.Digits, text => box.SetInputErrorTextActive(text.StartsWith('0'))).SetInputFieldCharacterLimit(9);
        box.SetInputErrorText(KTRLocalization.Get(LocKey.KTR.NUMBERED_DEAL_ERROR, 1, 999_999_999.ToDelimitedString()));
        // Hidden after the text is set, so the box opens without an error and the callback alone
        // brings it up.
        box.SetInputErrorTextActive(false);
        box.Show();
    }

    static void ShowHelp() => UIManager.instance.ShowTutorialView(keepOpenUntilEnd: true, startingPage: 0);

    /// <summary>
    /// Serves "toast" directly and "video" as the callback for a reward, where it makes the reward
    /// visible. The numbers are samples and aren't read from the game.
    /// </summary>
    static void ShowToasts()
    {
        var hud = KTRUIManager.instance;
        hud.ShowDealNumberToast(1234);
        UIManager.instance.toolBar.ShowToolbarButton(KTRToolbarButtons.Goals, true);
        UIManager.instance.ShowGoalProgressToast(2, static () => true);
        UIManager.instance.ShowNewGoalsToast();
    }

    static void ShowToolbar()
    {
        var toolbar = UIManager.instance.toolBar;
        toolbar.StartHintButtonGlow();
        toolbar.StartInfoButtonGlow();
        toolbar.PlayGoalsButtonWiggleAnimation();
        // Set before the button is disabled, so that a click on the resting button finds its
        // answer from the start. Nothing here enables the button again.
        toolbar.SetToolbarButtonDisabledCallback(KTRToolbarButtons.Settings, static () => Log.Info("The settings rest, and say so"));
        toolbar.SetInteractionWithToolbarButton(KTRToolbarButtons.Settings, false);
    }

    static void ShowProgress()
    {
        var hud = UIManager.instance;
        // The experience is really added to the player, as after a win, so each run moves the
        // progress on. The total is kept because the animation is told how much was gained.
        var gained = KTRProgressionManager.instance.AddExpForGameWon().GetTotalExpApplied();
        hud.ShowHUD(false);
        hud.progressionBarController.ShowShortenedAnimationGradient(withAnimation: true);
        // The steps are nested since each must wait for the one before: the animation begins once
        // the progress bar is shown, and the inner callback runs when the animation is over.
        // Interaction stays off until the last line of that callback, so clicks can't disturb it.
        hud.ShowProgressionUI(withInteraction: false, () => hud.StartProgressionAnimation(hud.uiRoot, gained, () =>
        {
            // The queue moves on before the bar is reloaded, so the reload doesn't find the change
            // that has just been played.
            KTRProgressionManager.instance.DequeueProgressionDeltaQueue();
            hud.progressionBarController.ReloadView();
            hud.progressionBarController.HideShortenedAnimationGradient(withAnimation: true);
            // There is no test for a new level, so the dialog opens on each run, with the player's
            // present level.
            hud.ShowLevelUpDialog(KTRProgressionManager.instance.GetPlayerLevel(), KTRProgressionManager.instance.GetRewardTextForPlayerLevel(
                KTRProgressionManager.instance.GetPlayerLevel(), 1));
            hud.SetProgressUIInteractable(true);
        }));
    }

    /// <summary>
    /// The parameter counts the pieces that are missing before the last one is awarded. With a
    /// picture of 20 pieces, 3 stops the loop at 17 and the view shows the 18th being added; 1
    /// stops it at 19, and the piece shown completes the picture.
    /// </summary>
    static void ShowPiece(int left)
    {
        var picture = new KTRPuzzleProgress();
        // A random picture is begun with no pieces. There must be at least one descriptor, as the
        // result is used without a test for null.
        picture.InitWithPuzzleDescriptor(KTRPuzzleManager.instance.puzzleDescriptors.ToArray().SelectRandom()!, setAllPiecesCompleted: false);
        while (picture.GetNumPiecesCompleted() < picture.puzzleShape.numPieces - left) picture.AwardNewPiece();
        // The new piece is awarded while the arguments are built, so the progress handed over
        // already contains it and the index tells the view which one to play.
        UIManager.instance.ShowPuzzleView(new() { pieceAdded = true, pieceAddedIndex = picture.AwardNewPiece(), puzzleProgress = picture }, static () => Log.Info("The piece has been seen"));
    }

    // Rows of the kinds that the settings don't have.
    static void ShowList()
    {
        // Captured by the rows that Choice makes, which read and change the orientation the game
        // really uses.
        var manager = GameManager.instance;
        KTRUIManager.instance.ShowView(KTRUIManager.instance.CreateSettingsMenu(LocKey.KTR.ORIENTATION,
        [
            Choice(KTRScreenOrientation.Portrait, LocKey.KTR.PORTRAIT),
            Choice(KTRScreenOrientation.Landscape, LocKey.KTR.LANDSCAPE),
            Choice(KTRScreenOrientation.Auto, LocKey.KTR.AUTO),
            new KTRListViewEntryModelSpacer(),
            new KTRListViewEntryModelLink { name = LocKey.KTR.SUPPORT, icon = Icons.Mail, onSelected = ShowHelp, onLongPressed = ShowBoxes },
            new KTRListViewEntryModelLink { name = LocKey.KTR.LEVEL, description = "12", icon = Icons.Star },
        ], "Trial"));

        // The rows need no shared state to act as radio buttons: each compares the current
        // orientation with its own, so setting one makes the others read false. The setter ignores
        // the value it is given, since a click on a row can only mean that row's choice.
        KTRListViewEntryModelToggle Choice(KTRScreenOrientation choice, Wording name) => new()
        {
            name = name, displayAsRadioButton = true,
            getCheckBoxValue = () => manager.GetSupportedScreenOrientation() == choice,
            setCheckBoxValue = _ => manager.SetSupportedScreenOrientation(choice),
        };
    }
}
