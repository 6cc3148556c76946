/*
 * Follows a community event from its announcement to its end: status by date, rejected
 * configurations, rewards, messages, saving and the ranking of helpers. Begin writes the event's
 * parameters to disk, clears saved preferences and starts a game at noon UTC on a day in January
 * 2026; the tests then move the clock or start further games. The static properties look up the
 * current managers anew at each use, so they follow the latest game. Tests that start several
 * games dispose of one before the next and save by hand in between.
 */
using Engine.Tests.Web;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Tests.Core;
using static Gildrun.Events.KTRTimedEventStatus;

namespace Gildrun.Tests.Events;

/// <summary>An event from January 10 to 16, announced a day before, with steps at 100, 300 and 600 wins.</summary>
public sealed class CommunityEventTests : IDisposable
{
    /// <summary>
    /// The end date is the first day on which the event can no longer be played, so the 17th here
    /// means that the 16th is the last day. Some tests replace pieces of this text, so its spacing
    /// matters to them.
    /// </summary>
    const string Config = """{"startDate": "1/10/2026", "endDate": "1/17/2026", "tierRequirements": [100, 300, 600], "helperThresholds": [5, 10], "helperTiers": [1000, 500000, 10000]}""";

    // Each theme ends with the only look that players don't have from the start.
    const string Themes = """
        {"1": {"ID": "harbour", "name": "COMMUNITY_EVENTS_VARIANT_HARBOUR", "rewards": [[{"resourceID": 15, "resourceType": 0}], [{"resourceID": 1, "resourceType": 2}], [{"resourceID": 7, "resourceType": 1}]]},
         "2": {"ID": "gold", "name": "Gold", "rewards": [[{"resourceID": 1000, "resourceType": 0}], [{"resourceID": 9, "resourceType": 2}], [{"resourceID": 8, "resourceType": 1}]]}}
        """;

    /// <summary>
    /// These files lie in the data folder, where a starting game looks for them. They must be
    /// removed after each test, or later games would find the event too.
    /// </summary>
    static readonly string parameters = Path.Combine(Folders.Data, "parameters.json"), servers = Path.Combine(Folders.Data, "servers.json");

    static KTRTimedEventLibraryManager Library => KTRTimedEventLibraryManager.instance;
    /// <summary>
    /// Null while no event is active; reading Event would then throw.
    /// </summary>
    static KTRCommunityEventManager Manager => (KTRCommunityEventManager)Library.GetActiveManager()!;
    static KTRCommunityEventData Event => Manager.activeEvent!;
    /// <summary>
    /// Card back 1000 is the first reward of the gold theme and doesn't occur in the harbour theme,
    /// which makes it the sign that rewards of gold were given.
    /// </summary>
    static bool IsGiltOffered => GameManager.instance.gameLogic.playCustomizationOptions.GetCardBackForId(1000)!.IsActive;

    public void Dispose()
    {
        File.Delete(parameters);
        File.Delete(servers);
    }

    [Theory]
    [InlineData(8, NotStarted)]
    [InlineData(9, BeforePlayable)]
    [InlineData(10, Playable)]
    [InlineData(16, Playable)]
    [InlineData(17, AfterPlayable)]
    [InlineData(18, AfterPlayable)]
    [InlineData(19, Elapsed)]
    public void The_calendar_says_where_an_event_stands(int day, KTRTimedEventStatus expected)
    {
        // The event is loaded on the day of its announcement, but the status is worked out for the
        // date passed in, so one start serves all rows.
        using var stage = Begin(day: 9);
        Assert.Equal(expected, Event.GetDefinition().GetStatus(new(2026, 1, day)));
    }

    /// <summary>
    /// The rows show the limits: two steps don't match themes with three groups of rewards, steps
    /// must rise (300 after 300 fails), a threshold can't be 0, and an end equal to the start is
    /// refused as well.
    /// </summary>
    [Theory]
    [InlineData("\"tierRequirements\": [100, 300, 600]", "\"tierRequirements\": [100, 300]", "inconsistent tier counts")]
    [InlineData("[100, 300, 600]", "[100, 300, 300]", "invalid tier requirements")]
    [InlineData("[5, 10]", "[0, 5]", "invalid helper thresholds")]
    [InlineData("1/17/2026", "1/10/2026", "End date is before start date")]
    [InlineData("\"startDate\"", "\"start\"", "Key 'startDate' is not in dictionary")]
    public void An_event_that_can_not_be_played_is_left_out(string sound, string faulty, string complaint)
    {
        // Opened before the game starts, because the complaint is written while the parameters are
        // read.
        using var log = new LogLines();
        using var stage = Begin(day: 10, config: Config.Replace(sound, faulty));
        Assert.Null(Library.GetActiveManager());
        Assert.Contains(log, line => line.Contains(complaint));
    }

