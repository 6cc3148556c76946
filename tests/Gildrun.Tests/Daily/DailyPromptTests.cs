/*
 * Tests what leads players to the daily challenges or helps them there: reminders, links, the
 * offer of a solution and the last call for a month. Most tests move the stage's clock or change
 * the table, then ask the prompt directly or look for a message box. Where a prompt depends on an
 * earlier visit, the game is saved and a second stage opened on a later date.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Ui;

namespace Gildrun.Tests.Daily;

public sealed class DailyPromptTests : IDisposable
{
    readonly GameStage stage = new();

    static GameLogic Logic => GameManager.instance.gameLogic;
    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;
    static KTRMessageBoxController? Box => KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void Evening_reminders_count_from_the_last_visit_and_come_into_the_game_once_a_week()
    {
        Days.EnableNotifications();
        // Each reminder is measured from eight o'clock this evening, so the first comes tomorrow
        // and the last in 30 days.
        Assert.Equal([1, 2, 3, 7, 30], Days.GetLocalNotificationsToSchedule().Select(static reminder => (reminder.fireDate - KTRDateTime.Today.AddHours(20)).Days));
        Assert.False(Days.inGameReminder.AttemptToShow());

        stage.Host.Start += TimeSpan.FromDays(1);
        Assert.True(Days.inGameReminder.AttemptToShow());
        Assert.False(Days.inGameReminder.AttemptToShow());

        // Two days after the visit, the reminder shown the day before still blocks another one.
        stage.Host.Start += TimeSpan.FromDays(1);
        Assert.False(Days.inGameReminder.AttemptToShow());
    }

    [Theory]
    [InlineData("12-08-2026", 8)]
    [InlineData("12-30-2026", 22)] // not open yet
    [InlineData("30-12-2026", 22)]
    public void A_link_opens_the_calendar_on_its_day_which_can_be_played_there(string date, int selected)
    {
        stage.FinishDeal();
        // The link gives the month first. The 30th has yet to come and 30-12 has no such month, so
        // both fall back to today, the 22nd.
        KTRLinkManager.instance.OnDeepLinkReceived($"gildrun://launch?isDailyChallengeReminder={date}");
        stage.RunUntil(() => KTRUIManager.instance.IsShowingUI<KTRDailyChallengesController>());
        Assert.Equal(new(2026, 12, selected), KTRUIManager.instance.GetShowingUI<KTRDailyChallengesController>()!.selectedDay);

        UIManager.instance.OnDailyChallengePlayPressed();
        stage.RunUntil(() => Logic.currDeal?.date == new DateTime(2026, 12, selected));
        stage.RunFor(1);
        Assert.False(KTRUIManager.instance.IsShowingUI<KTRDailyChallengesController>());
    }

    [Fact]
    public void Whoever_wants_to_go_on_alone_is_offered_the_solution_only_after_three_empty_hints()
    {
        DealWithoutMoves(new(2026, 12, 1));
        Logic.PerformHints();
        Assert.NotNull(Box);
        // The first button declines the solution. That choice must carry over to the next deal,
        // where two empty hints pass in silence and the third brings the box back.
        Box.GetInstancedLayouts()[0].button1.Clicked.Invoke();
        stage.RunFor(1);

        DealWithoutMoves(new(2026, 12, 2));
        foreach (var isOffered in (bool[])[false, false, true])
        {
            Logic.PerformHints();
            Assert.Equal(isOffered, Box is not null);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void The_last_call_for_a_month_waits_for_the_end_of_the_game_on_the_table(bool isGameInProgress)
    {
        // The five wins run from 30 November to 4 December, one in the old month and four in the
        // new, which is enough for the last call.
        for (var day = 0; day < 5; day++) Days.archives.SetDataForDay(new DateTime(2026, 11, 30).AddDays(day), KTRDailyChallengeStatus.CompletedOnTime, 500, 90, 40);
        Logic.logicState.gameInProgress = isGameInProgress;
        // The save ignores the minimum time between saves, so the state of the game set above is
        // certain to be written before the stage closes.
        GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        stage.Dispose();

        using var next = new GameStage(new DateTime(2026, 12, 27), 1280, 800);
        next.RunFor(3);
        Assert.Equal(isGameInProgress, !GameManager.instance.dailyChallengeMonthExpirationNotification.hasShown);
    }

    /// <summary>
    /// Leaves cards in the first tableau row alone and sends the rest to the foundation, so that no
    /// move remains. The list of useful moves has to be cleared, or the hints would still offer
    /// moves found before.
    /// </summary>
    void DealWithoutMoves(DateTime day)
    {
        Logic.DealDailyChallenge(day);
        stage.RunUntil(() => Logic.currDeal?.date == day);
        stage.FinishDeal();
        foreach (var stack in Logic.playfield.allStacks.Where(static stack => stack is StockCardStack or WasteCardStack or TableauCardStack { rowIndex: > 0 }))
            KTRCardStack.TransferAllCardsAlways(stack, Logic.playfield.foundation);
        Logic.hintManager.ClearUsefulMovesList();
    }
}
