/*
 * Plays expedition levels through the game's own logic and checks what pairs, undos, purchases,
 * the map and the daily chests do to coins, items and progress. Deal puts a level on the table,
 * FindPair turns a hint into a move for HandleMoveMade, and Describe writes purse, meter and
 * stacks as text, to compare the state before and after. Win and GoToMapAfterWinning make a single
 * pair, so they need a stage opened with "--last-pair"; tests that use them first dispose the
 * stage of the field and open another. Time passes only through the stage, so each wait is a step
 * of the test.
 */
using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.Progression;
using Gildrun.Screens;
using Gildrun.Tests.Progression;
using Gildrun.Ui;
using Solver;

namespace Gildrun.Tests.Expedition;

public sealed class ExpeditionTests : IDisposable
{
    GameStage stage = new(320, 200);

    static ExpeditionManager Expedition => ExpeditionManager.instance;
    static GameLogic Logic => GameManager.instance.gameLogic;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void An_undo_takes_back_all_that_a_pair_has_brought_also_after_a_restart()
    {
        Expedition.OpenLevels(9);
        // Plenty of undos in store, so that none is paid for with coins. A price would change the
        // first line of Describe and spoil the comparison.
        Expedition.inventory.SetItemCount(InventoryItemType.Undo, 10000);
        var seen = new HashSet<ExpeditionRewardType>();
        // The level goes 3, 6, 9 and back to 3, as 9 % 9 + 3 is 3, until three kinds of reward
        // have been filled.
        for (var level = 3; seen.Count < 3; level = level % 9 + 3)
        {
            Deal(level);
            while (!Logic.IsWaitingOnAnimationForGameWon())
            {
                stage.RunFrame(1);
                if (FindPair() is not { } pair)
                {
                    // With no pair and nothing to draw the level is stuck. It is forfeited below,
                    // and the next one goes on with the search.
                    if (!Logic.CanDrawCard()) break;
                    Logic.OnMoveStockButtonPressed();
                    continue;
                }
                // Both are noted before the move, because the pair that fills the meter also
                // changes the current reward. With a required streak of 5 that is the pair made at
                // a streak of 4.
                var expected = Expedition.rewardMeterController.currentMeterReward!;
                var isFilled = Expedition.rewardMeterController.currentStreak == expected.requiredStreak - 1;
                var before = Describe();
                Logic.HandleMoveMade(pair());
                // The pair that wins the level isn't taken back; the loop ends before the undo.
                if (Logic.IsWaitingOnAnimationForGameWon()) break;
                var after = Describe();

                // The first time a kind of reward is filled, the game restarts between the pair
                // and its undo, so the undo has to work from what was saved. Add is reached only
                // for a filled meter and is false for a kind already seen.
                if (isFilled && seen.Add(expected.rewardType)) Restart();
                Logic.PerformUndo();
                Assert.Equal(before, Describe());

                // Nobody gets a better reward by making the pair again. Fewer coins, since the row of pairs ended.
                Logic.HandleMoveMade(pair());
                Assert.Equal(after[1..], Describe()[1..]);
            }
            if (Logic.IsGameInProgress()) Logic.ForfeitGame();
        }
    }

    [Fact]
    public void Each_pair_brings_more_than_the_one_before_until_a_draw()
    {
        Deal(5);
        var first = Earn();
        Assert.True(Earn() > first);

        // Draws at least once, even if a pair is open already, since it is the draw that ends the
        // row. The next pair then earns as little as the first one did.
        do Logic.OnMoveStockButtonPressed(); while (FindPair() is null);
        Assert.Equal(first, Earn());

        static int Earn()
        {
            var before = Expedition.coinPurse.CoinAmount;
            Logic.HandleMoveMade(FindPair()!());
            return Expedition.coinPurse.CoinAmount - before;
        }
    }

    [Fact]
    public void The_pair_that_fills_the_meter_has_the_highest_note()
    {
        Deal(5);
        while (FindPair() is null) Logic.OnMoveStockButtonPressed();
        var (meter, listener) = (Expedition.rewardMeterController, Listener.Begin());
        var pairs = meter.currentMeterReward!.requiredStreak;
        // Counts all but the last pair straight on the meter, so that only the final one is a real
        // move. With a required streak of 5 the loop counts four, and the fifth pair must play the
        // sound at index 3, once.
        for (var pair = 1; pair < pairs; pair++) meter.CountMatch(pair % 2 == 0 ? KTRCard.SuitColor.Red : KTRCard.SuitColor.Black);
        Logic.HandleMoveMade(FindPair()!());
        stage.RunFor(2);
        Assert.Equal(1, listener.Count(AudioManager.gameHooks.expeditionStreakMeterRegularSounds[pairs - 2]));
    }