    [Fact]
    public void Each_step_of_the_total_brings_a_look_at_once_and_a_message()
    {
        using var server = new LocalServer(LocalServer.Answer("200 OK", """{"payload": {"event_obj": {"stats": [{"stat_id": 1, "value": 350}]}}}"""));
        using var stage = Begin(day: 9, server.Address);
        // A theme can already be chosen on the day before the event, but its rewards stay closed.
        Manager.OnVariantChosen(Event, "gold");
        Assert.False(IsGiltOffered);

        // The clock now stands at 10 January, but the event turns playable through the update
        // below. The win comes after that, so that it counts.
        stage.Host.Start += TimeSpan.FromDays(1);
        Library.UpdateActiveEventStatusIfNeeded();
        Library.OnGameWon();
        // The answer of the server arrives some frames later. Its total of 350 passes the steps at
        // 100 and 300 but not the one at 600.
        stage.RunUntil(() => Event.serverData.cachedCommunityProgress == 350);
        Assert.Contains(server.Questions, static question => question.StartsWith("GET /community?v=0&g=1&e=5&p=android&sd=2026-01-10&ed=2026-01-17&s%5B0%5D=1&sv%5B0%5D=1&signature="));
        Assert.True(IsGiltOffered);

        // Marks the window for the start as seen, so that it doesn't come ahead of the reward
        // windows.
        Event.hasShownEventStartPopup = true;
        Assert.True(Library.ShowAfterGamePrompts());
        stage.RunFor(1);
        // Two steps were reached, so two windows follow each other. Each is closed with the back
        // button and given a second before the next is looked for.
        UIManager.instance.GetShowingUI<KTRCommunityEventRewardUnlockedController>()!.HandleBackButtonPressed();
        stage.RunFor(1);
        UIManager.instance.GetShowingUI<KTRCommunityEventRewardUnlockedController>()!.HandleBackButtonPressed();
        stage.RunFor(1);
        Assert.False(UIManager.instance.IsViewDisplayed());
    }

    [Fact]
    public void Whoever_joins_late_gets_what_there_is_without_a_message()
    {
        using var stage = Begin(day: 12);
        // Sets the total before the player has chosen a theme, as if others had won 350 games in
        // the meantime.
        Event.serverData.cachedCommunityProgress = 350;
        Event.hasShownPlayfieldMessage_Intro = true;
        Assert.Null(Manager.GetToolbarMessageText());

        Manager.OnVariantChosen(Event, "gold");
        Assert.True(IsGiltOffered);
        // -1 means that no step is waiting for a message: steps passed before joining give their
        // rewards silently.
        Assert.Equal(-1, Event.GetTierForNextUnlockPopup());
    }

    [Fact]
    public void The_end_gives_everything_to_all_who_took_part_and_its_room_to_the_cards()
    {
        using var stage = Begin(day: 12);
        var hud = UIManager.instance;
        Manager.OnVariantChosen(Event, "harbour");
        // While the event runs, its bar adds to the height of the toolbar. The last check of this
        // test shows that the room is given back.
        Assert.True(hud.GetBottomBarHeight() > hud.toolBar.GetHeight());

        stage.Host.Start += TimeSpan.FromDays(30);
        Library.UpdateActiveEventStatusIfNeeded();
        // The end is told just once, so the second call finds nothing to show.
        Assert.True(Library.ShowStartupPrompts());
        Assert.False(Library.ShowStartupPrompts());
        // The player chose harbour, yet card back 1000 belongs to gold: the end hands out the
        // rewards of the other theme too.
        Assert.True(IsGiltOffered);
        Assert.Null(Library.GetActiveManager());
        Assert.Equal(hud.toolBar.GetHeight(), hud.GetBottomBarHeight());
    }

    [Fact]
    public void A_player_who_chose_nothing_is_spared_the_end()
    {
        // On the 17th an event would normally be in its closing phase. Without a chosen theme it
        // is dropped right away.
        using var stage = Begin(day: 16);
        stage.Host.Start += TimeSpan.FromDays(1);
        Library.UpdateActiveEventStatusIfNeeded();
        Assert.Null(Library.GetActiveManager());
    }

