/*
 * Plays the brain training event in a running game: its memory game, its points and badges, its
 * page, its music and its end. Each test works on `stage`, which the constructor leaves with the
 * event page dismissed. The static shortcuts ask the singletons anew at each use, so they follow
 * whichever stage is current. A test that needs a second start disposes the stage and puts the
 * next one into the same field, where Dispose finds it. Time passes through RunFor and RunFrame,
 * and whole days by moving `stage.Host.Start`.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Expedition;
using Gildrun.Game;
using Gildrun.MiniGames;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Tests.Events;

/// <summary>They last from Tuesday to Friday. The game begins on a Tuesday.</summary>
public sealed class MemoryDaysTests : IDisposable
{
    /// <summary>
    /// The first stage and those after a restart share these arguments, so a restarted game opens
    /// the same world.
    /// </summary>
    static readonly string[] world = ["--show", "memory", "--deal", "77"];

    GameStage stage = new(arguments: world);

    /// <summary>
    /// xUnit makes a new instance for each test and each row, so every one of them starts with its
    /// own stage and without the page.
    /// </summary>
    public MemoryDaysTests() => LeavePage();

    static KTRBrainTrainingEventsManager Manager => KTRBrainTrainingEventsManager.instance;
    static KTRBrainTrainingEventInstance Days => Manager.activeEvent!;
    static KTRBrainTrainingEventPageController? Page => UIManager.instance.GetShowingUI<KTRBrainTrainingEventPageController>();
    static KTRMiniGameBase Memory => Manager.GetMiniGame();
    /// <summary>
    /// Single makes a missing or doubled "Memory" fail here, where a plain search would give an
    /// empty or mixed array.
    /// </summary>
    static KTRCard[] Cards => [.. GameManager.instance.Object.Children.Single(static child => child.Name == "Memory").AllInChildren<KTRCard>()];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void A_memory_game_brings_a_point_for_each_pair_and_leads_back_to_the_page()
    {
        Open();
        // Four suits with three ranks each are 4 x 3 = 12 kinds, so the twelve pairs found next
        // are the whole board.
        Assert.Equal([3, 3, 3, 3], Cards.GroupBy(static card => card.suit).Select(static suit => suit.DistinctBy(static card => card.rank).Count()));
        FindPairs(12);
        Assert.Equal(12, Days.miniGame.collected);
        stage.RunFor(1);
        // One second after the last pair the cards still lie open; the page comes back within the
        // two seconds that follow.
        Assert.All(Cards, static card => Assert.Equal(KTRCard.Side.Front, card.sideShown));
        stage.RunFor(2);
        Assert.Equal((false, false, 1), (Memory.isActive, Memory.HasGameInProgress(), Days.totalMiniGamesCompleted));
        Assert.NotNull(Page);
    }

    [Fact]
    public void A_game_that_was_left_goes_on_with_the_pairs_that_were_found()
    {
        Open();
        FindPairs(2);
        // One card is turned without its partner, and the board is noted in its order, to compare
        // both after the restart.
        var single = Cards.First(static card => card.sideShown == KTRCard.Side.Back);
        Click(single);
        stage.RunFor(2);
        var before = Cards.Select(static card => (card.rank, card.suit)).ToArray();

        Restart();
        Open();
        Assert.Equal(before, Cards.Select(static card => (card.rank, card.suit)));
        // Two pairs make four open cards. The single one is not among them: it lies face down
        // again.
        Assert.Equal(4, Cards.Count(static card => card.sideShown == KTRCard.Side.Front));
        // First took one card of the pair, Last takes the other. If the single card still counted
        // as turned, this click would complete a third pair and the count would be 3.
        Click(Cards.Last(card => card.Equals(single.rank, single.suit)));
        stage.RunFor(2);
        Assert.Equal(2, Days.miniGame.collected);
    }

    [Fact]
    public void Who_leaves_while_the_last_pair_is_celebrated_has_won_and_begins_anew()
    {
        Open();
        FindPairs(12);
        // FindPairs lets only a frame pass after each card, so this comes before the celebration
        // is over.
        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        Assert.Equal((false, 1), (Memory.isActive, Days.totalMiniGamesCompleted));

        Open();
        FindPairs(1);
        stage.RunFor(3);
        // The count is still 1: the win was counted once, and the new game is under way with its
        // first pair.
        Assert.Equal((true, true, 1), (Memory.isActive, Memory.HasGameInProgress(), Days.totalMiniGamesCompleted));
    }

    [Fact]
    public void A_badge_takes_points_of_both_kinds_and_there_are_four()
    {
        foreach (var tier in Days.GetBrainTrainingTiers())
        {
            Assert.Equal(tier.badgeTierLevel, Days.currentTier);
            // Five points more than needed come first, so only the card points hold the badge
            // back. The check before each card point shows that the badge comes with the last of
            // them and not sooner.
            Manager.AttemptToAwardMiniGamePoints(tier.miniGamePointsRequired + 5);
            for (var i = 0; i < tier.cardGamePointsRequired; i++)
            {
                Assert.Equal(tier.badgeTierLevel - 1, Days.rewardsStatus.highestCompletedBadgeTier);
                Assert.True(Manager.AttemptToAwardCardPoint());
            }
        }
        Assert.True(Days.IsEventCompleted());
        // The loop gives exactly the card points that the tiers require, which add up to 50. After
        // that a further one is refused.
        Assert.Equal((50, 120), (Days.GetTotalPointsEarned(Days.cardGame), Days.GetTotalPointsEarned(Days.miniGame)));
        Assert.False(Manager.AttemptToAwardCardPoint());

        Manager.ShowEventPage("Test");
        Assert.False(Days.hasPendingBadgeAnimation);
        Manager.AttemptToAwardMiniGamePoints(1);
        Assert.False(Days.hasPendingBadgeAnimation);
    }

    [Fact]
    public void The_way_to_the_cards_leads_back_to_a_game_that_was_begun()
    {
        ExpeditionManager.instance.OpenLevels(5);
        var logic = GameManager.instance.gameLogic;
        logic.DealExpeditionLevel(5);
        stage.FinishDeal();
        Manager.ShowEventPage("Test");
        stage.RunFor(1);
        // The expedition deal was begun before the page was shown over it, so the button has to
        // lead back to that deal and not to a new one.
        Manager.OnCardGameButtonPressed();
        stage.RunFor(1);
        Assert.True(logic.IsExpeditionDeal() && logic.IsGameInProgress());
        // Nor is anything asked.
        Assert.False(Page is not null || UIManager.instance.IsShowingUI<KTRMessageBoxController>());
    }

    [Fact]
    public void A_row_brings_its_point_once_and_the_button_returns_to_its_place()
    {
        stage.FinishDeal();
        var button = UIManager.instance.eventsPlayfieldButton!.Object;
        var place = button.Parent;
        // Rows 1 and 2 are each cleared twice, and the repeats bring nothing: four calls give 2
        // points.
        foreach (var cleared in (int[])[1, 2, 1, 2]) ((IPlayedEvent)Manager).OnRowCleared(cleared, default);
        Assert.Equal(2, Days.cardGame.collected);
        Assert.NotSame(place, button.Parent);
        stage.RunFor(2);
        Assert.Same(place, button.Parent);
    }

    // Where it is after so many seconds: at the first bar, over the light, in its flight.
    [Theory]
    [InlineData(0.3f)]
    [InlineData(6)]
    [InlineData(7.2f)]
    public void A_window_that_turns_while_a_badge_is_on_its_way_shows_it_in_its_row(float seconds)
    {
        // Earned before the page is shown, so that the page has a badge to tell of.
        EarnBadge();
        Manager.ShowEventPage("Test");
        stage.RunFor(seconds);
        Assert.True(Page!.isTelling);

        stage.Host.Resize(800, 1280);
        stage.RunFrame();
        // Fetched after the resize, because an element taken before it need not be the one that is
        // displayed now.
        var page = Page!.currentlyDisplayedElement;
        Assert.False(Page.isTelling);
        // The numbers are those of the second badge already and begin at 0: the first has used up
        // the 5 card points and 12 pairs of EarnBadge.
        Assert.Equal((2, "0 / 10", "0 / 24"), (page.badges.Count(static badge => badge.Object.Active), page.cardGameSection.pointText.Text, page.miniGameSection.pointText.Text));
        Assert.Same(Days.eventDefinition!.GetBadgeSpriteForTier(KTRBrainTrainingEventBadgeTier.First), page.badges[0].Sprite);
        // This is the page's own stage, not the field: nothing of the interrupted flight may stay
        // on it.
        Assert.Empty(page.stage.Children);
        Assert.True(KTREventsHubManager.instance.ShouldBadgeRewardCollection());
    }

    [Fact]
    public void Music_goes_on_when_the_help_is_closed_at_once()
    {
        Manager.ShowEventPage("Test");
        Page!.currentlyDisplayedElement.infoButton.Clicked.Invoke();
        // Short enough that the help is closed soon after it was opened. The first step back
        // closes only the help, so the music plays on; the second leaves the page and ends it.
        stage.RunFor(0.4f);
        Assert.NotNull(UIManager.instance.GetShowingUI<KTRBrainTrainingEventFtueController>());

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(2);
        Assert.True(KTRMusicManager.instance.isPlaying);

        UIManager.instance.OnAndroidBackButtonPressed();
        stage.RunFor(1);
        Assert.False(KTRMusicManager.instance.isPlaying);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_end_closes_what_belongs_to_the_event_and_nothing_else(bool isInMemoryGame)
    {
        if (isInMemoryGame) Open();
        else UIManager.instance.ShowSettingsMenu();
        Days.MarkEventAttempted();
        stage.RunFor(1);
        // Noted before the end, to see that a view foreign to the event is still on top
        // afterwards.
        var open = UIManager.instance.GetTopDisplayedView();
        stage.Host.Start += TimeSpan.FromDays(3);
        stage.RunFor(2);
        Assert.Null(Manager.activeEvent);
        Assert.False(Memory.isActive);
        // Who was there is told at once, anyone else with the next start.
        Assert.Equal((isInMemoryGame, !isInMemoryGame), (Manager.expiredEvent!.HasSeenEventEndedPopup(), UIManager.instance.GetTopDisplayedView() == open));

        Restart();
        Assert.True(Manager.expiredEvent!.HasSeenEventEndedPopup());
    }

    // The numbers of the first badge come with those of the last one, or not at all.
    [Theory]
    [InlineData(3, 2, 999, DayOfWeek.Wednesday, 2, 1)]
    [InlineData(3, 8, 999, DayOfWeek.Tuesday, 3, 1)]
    [InlineData(7, 2, 1000, DayOfWeek.Tuesday, 3, 5)]
    public void Numbers_from_afar_count_together_or_not_at_all(int day, int length, int lastBadge, DayOfWeek start, int days, int firstBadge)
    {
        // In the first row 3 and 2 give Wednesday and two days. In the second a length of 8 is
        // refused and takes the day with it, so Tuesday and three days remain, while the badge
        // numbers still count. In the third day 7 is refused, and 1000 for the last badge undoes
        // the 1 for the first, which stays at 5.
        var file = Path.Combine(Folders.Data, "configuration.json");
        File.WriteAllText(file, $$"""
            {"brain_training_event_start_day_of_week": {{day}}, "brain_training_event_duration": {{length}},
             "brain_training_card_point_tier_1_requirement_memory": 1, "brain_training_mini_game_point_tier_4_requirement_memory": {{lastBadge}}}
            """);
        // The file has to be there before the next stage is built and can go right after, so that
        // no later start finds it.
        stage.Dispose();
        stage = new(arguments: world);
        File.Delete(file);
        // A day after the Tuesday start, an event that begins on Wednesday is active too.
        stage.Host.Start += TimeSpan.FromDays(1);
        stage.RunFor(2);
        Assert.Equal((start, days, firstBadge), (Days.GetEventStartTime().DayOfWeek, Days.GetEventDuration().Days, Days.GetRequired(Days.cardGame)));
    }

    // A Saturday is still in the week that has had its event.
    [Theory]
    [InlineData(DayOfWeek.Saturday, false)]
    [InlineData(DayOfWeek.Monday, true)]
    public void With_another_day_from_afar_each_week_has_one_event(DayOfWeek day, bool comes)
    {
        // The event ends on a Friday, so the next Saturday is in the same week and the next Monday
        // in the following one.
        var next = KTRUtil.FindNextDayAfterDate(Days.GetEventEndTime(), day);
        stage.Host.Start += TimeSpan.FromDays(3);
        stage.RunFor(2);
        Assert.Null(Manager.activeEvent);
        stage.Dispose();

        var file = Path.Combine(Folders.Data, "configuration.json");
        File.WriteAllText(file, $$"""{"brain_training_event_start_day_of_week": {{(int)day}}}""");
        stage = new(next.AddHours(1), 1280, 800, world);
        File.Delete(file);
        stage.RunFor(2);
        Assert.Equal(comes, Manager.activeEvent is not null);
    }

    /// <summary>
    /// Completes the first badge under the default numbers; the pairs come first, so a card point
    /// finishes it.
    /// </summary>
    void EarnBadge()
    {
        Manager.AttemptToAwardMiniGamePoints(12);
        for (var i = 0; i < 5; i++) Manager.AttemptToAwardCardPoint();
    }

    void Open()
    {
        // A double click does no harm.
        for (var i = 0; i < 2; i++) Manager.OnPlayMiniGameButtonPressed("Test");
        stage.RunFor(3);
    }

    /// <summary>
    /// Takes cards that lie face down, so pairs found earlier are passed over. GroupBy reads the
    /// whole board before the first click, and turning cards does not disturb the loop. With fewer
    /// pairs left than `count` it takes those without failing.
    /// </summary>
    void FindPairs(int count)
    {
        foreach (var pair in Cards.Where(static card => card.sideShown == KTRCard.Side.Back).GroupBy(static card => (card.rank, card.suit)).Take(count))
            foreach (var card in pair)
            {
                Click(card);
                stage.RunFrame();
            }
    }

    /// <summary>
    /// Cards are placed from the middle of the screen and touches from a corner: a card at (0, 0)
    /// on 1280 x 800 is touched at (640, 400).
    /// </summary>
    static void Click(KTRCard card) => Memory.OnTouchStarted(new Vector2(card.Transform.Position.X, card.Transform.Position.Y) + new Vector2(Screen.Width, Screen.Height) / 2);

    void Restart()
    {
        // Read before the stage is disposed, so that days a test has added carry over to the next
        // start.
        var now = stage.Host.Start;
        stage.Dispose();
        stage = new(now, 1280, 800, world);
        LeavePage();
    }

    // This world begins with it.
    void LeavePage()
    {
        Manager.DismissBoard(showEventsHub: false);
        stage.RunFor(1);
    }
}