    [Fact]
    public void Whoever_is_new_here_gets_hints_of_pairs_too()
    {
        Expedition.OpenLevels(2);
        Deal(2);
        while (FindPair() is null) Logic.OnMoveStockButtonPressed();
        Logic.hintManager.ScheduleAutoHints();
        // Automatic hints wait a while before they appear, so the table is left alone for 16
        // seconds.
        stage.RunFor(16);
        Assert.True(Logic.hintManager.ShowingHints());
    }

    [Fact]
    public void Only_what_the_rules_allow_is_paid_for()
    {
        Expedition.OpenLevels(5);
        Deal(5);
        var coins = Expedition.coinPurse.CoinAmount;
        // Nothing of this is possible on a fresh deal: cards can still be drawn, and there is no
        // move to undo. None of the three may cost coins.
        Logic.OnAddCardsButtonPressed();
        Logic.OnRecycleChoiceCurrencyButtonPressed();
        Logic.PerformUndo();
        Assert.Equal(coins, Expedition.coinPurse.CoinAmount);

        while (Logic.CanDrawCard()) Logic.OnMoveStockButtonPressed();
        Logic.OnRecycleChoiceCurrencyButtonPressed();
        // The stock is on its way back.
        Logic.OnRecycleChoiceCurrencyButtonPressed();
        Logic.OnAddCardsButtonPressed();
        // One refill has been paid for. The second press and the wish for more cards came while
        // the stock was still returning, and cost nothing.
        Assert.Equal(coins - Expedition.PriceOf(InventoryItemType.StockRecycle), Expedition.coinPurse.CoinAmount);

        stage.RunFor(1);
        // With an empty purse and no wild card in store, the button can neither use nor buy one.
        // It makes no move and opens a window instead.
        Expedition.coinPurse.SpendCoins(Expedition.coinPurse.CoinAmount, CoinSpentSource.LevelStart);
        Expedition.inventory.SetItemCount(InventoryItemType.WildCard, 0);
        var moves = Logic.logicState.movesMade;
        Logic.OnWildCardButtonPressed();
        Assert.Equal(moves, Logic.logicState.movesMade);
        Assert.True(KTRUIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void A_double_click_on_undo_takes_back_one_move()
    {
        Expedition.OpenLevels(5);
        Deal(5);
        var coins = Expedition.coinPurse.CoinAmount;
        for (var i = 0; i < 4; i++) Logic.OnMoveStockButtonPressed();
        // The second click comes 0.2 seconds after the first and is dropped, so one undo is
        // counted and paid for. The next one comes 0.6 seconds after the first and counts again.
        for (var click = 0; click < 2; click++)
        {
            Logic.PerformUndo();
            stage.RunFor(0.2f);
        }
        Assert.Equal((1, coins - Expedition.PriceOf(InventoryItemType.Undo)), (Logic.logicState.undosUsed, Expedition.coinPurse.CoinAmount));

        stage.RunFor(0.2f);
        Logic.PerformUndo();
        Assert.Equal(2, Logic.logicState.undosUsed);
    }

    [Theory]
    [InlineData("refill")]
    [InlineData("more cards")]
    public void Whoever_goes_on_clicking_to_draw_buys_nothing_there(string offer)
    {
        Expedition.OpenLevels(5);
        Deal(5);
        while (Logic.CanDrawCard()) Logic.OnMoveStockButtonPressed();
        // Lets the table show its offers for an empty stock before the place of the button is
        // measured.
        stage.RunFrame();
        var table = UIManager.instance.expeditionTable;
        // The clicks go through the host as pointer events, so the centre of the button is needed
        // in screen coordinates.
        var place = (offer == "refill" ? table.recycleForCoinsButton : table.addCardsButton).Rect.GetScreenSpaceRect(KTRUIManager.instance.uiCamera).Center;
        var coins = Expedition.coinPurse.CoinAmount;
        // Ten clicks 0.3 seconds apart last three seconds in all, and still buy nothing. What
        // opens the offer is the pause of a second below, after which a single click pays.
        for (var i = 0; i < 10; i++) Click();
        Assert.Equal(coins, Expedition.coinPurse.CoinAmount);

        stage.RunFor(1);
        Click();
        Assert.True(Expedition.coinPurse.CoinAmount < coins);

        void Click()
        {
            stage.Host.Send(HostEvent.Move(place.X, place.Y), HostEvent.Press);
            stage.RunFor(0.1f);
            stage.Host.Send(HostEvent.Release);
            stage.RunFor(0.2f);
        }
    }

    [Theory]
    [InlineData("a link")]
    [InlineData("the last call for a month")]
    public void A_level_that_was_paid_for_is_not_left_without_a_question_for(string what)
    {
        Deal(5);
        if (what == "a link") KTRLinkManager.instance.OnDeepLinkReceived("gildrun://launch?welcomeback");
        else
        {
            // Nobody hears of it in their first game.
            Restart();
            var days = KTRDailyChallengesManager.instance;
            stage.Host.Start = new(2026, 12, 27, 12, 0, 0, DateTimeKind.Utc);
            // The manager must have taken over the new date before days are written to its
            // archives and the notification is tried.
            stage.RunUntil(() => days.now.Day == 27);
            for (var day = 0; day < 5; day++) days.archives.SetDataForDay(new DateTime(2026, 11, 30).AddDays(day), KTRDailyChallengeStatus.CompletedOnTime, 500, 90, 40);
            GameManager.instance.dailyChallengeMonthExpirationNotification.AttemptToShow();
        }
        Accept();
        // The first answer accepts the offer, but the paid level is still in play, because a
        // second question asks about leaving it. Only the second answer leads away.
        Assert.True(Logic.IsExpeditionDeal() && Logic.IsGameInProgress());

        Accept();
        stage.RunUntil(static () => !Logic.IsExpeditionDeal());

        void Accept()
        {
            stage.RunFor(1);
            UIManager.instance.GetShowingUI<KTRMessageBoxController>()!.currentlyDisplayedElement.button2.Clicked.Invoke();
            stage.RunFor(1);
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_goal_for_any_deal_leads_back_to_the_map(bool isWon)
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        // A win leaves no game in progress, while a level that was only dealt must survive the way
        // to the map. Hence the comparison with !isWon.
        if (isWon) Win(1);
        else Deal(1);
        KTRGoalsManager.instance.DealGameForGoalAtIndex(0);
        stage.RunFor(0.5f);
        Assert.True(Expedition.IsSagaMapDisplayed);
        Assert.Equal(!isWon, Logic.IsGameInProgress());
    }

    [Fact]
    public void A_goal_that_no_level_can_bring_leads_away_from_the_expedition()
    {
        // Given before the deal, so that index 0 is one of these goals when it is asked for.
        // Unlike the goal in the test above, it can't be reached on the map, and the player is
        // taken out of the level.
        GoalTests.Give("GOAL_EASY_12", "GOAL_MEDIUM_02", "GOAL_HARD_01");
        Deal(1);
        KTRGoalsManager.instance.DealGameForGoalAtIndex(0);
        Assert.False(Logic.IsExpeditionDeal());
    }

    [Fact]
    public void The_first_level_shows_nothing_that_only_later_ones_have()
    {
        var (toolbar, table) = (UIManager.instance.toolBar, UIManager.instance.expeditionTable);
        Deal(1);
        stage.Host.Resize(200, 320);
        stage.RunFor(0.5f);
        Assert.False(HasPrice(KTRToolbarButtons.Undo) || HasPrice(KTRToolbarButtons.WildCard) || table.endGameButton.Object.Active);
        // The first level hides the empty places by giving their mesh an alpha of 0. From level 3
        // on they show, and there a mesh without colours of its own passes as visible too.
        Assert.All(Logic.playfield.wasteStacks, static waste => Assert.Equal(0, waste.background.Mesh!.Colors![0].A));

        Expedition.OpenLevels(3);
        Deal(3);
        Assert.True(HasPrice(KTRToolbarButtons.Undo) && HasPrice(KTRToolbarButtons.WildCard));
        Assert.All(Logic.playfield.wasteStacks, static waste => Assert.NotEqual(0, waste.background.Mesh!.Colors?[0].A));

        // Looks the counter up at each call, so the same question can be put before and after the
        // change of level.
        bool HasPrice(KTRToolbarButtons button) =>
            toolbar.currentlyDisplayedElement.GetToolbarButton(button)!.Object.GetInChildren<InventoryItemCounter>() is not null;
    }

    [Fact]
    public void A_level_that_costs_nothing_leaves_the_discount_to_the_next_one()
    {
        // Noted before the discount is loaded, as the full price that both comparisons need.
        var price = Expedition.LevelCoinCost(2);
        using var saved = new KTRDictionaryStorage();
        saved.SetBool("ExpeditionActiveDiscount", true);
        saved.SetBool("ExpeditionReminder_Followed", true);
        Expedition.reminderPrompter.LoadMyData(saved);
        Expedition.DealGame(1);
        // Level 1 is free and so leaves the discount in place: level 2 is still offered at half.
        // Dealing level 2 uses it up, and the full price is back. The entry point of the followed
        // reminder also counts for one deal only.
        Assert.Equal((price / 2, "TryNow"), (Expedition.LevelCoinCost(2), Logic.currDeal!.dealEntryPoint));

        Expedition.DealGame(2);
        Assert.Equal((price, "ExpeditionSagaMap"), (Expedition.LevelCoinCost(2), Logic.currDeal.dealEntryPoint));
    }

    [Fact]
    public void Levels_cost_a_new_player_none_of_the_easy_deals()
    {
        Deal(2);
        for (var i = 0; i < 3; i++) Logic.DealNewRandomGame();
        // Three random deals lead to index 3 of the easy deals. If the level had used one up,
        // another seed would lie here.
        Assert.Equal(new EasierDealsCollection().deals[3], Logic.currDeal!.randomSeed);
    }

    [Fact]
    public void Levels_can_be_won_with_one_pass_through_the_stock()
    {
        var reader = new KTRLayoutsReader();
        reader.LoadLayouts(KTRLayoutsReader.DEFAULT_LAYOUT_XML_FILENAME);
        var levels = new ExpeditionLevelDefinitions();
        // Some of them tell whether all are still dealt as they were found.
        Assert.All(Enumerable.Range(2, levels.GetNumberOfLevels()).Where(static level => level % 7 == 0), level =>
        {
            // Solves each level from its layout and card order alone, without a table. Allowing
            // one pass through the stock shows that no refill has to be bought.
            var deal = levels.CreateDeal(level);
            Assert.Equal(Outcome.Won, new DealSolver(reader.GetLayout(deal.layoutId)!, deal.cardOrderList, passes: 1).Solve());
        });
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    public void The_first_level_is_won_whichever_pairs_are_taken_first(int seed)
    {
        Deal(1);
        var random = new Random(seed);
        while (!Logic.IsWaitingOnAnimationForGameWon())
        {
            stage.RunFrame(1);
            // If the chosen pairs led to a dead end, FindPair would return null and the test would
            // fail here. The seeds make each row of choices repeatable.
            Logic.HandleMoveMade(FindPair(random)!());
        }
        stage.RunFor(2);
        Assert.Equal(2, Expedition.highestUnlockedLevel);
    }

    [Fact]
    public void A_new_level_opens_once_and_with_it_the_gift()
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        Expedition.OpenLevels(4);
        Win(4);
        Assert.Equal((5, 2), (Expedition.highestUnlockedLevel, Expedition.inventory.GetItemCount(InventoryItemType.WildCard)));

        // Level 5 is open already, so winning level 4 again neither opens a level nor adds to the
        // two wild cards.
        Win(4);
        Assert.Equal((5, 2), (Expedition.highestUnlockedLevel, Expedition.inventory.GetItemCount(InventoryItemType.WildCard)));
    }

    [Fact]
    public void The_wild_card_rests_on_the_empty_table_of_a_level_that_was_left()
    {
        Expedition.OpenLevels(20);
        Deal(20);
        var wildCard = UIManager.instance.toolBar.currentlyDisplayedElement.GetToolbarButton(KTRToolbarButtons.WildCard)!;
        Assert.True(wildCard.Interactable);

        Logic.ClearCurrDeal();
        Assert.False(wildCard.Interactable);
    }

    // The win has also reached a goal, whose experience follows in a window of its own.
    [Theory]
    [InlineData("a click", 0)]
    [InlineData("another size of the window", 0)]
    [InlineData("another deal", 50)]
    public void Experience_and_level_are_right_at_once_when_the_count_of_unused_cards_and_then_the_celebration_are_cut_short_by(string what, int experience)
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        Expedition.OpenLevels(5);
        Win(5);
        stage.RunFor(1);
        // Dealing anew cuts off everything at once, and the experience of the goal is included:
        // 50. The other cases take two cuts. The first ends the count of cards and brings up the
        // celebration, the second ends that, and the window for the new level shows with the goal
        // still to come.
        if (what == "another deal") Logic.DealNewRandomGame();
        else
        {
            CutShort();
            Assert.True(UIManager.instance.quickYouWinVictoryAnimation.Object.Active);
            stage.RunFor(0.6f);
            CutShort();
        }
        stage.RunFrame();

        var progress = KTRProgressionManager.instance;
        Assert.Equal((2, experience), ((int)progress.GetDeltaCurrentLevel(), (int)progress.GetDeltaExpSinceLevel()));
        Assert.Equal(what != "another deal", UIManager.instance.IsLevelUpViewShowing());

        void CutShort()
        {
            if (what == "a click") Logic.OnTouchStarted(default);
            else stage.Host.Turn();
            stage.RunFrame();
        }
    }

    [Fact]
    public void On_the_map_nobody_waits_but_for_a_gift_that_was_not_seen()
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        Expedition.OpenLevels(4);
        GoToMapAfterWinning(4);
        // Winning level 4 brings the gift, so the first press of the back button only gets the
        // player past it and the map stays. The second one closes the map.
        UIManager.instance.OnAndroidBackButtonPressed();
        Assert.True(Expedition.IsSagaMapDisplayed);
        stage.RunFor(0.5f);
        UIManager.instance.OnAndroidBackButtonPressed();
        Assert.False(Expedition.IsSagaMapDisplayed);

        // No new gift waits after levels 5 and 6, so a single press is enough: the back button
        // closes the map, and the play button leads straight on.
        GoToMapAfterWinning(5);
        UIManager.instance.OnAndroidBackButtonPressed();
        Assert.False(Expedition.IsSagaMapDisplayed);

        GoToMapAfterWinning(6);
        UIManager.instance.GetShowingUI<SagaMapMainHubController>()!.currentlyDisplayedElement.buttonPlay.OnPointerClick(new());
        stage.RunFor(0.2f);
        Assert.IsNotType<SagaMapMainHubController>(UIManager.instance.GetTopmostUI());
    }

    [Fact]
    public void A_click_on_the_map_lands_the_coins_that_a_break_has_doubled()
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        Expedition.OpenLevels(5);
        Win(5);
        Logic.ForceCancelWinningSequences();
        Expedition.ShowWonResults().currentlyDisplayedElement.button1.Clicked.Invoke();
        stage.RunFor(1);
        // Nobody has told the player yet what a break is.
        ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement.button2.Clicked.Invoke();
        stage.RunFor(5);
        UIManager.instance.GetShowingUI<ShortBreakController>()!.currentlyDisplayedElement.takeButton.Clicked.Invoke();
        // Runs on until the map is on its way in. At that moment the purse already holds the
        // doubled coins, while the amount shown still lags behind.
        stage.RunWhile(static () => UIManager.instance.GetShowingUI<SagaMapMainHubController>() is not { IsInTransition: true });
        Assert.NotEqual(Expedition.coinPurse.CoinAmount, Expedition.coinPurse.ShownAmount);

        UIManager.instance.GetShowingUI<SagaMapMainHubController>()!.currentlyDisplayedElement.buttonPlay.OnPointerClick(new());
        stage.RunFrame();
        Assert.Equal(Expedition.coinPurse.CoinAmount, Expedition.coinPurse.ShownAmount);
    }