    [Theory]
    [InlineData(2016, true, "Gold")]
    [InlineData(2027, false, "")]
    public void A_clock_that_was_wrong_for_a_while_costs_nobody_the_event(int year, bool hasJoined, string theme)
    {
        // Three starts follow: the right date, the same day in a wrong year, and the day after the
        // first. The later ones don't use Begin, since that would wipe the saved state the test is
        // about.
        using (var stage = Begin(day: 12))
        {
            if (hasJoined) Manager.OnVariantChosen(Event, "gold");
            Save();
        }
        using (var stage = new GameStage(new DateTime(year, 1, 12, 12, 0, 0, DateTimeKind.Utc), 320, 200))
        {
            Assert.False(Library.ShouldShowToolbar());
            // Saving under the wrong date matters: it gives the game the chance to store a state
            // in which the event is long over or far off.
            Save();
        }
        using var next = new GameStage(new DateTime(2026, 1, 13, 12, 0, 0, DateTimeKind.Utc), 320, 200);
        next.RunUntil(static () => Library.GetActiveManager() is not null);
        Assert.Equal((theme, Playable), (Event.GetSelectedVariantName(), Event.currentEventStatus));
    }

    [Fact]
    public void News_on_the_bar_wait_until_the_windows_of_the_start_are_closed()
    {
        using var stage = Begin(day: 12);
        stage.RunFor(0.5f);
        Library.ShowStartupPrompts();
        stage.RunFor(3);
        // Four days into the event the message is due, but the window for choosing a theme is
        // still open and holds it back.
        Assert.False(Event.hasShownPlayfieldMessage_Intro);

        Manager.OnVariantChosen(Event, "gold");
        UIManager.instance.DismissView(UIManager.instance.GetShowingUI<KTRCommunityEventChoiceController>()!);
        stage.RunFor(10);
        Assert.True(Event.hasShownPlayfieldMessage_Intro);
    }

    [Fact]
    public void All_of_it_is_known_at_the_next_start_before_a_server_tells()
    {
        using (var stage = Begin(day: 12))
        {
            Manager.OnVariantChosen(Event, "gold");
            Library.OnGameWon();
            Save();
        }
        // With the parameters gone, the second game can know the event just from what the first
        // one saved.
        File.Delete(parameters);
        using var next = new GameStage(new DateTime(2026, 1, 13, 12, 0, 0, DateTimeKind.Utc), 320, 200);
        Assert.Equal(("Gold", 1, Playable), (Event.GetSelectedVariantName(), Event.playerWins, Event.currentEventStatus));
    }

    // The second day asks for ten wins; of the three groups, half of that reaches the second.
    [Theory]
    [InlineData(0, "500,000")]
    [InlineData(5, "10,000")]
    [InlineData(12, "1,000")]
    public void Players_rank_by_how_much_they_have_helped(int wins, string expected)
    {
        using var stage = Begin(day: 11);
        Event.playerWins = wins;
        // The groups are ordered by size, not as the configuration lists them: 0 wins give the
        // largest, 500,000; 5 wins reach half of 10 and give 10,000; 12 wins pass 10 and give
        // 1,000.
        Assert.Equal(expected, Event.GetHelperRankingTopPlayersNumberText(argGetMax: false));
    }

    [Theory]
    [InlineData(0, 0)]
    [InlineData(200, 0.5)]
    [InlineData(300, 0)]
    [InlineData(700, 1)]
    public void Progress_counts_from_the_last_step(int total, float expected)
    {
        using var stage = Begin(day: 11);
        // The share is taken between two steps: 200 lies halfway from 100 to 300 and gives 0.5,
        // 300 starts the stretch to 600 at 0, and a total beyond the last step stays at 1.
        Assert.Equal(expected, Event.GetProgressTowardsNextTier(total));
    }

    /// <summary>
    /// Skips the minimum time between saves; otherwise a save soon after another could be left out
    /// and the next game would start from older data.
    /// </summary>
    static void Save() => GameManager.instance.SavePreferences(KTRGameManagerBase.CloudSaveType.DontSave, ignoreMinTimeBetweenSavesRule: true);

    /// <summary>
    /// Files and preferences have to be ready before the stage is built, because the game reads
    /// them as it starts. Waiting for the parameters at the end lets a test use the event straight
    /// away.
    /// </summary>
    static GameStage Begin(int day, string? server = null, string config = Config)
    {
        File.WriteAllText(parameters, $$"""{"CommunityEvent_DynamicKeys": ["try"], "CommunityEvent_try_Config": {{config}}, "CommunityEvent_try_Variants": {{Themes}}}""");
        if (server is not null) File.WriteAllText(servers, $$"""{"community": "{{server}}"}""");
        KTRPlayerPrefs.DeleteAllFilesOnDisk(Folders.Data);
        var stage = new GameStage(new DateTime(2026, 1, day, 12, 0, 0, DateTimeKind.Utc), 320, 200);
        GameManager.instance.gameLogic.stats.UpdateGameStartedStatistics();
        stage.RunUntil(static () => Gildrun.Ads.KTRAdManager.instance.adParamsReceived);
        return stage;
    }
}
