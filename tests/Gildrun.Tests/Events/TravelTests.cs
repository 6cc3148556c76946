/*
 * Checks the travel journey: when its task is shown, on which days it is open, how long its music
 * plays, and how its levels are laid out by configuration. No state is shared between the tests.
 * Three of them build their own stage and dispose it at the end of the method, and the last needs
 * only storages and the configuration.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Tests.Events;

public class TravelTests
{
    [Fact]
    public void A_task_that_is_done_stays_out_of_sight_until_the_next_deal()
    {
        using var stage = new GameStage(320, 200, "--show", "travel", "--last-pair");
        var logic = GameManager.instance.gameLogic;
        var journey = Journey.Of(KTRDealBase.Type.TravelEvent)!;
        logic.DealLevel(journey);
        stage.FinishDeal();
        Assert.True(IsTaskShown());

        GameStage.RemoveLastPair();
        stage.FinishCelebration();
        stage.RunFor(1);
        // Before the cards have quite left.
        logic.OnTouchStarted(default);
        // The touch falls into the winning sequence, which goes on, and it must not bring the
        // finished task back. Only the next deal does.
        Assert.True(logic.IsDoingWinningSequence());
        Assert.False(IsTaskShown());

        logic.DealLevel(journey);
        Assert.True(IsTaskShown());

        static bool IsTaskShown() => UIManager.instance.inGameHeader.currentlyDisplayedElement.objectiveHeaderElements.Object.Active;
    }

    [Theory]
    [InlineData("2026-05-11T23:00", false)]
    [InlineData("2026-05-12T10:00", true)]
    [InlineData("2026-05-14T23:59", true)]
    [InlineData("2026-05-15T00:01", false)]
    // In the week that begins the year after next, too.
    [InlineData("2027-12-29T10:00", true)]
    public void A_journey_is_open_for_three_days_from_Tuesday_on(string now, bool isOpen)
    {
        using var stage = new GameStage(DateTime.Parse(now), 320, 200, "--show", "travel");
        var journey = Journey.Of(KTRDealBase.Type.TravelEvent)!;
        // The rows stand close to both ends: closed on Monday at 23:00, open until Thursday at
        // 23:59, closed on Friday at 00:01.
        Assert.Equal(isOpen, journey.IsOpen);
        // Holds in all rows, whether a journey is open at that moment or not.
        Assert.Equal(DayOfWeek.Tuesday, KTRTravelEventsManager.instance.upcomingEvent!.GetEventStartTime().DayOfWeek);
    }

    [Fact]
    public void Music_is_heard_as_long_as_the_map_is_there()
    {
        // A Tuesday, when the journey is open. The map is there from the start, so the music
        // begins without any further call.
        using var stage = new GameStage(new DateTime(2026, 5, 12, 10, 0, 0), 320, 200, "--show", "travel");
        var music = KTRMusicManager.instance;
        stage.RunFor(2);
        Assert.Equal(KTRMusicManager.MusicState.Playing, music.currentState);
        Journey.DismissSagaMaps();
        stage.RunFor(2);
        Assert.Equal(KTRMusicManager.MusicState.Stopped, music.currentState);
    }

    [Theory]
    [InlineData("", 30, 10, 30, -1)]
    [InlineData("\"travel_saga_map_total_number_of_nodes\": \"40\"", 40, 10, 40, -1)]
    [InlineData("\"travel_saga_map_total_number_of_nodes\": \"151\"", 30, 10, 30, -1)]
    [InlineData("\"travel_saga_map_badge_1_level\": \"20\"", 30, 10, 30, -1)]
    [InlineData("\"travel_saga_map_blocker_level_distance\": \"7\"", 30, 10, 30, -1)]
    [InlineData("\"travel_saga_map_blocker_level_distance\": \"7\", \"travel_saga_map_blocker_exclude_start_level\": \"30\"", 30, 10, 30, 7)]
    [InlineData("\"travel_saga_map_blocker_level_distance\": \"9\", \"travel_saga_map_blocker_exclude_start_level\": \"30\"", 30, 10, 30, -1)]
    public void Its_levels_can_be_laid_out_from_afar(string values, int levels, int firstBadge, int lastBadge, int distance)
    {
        using var store = new KTRDictionaryStorage();
        // The outer braces are added here, so a row without values becomes {}, a configuration
        // that changes nothing.
        store.SetString("FirebaseRemoteConfigFallbackCache", $"{{{values}}}");
        var config = new KTRFirebaseRemoteConfig();
        config.LoadMyData(store);
        // With 40 nodes the last badge moves to 40 as well. What does not fit leaves the defaults:
        // 151 nodes stay 30, and a first badge at 20 stays at 10. A blocker distance of 7 counts
        // only together with an excluded start level of 30, and 9 is refused even then.
        var made = EventLevels.ForNextEvent(config, TravelLevels.MAX_SAGA_MAP_NUM_NODES, static () => new TravelLevels());
        Assert.Equal((levels, firstBadge, lastBadge, distance), (made.numberOfNodes, made.badgeLevels[0], made.badgeLevels[^1], made.blockerDefinition.blockerLevelsDistance));

        using var saved = new KTRDictionaryStorage();
        made.SaveMyData(saved);
        var loaded = new TravelLevels();
        loaded.LoadMyData(saved);
        Assert.Equal(made.badgeLevels, loaded.badgeLevels);
        // This journey has only badges on its way; neither new nor loaded levels may bring in
        // decorations or challenges.
        Assert.Empty(loaded.decorationLevels.Concat(loaded.challengeLevels));
    }
}