    [Fact]
    public void The_chest_on_the_map_waits_until_the_player_has_closed_the_settings()
    {
        stage.Dispose();
        stage = new(320, 200, "--last-pair");
        Expedition.OpenLevels(5);
        GoToMapAfterWinning(5);
        UIManager.instance.GetShowingUI<SagaMapMainHubController>()!.currentlyDisplayedElement.settingsButton.OnPointerClick(new());
        // Time enough for the chest to have come up if the settings didn't hold it back. Once they
        // are closed, two seconds suffice.
        stage.RunFor(6);
        Assert.Same(UIManager.instance.settingsMenu, UIManager.instance.GetTopmostUI());

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(2);
        Assert.IsType<ExpeditionDailyLoginController>(UIManager.instance.GetTopmostUI());
    }

    [Fact]
    public void A_level_that_was_too_dear_begins_once_its_coins_have_landed()
    {
        Expedition.OpenLevels(9);
        // Today's chest is taken first, so that it neither opens over the map nor adds coins. The
        // purse is then emptied to make level 9 too dear.
        Expedition.dailyLogInBonus.CollectBonus(isDoubled: false);
        Expedition.coinPurse.SpendCoins(Expedition.coinPurse.CoinAmount, CoinSpentSource.Wildcards);
        Expedition.NavigateToSagaMap();
        stage.RunFor(2);
        Expedition.DealGame(9);
        // Nobody has told the player yet what a break is.
        for (var box = 0; box < 2; box++)
        {
            stage.RunFor(1);
            ((KTRMessageBoxController)UIManager.instance.GetTopmostUI()!).currentlyDisplayedElement.button2.Clicked.Invoke();
        }
        stage.RunFor(5);
        UIManager.instance.GetShowingUI<ShortBreakController>()!.currentlyDisplayedElement.takeButton.Clicked.Invoke();
        stage.RunFor(1);
        // One second after the button was pressed the coins are still in flight, and the level
        // must wait for them.
        Assert.False(Logic.IsExpeditionDeal());

        stage.RunUntil(static () => Logic.IsExpeditionDeal());
        var coins = Expedition.coinConfiguration;
        // The purse holds what the break has brought less the price of level 9, so the level was
        // paid for once.
        Assert.Equal((9, coins.CoinsRewardedForAd - coins.GetPlayerLevelCoinCost(9)), (Expedition.expeditionCurrentLevel, Expedition.coinPurse.CoinAmount));
    }

