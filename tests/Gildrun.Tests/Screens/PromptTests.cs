/*
 * Checks the questions the game asks by itself: dark look, rating, newer version and terms of
 * service, and the limit on questions in a day. The tests move the host's clock and count which
 * attempts succeed. Some prompts depend on two files in the data folder, which tests write and
 * Dispose deletes, so that the next test starts without them. StartAgainWith replaces the stage
 * where new parameters are needed.
 */
using Gildrun.Core;
using Gildrun.Game;
using Gildrun.Ui;

namespace Gildrun.Tests.Screens;

public sealed class PromptTests : IDisposable
{
    static readonly string contacts = Path.Combine(Folders.Data, "contacts.json");
    static readonly string parameters = Path.Combine(Folders.Data, "parameters.json");

    GameStage stage = new();

    static GameManager Game => GameManager.instance;
    static KTRMessageBoxController? Box => KTRUIManager.instance.GetShowingUI<KTRMessageBoxController>();

    public void Dispose()
    {
        stage.Dispose();
        // File.Delete accepts a missing file, so tests that wrote neither end here without an
        // error.
        File.Delete(contacts);
        File.Delete(parameters);
    }

    [Theory]
    [InlineData("05:59", true, false)]
    [InlineData("06:00", false, true)]
    [InlineData("19:59", false, true)]
    [InlineData("20:00", true, false)]
    public void The_dark_look_is_offered_in_the_evening_and_the_way_back_by_day(string time, bool offersDark, bool offersBright)
    {
        stage.RunUntil(static () => Game.showDarkModePromptToNewUsers);
        // The evening lasts from 20:00 until just before 06:00, and the cases lie on both sides of
        // each limit.
        stage.Host.Start = new DateTime(2026, 12, 9) + TimeSpan.Parse(time);
        Assert.Equal(offersDark, Game.darkModePrompt.AttemptToShow());
        // An offer is made once, so asking again directly must fail in any case.
        Assert.False(Game.darkModePrompt.AttemptToShow());

        // With the dark look on, just the way back may be offered, and that by day and once.
        Game.gameSettings.isDarkModeEnabled = true;
        Assert.False(Game.darkModePrompt.AttemptToShow());
        Assert.Equal(offersBright, Game.disableDarkModePrompt.AttemptToShow());
        Assert.False(Game.disableDarkModePrompt.AttemptToShow());
    }

    [Fact]
    public void New_players_hear_one_question_a_day_and_none_in_the_first_two()
    {
        Game.freshInstallDateTime = KTRDateTime.Now;
        // Asks twice on each of eight days and counts what got through: none on the first two, one
        // on each of the next five. On the eighth the limit for new players is over, and both are
        // asked.
        Assert.Equal([0, 0, 1, 1, 1, 1, 1, 2], Enumerable.Range(0, 8).Select(_ =>
        {
            var asked = Enumerable.Range(0, 2).Count(static _ => Game.questionOfTheDay.Ask(static () => true));
            stage.Host.Start += TimeSpan.FromDays(1);
            return asked;
        }));
    }

    [Fact]
    public void A_game_brings_no_second_question_in_an_evening_not_even_past_midnight()
    {
        // This is 23:54, so an hour later is a new day but still the same evening. Eight hours
        // after that, at 08:54, a game may bring a question again.
        stage.Host.Start = KTRDateTime.Today.AddDays(3).AddHours(23.9);
        Assert.True(Game.questionOfTheDay.Ask(static () => true));
        stage.Host.Start += TimeSpan.FromHours(1);
        Assert.False(Game.questionOfTheDay.AskAfterGame(static () => true));
        stage.Host.Start += TimeSpan.FromHours(8);
        Assert.True(Game.questionOfTheDay.AskAfterGame(static () => true));
    }

    [Fact]
    public void A_rating_is_asked_for_by_a_schedule_and_only_where_it_can_be_given()
    {
        var start = stage.Host.Start;
        // There is no page where a rating could be given, so 21 days pass without a prompt.
        Assert.Empty(DaysOfPrompts(upTo: 20));

        File.WriteAllText(contacts, """{ "page": "https://games.example/gildrun" }""");
        // Counts from the same start again. The attempts refused before must not have used up any
        // of these days.
        Assert.Equal([3, 7, 14, 379 + 3], DaysOfPrompts(upTo: 384));

        List<int> DaysOfPrompts(int upTo)
        {
            List<int> days = [];
            for (var day = 0; day <= upTo; day++)
            {
                stage.Host.Start = start.AddDays(day).AddMinutes(1);
                if (Game.appRater.AttemptToShow()) days.Add(day);
            }
            return days;
        }
    }

    [Fact]
    public void A_newer_version_is_told_of_once_a_day_and_three_times()
    {
        File.WriteAllText(contacts, """{ "page": "https://games.example/gildrun" }""");
        // The number is above that of the running game, which makes the prompt due.
        StartAgainWith("""{ "UpdatePromptVersionNumber": 900 }""");
        for (var day = 0; day < 5; day++)
        {
            Assert.Equal(day < 3, Game.updateAppPrompt.AttemptToShow());
            // Closes the prompt where one came up, so that the next day's is not kept back by an
            // open window.
            Box?.HandleBackButtonPressed();
            stage.RunFor(1);
            Assert.False(Game.updateAppPrompt.AttemptToShow());
            stage.Host.Start += TimeSpan.FromDays(1);
        }
    }

    [Fact]
    public void New_terms_come_back_until_they_are_accepted()
    {
        Assert.False(Game.termsOfServicePrompt.ShouldShow());
        for (var start = 1; start <= 3; start++)
        {
            StartAgainWith("""{ "TermsOfServiceUpdatePromptVersion": "2027" }""");
            // Shown at the first start, shown and accepted at the second, and gone at the third,
            // though the parameter is the same.
            Assert.Equal(start < 3, Game.termsOfServicePrompt.AttemptToShow());
            if (start == 2) Box!.GetInstancedLayouts()[0].button2.Clicked.Invoke();
        }
    }

    void StartAgainWith(string newParameters)
    {
        // Saves before the stage ends, so that answers given so far are known to the next one. The
        // file has to be written before the new stage is created, which reads it at its start.
        Game.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);
        File.WriteAllText(parameters, newParameters);
        stage.Dispose();
        stage = new(isNewPlayer: false);
    }
}