    [Fact]
    public void Seven_chests_follow_each_other_one_a_day()
    {
        Expedition.OpenLevels(5);
        var chests = Expedition.dailyLogInBonus;
        var opened = new List<int>();
        for (var day = 0; day < 9; day++)
        {
            opened.Add(chests.CollectBonus(isDoubled: false));
            // A second try on the same day brings nothing, not even doubled.
            Assert.Equal(0, chests.CollectBonus(isDoubled: true));
            // A day without a visit changes nothing.
            stage.Host.Start += TimeSpan.FromDays(day == 3 ? 2 : 1);
        }
        Assert.Equal(Coins(1, 2, 3, 4, 5, 6, 7, 1, 2), opened);

        // Today, in a year, and with the right clock again.
        Assert.Equal([.. Coins(3, 4), 0, .. Coins(5)], ((int[])[0, 365, -365, 1]).Select(days =>
        {
            stage.Host.Start += TimeSpan.FromDays(days);
            return chests.CollectBonus(isDoubled: false);
        }));

        static IEnumerable<int> Coins(params int[] chests) => chests.Select(DailyLogInBonusManager.GetRewardForDayNumber);
    }

    [Fact]
    public void The_chest_of_the_next_day_can_be_opened_at_midnight_in_the_window_that_waits_for_it()
    {
        Expedition.OpenLevels(5);
        Expedition.dailyLogInBonus.CollectBonus(isDoubled: false);
        // Moves the clock to three seconds before midnight. Two seconds later the button is still
        // off, and after two more the day has changed and the same window lets the chest be
        // opened.
        stage.Host.Start += KTRDateTime.Today.AddDays(1).AddSeconds(-3) - KTRDateTime.Now;
        Expedition.dailyLogInBonus.OpenDailyLoginPopup();
        stage.RunFor(2);
        var collect = UIManager.instance.GetShowingUI<ExpeditionDailyLoginController>()!.currentlyDisplayedElement.collectButton;
        Assert.False(collect.Interactable);

        stage.RunFor(2);
        Assert.True(collect.Interactable);
    }

    [Fact]
    public void A_chest_is_opened_once_though_the_program_is_ended_by_force()
    {
        Expedition.OpenLevels(5);
        Expedition.dailyLogInBonus.CollectBonus(isDoubled: false);
        var coins = Expedition.coinPurse.CoinAmount;
        stage.RunFor(1.5f);
        // Unlike Restart, nothing is saved here by hand. Only what the game itself has stored in
        // the second and a half since the chest counts.
        stage.Dispose();
        stage = new(isNewPlayer: false);
        Assert.Equal((true, coins), (Expedition.dailyLogInBonus.IsTodayClaimed, Expedition.coinPurse.CoinAmount));
    }

    [Theory]
    [InlineData(0, 7)]
    [InlineData(7, 0)]
    public void A_chest_that_was_opened_today_stays_open_when_computers_share_their_progress(int daysAgoHere, int daysAgoThere)
    {
        Expedition.OpenLevels(5);
        using var copy = new KTRDictionaryStorage();
        // Both sides have a full week of chests, seven days apart, and each case puts today's
        // chest on another side. The merge must keep it claimed in both.
        Open(daysAgoThere).SaveMyData(copy);
        var here = Open(daysAgoHere);
        here.MergeWith(copy);
        Assert.Equal(0, here.CollectBonus(isDoubled: false));

        // A week of chests, the last one so many days ago.
        DailyLogInBonusManager Open(int lastDaysAgo)
        {
            var (chests, today) = (new DailyLogInBonusManager(), stage.Host.Start);
            for (var day = 6; day >= 0; day--)
            {
                // Runs from the oldest chest to the newest. With 7 as the last day the chests lie
                // 13 to 7 days back. The clock is set to today again before the caller goes on.
                stage.Host.Start = today.AddDays(-lastDaysAgo - day);
                chests.CollectBonus(isDoubled: false);
            }
            stage.Host.Start = today;
            return chests;
        }
    }

    void Deal(int level)
    {
        Logic.DealExpeditionLevel(level);
        stage.FinishDeal();
        // What explains the level has been read.
        stage.RunFor(1);
        UIManager.instance.DismissAllViewsImmediately();
    }

    void Win(int level)
    {
        Deal(level);
        // On a table with one pair left this move wins the level. Without a pair FindPair gives
        // null and the call fails.
        Logic.HandleMoveMade(FindPair()!());
        stage.FinishCelebration();
    }

    void GoToMapAfterWinning(int level)
    {
        Win(level);
        // Ends the celebration at once, so that the way to the map begins from a settled state.
        Logic.ForceCancelWinningSequences();
        Expedition.NavigateToSagaMap();
        stage.RunFor(0.5f);
    }

    void Restart()
    {
        // Saved on request and regardless of the minimum time between saves, since a recent save
        // could otherwise suppress this one. The new stage must not be a new player, or it would
        // not go on from that state.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();
        stage = new(isNewPlayer: false, 320, 200);
    }

    /// <summary>The first one that can be made, or any.</summary>
    static Func<KTRMoveData>? FindPair(Random? random = null)
    {
        // Hints name other useful moves as well, so only matches are kept. Null tells the caller
        // that a card has to be drawn first.
        UsefulMove[] pairs = [.. Logic.hintManager.GetUsefulMovesList().Where(static move => move.What == UsefulMove.Kind.Match)];
        if (pairs.Length == 0) return null;

        var pair = pairs[random?.Next(pairs.Length) ?? 0];
        // A card that leaves on its own has no partner, and its target is then NoStack.
        var (from, to) = (pair.Card!.myStack!.stackIndex, pair.Partner?.myStack!.stackIndex ?? GameLogic.NoStack);
        // The stacks are fixed now, but the time of the move is read when the function is called.
        // So the same pair can be made again after an undo with a fresh time.
        return () => new(from, to, 1, Logic.gameplayTime, (int)GameLogic.MoveType.Match, isUndo: false);
    }

    /// <summary>The coins first.</summary>
    static string[] Describe()
    {
        // The order of the lines matters: callers cut off the first with [1..] to leave the coins
        // out. Foundation stacks aren't listed.
        var (purse, meter) = (Expedition.coinPurse, Expedition.rewardMeterController);
        return
        [
            $"{purse.CoinAmount} {purse.coinsEarnedForCurrentExpeditionLevel}",
            $"{meter.currentStreak} {meter.currentMeterReward!.rewardType}",
            .. Logic.playfield.allStacks.Where(static stack => stack is not GildrunFoundationCardStack)
                .Select(static stack => $"{stack.stackIndex}: {string.Join(' ', stack.cards.Select(static card => $"{card.rank} {card.suit}"))}"),
        ];
    }
}
