/*
 * Drives the level map in a running game: the way from one level to the next, scrolling, barriers,
 * clicks and changes of the window. Show configures the map, puts it on a screen and lets it
 * settle. The tests then start a transition or send input through Drag and Resize, run frames, and
 * read the states of nodes or their height on the screen. NodeFor and HeightOnScreen look for
 * nodes inside the map, so Show has to come first.
 */
using Gildrun.Core;
using Gildrun.Events;
using Gildrun.Maps;
using Gildrun.Screens;
using Gildrun.Services;
using static Gildrun.Maps.KTREventsHubSagaMapLevelNode;

namespace Gildrun.Tests.Maps;

public sealed class LevelMapTests : IDisposable
{
    const int Levels = 50;

    /// <summary>
    /// Stands before the map because fields are initialized in this order, and the map is to be
    /// added to a game that has started.
    /// </summary>
    readonly GameStage stage = new();
    readonly KTREventsHubSagaMapWorldSpaceController map = new SceneObject("Map").Add<KTREventsHubSagaMapWorldSpaceController>();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("as usual", 7, NodeState.Unlocked)]
    [InlineData("no level is left", Levels + 1, NodeState.Default)]
    [InlineData("a barrier is in the way", 6, NodeState.Locked)]
    [InlineData("the window turns", 7, NodeState.Unlocked)]
    [InlineData("the player drags and scrolls", 7, NodeState.Unlocked)]
    [InlineData("the player clicks", 7, NodeState.Unlocked)]
    [InlineData("the player clicks", 6, NodeState.Locked)]
    [InlineData("the map is closed", 7, NodeState.Default)]
    public void The_way_on_comes_to_its_end_once(string course, int newLevel, NodeState state)
    {
        // Show gives level 6 a barrier, and level 51 lies past the last one, so these two courses
        // need no step of their own below.
        Show(newLevel);
        var told = 0;
        map.PrepareTransitionToCurrentLevel();
        Assert.Equal(NodeState.Achieved, NodeFor(newLevel - 1)!.currentState);
        map.TransitionFromLastLevelToCurrentLevel(() => told++);
        stage.RunFor(1);

        if (course == "the window turns") Resize(800, 1280);
        if (course == "the player drags and scrolls") Drag(from: 300, to: 700);
        if (course == "the player clicks")
        {
            Drag(from: 300, to: 300);
            // A click cuts the way short and reports its end at once; the 6 seconds that follow
            // must not report it again.
            Assert.Equal(1, told);
        }
        if (course == "the map is closed") UIManager.instance.DismissAllViewsImmediately();
        stage.RunFor(6);

        Assert.Equal(1, told);
        // A closed map has reported its end too, but has no nodes left to ask.
        if (map.IsDestroyed) return;

        Assert.True(map.isInteractable);
        Assert.Equal(state, NodeFor(newLevel)?.currentState ?? NodeState.Default);
        // The level that the player sees last is near the middle.
        Assert.InRange(HeightOnScreen(Math.Min(newLevel, Levels)), 0.3f, 0.7f);
    }

    [Fact]
    public void A_landmark_is_heard_as_it_comes_out_flies_and_lands()
    {
        Show(7);
        // The landmark has to be in place before the transition is prepared. Its kind and its name
        // are kept in two tables, both by level.
        map.sagaMapConfigData.specialNodeLocations[7] = NodeType.Decoration;
        map.sagaMapConfigData.decorationNodeLevelConfigData[7] = "tent";
        map.PrepareTransitionToCurrentLevel();
        var listener = Listener.Begin();
        map.TransitionFromLastLevelToCurrentLevel(static () => { });
        stage.RunFor(6);

        var sounds = KTRCoreAudioHooks.instance;
        KTRAudioHook[] expected =
        [
            sounds.sagaMapUnlockMovement, sounds.sagaMapDecorationNodeUnlock, sounds.sagaMapDecorationReveal,
            sounds.sagaMapDecorationMovement, sounds.sagaMapDecorationCardLand,
        ];
        // Before them, cards are dealt below the map.
        Assert.Equal(expected.Select(static sound => sound.clip), listener.Heard.TakeLast(expected.Length));
    }

    [Theory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    [InlineData(641, 481)]
    [InlineData(500, 1600)]
    [InlineData(2560, 1080)]
    public void The_map_stops_where_its_first_and_its_last_level_can_be_seen(int width, int height)
    {
        Show(25);
        Resize(width, height);

        // Each drag goes up by half the window's height, which brings lower levels into view. The
        // way back gets twice as many drags, since it crosses the whole map and not just the part
        // below level 25.
        for (var i = 0; i < 40; i++) Drag(from: 0.3f * height, to: 0.8f * height);
        Assert.InRange(HeightOnScreen(1), 0.05f, 0.6f);
        for (var i = 0; i < 80; i++) Drag(from: 0.8f * height, to: 0.3f * height);
        Assert.InRange(HeightOnScreen(Levels), 0.3f, 0.85f);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(25)]
    [InlineData(Levels)]
    public void A_window_that_was_turned_and_turned_back_shows_the_same_part_of_the_map(int level)
    {
        Show(level);
        var place = HeightOnScreen(level);
        Resize(800, 1280);
        Resize(1280, 800);
        // Compared without a tolerance: turning there and back must not shift the map at all.
        Assert.Equal(place, HeightOnScreen(level));
    }

    // A high window can't have such a level in its middle. Until the map has arrived, nobody can play or leave.
    [Theory]
    [InlineData(2)]
    [InlineData(Levels)]
    public void On_the_way_to_one_of_its_ends_the_map_arrives_though_the_window_turns(int level)
    {
        Show(25);
        var scroller = map.Object.GetInChildren<KTREventsHubSagaMapProceduralVerticalScroller>()!;
        scroller.SetUpAutoScrollToLevel(level);
        // Gets the scrolling under way before the window turns.
        stage.RunFrame();
        Resize(800, 1280);
        stage.RunFor(5);
        Assert.False(scroller.autoScrolling);
    }

    [Fact]
    public void A_barrier_opens_when_its_time_is_up_and_the_next_one_closes()
    {
        var blocker = Show(6, opensIn: 1);
        // Show has used up about half of the one second, so the barrier is still closed.
        Assert.True(map.IsLevelBlocked(6));

        stage.RunFor(5);

        Assert.Equal(NodeState.Unlocked, NodeFor(6)!.currentState);
        // The next barrier stands one distance further on, at 6 + 5 = 11, and its time is not
        // running yet.
        Assert.Equal((11, KTRSagaMapBlockerDefinition.BlockerState.NotStarted), (blocker.blockerLevel, blocker.blockerTimerState));
    }

    [Fact]
    public void A_map_without_locked_levels_has_no_barrier()
    {
        map.Configure(new() { scenery = MapScenery.Winter, totalNumLevels = Levels }, 1, static _ => { });
        Assert.Null(map.Object.GetInChildren<KTREventsHubSagaMapBlocker>());
    }

    [Fact]
    public void A_click_chooses_a_level_and_a_drag_that_begins_on_it_does_not()
    {
        var chosen = new List<int>();
        Show(25, nodeClicked: chosen.Add);
        var place = map.sagaMapCamera.WorldToScreen(NodeFor(25)!.Transform.Position);

        Drag(place.Y, place.Y + 200, place.X);
        Assert.Empty(chosen);
        // Asked anew, because the drag has moved the map and the level with it.
        place = map.sagaMapCamera.WorldToScreen(NodeFor(25)!.Transform.Position);
        Drag(place.Y, place.Y, place.X);
        Assert.Equal([25], chosen);
    }

    /// <summary>
    /// Opens the map at a level. Just level 6 gets a distance of 5, and so a barrier of its own;
    /// for other levels there is none. The usual 1000 seconds outlast the tests. The definition is
    /// returned because the map changes it when a barrier opens.
    /// </summary>
    KTRSagaMapBlockerDefinition Show(int level, float opensIn = 1000, Action<int>? nodeClicked = null)
    {
        var blocker = new KTRSagaMapBlockerDefinition
        {
            blockerLevelsDistance = level == 6 ? 5 : KTRSagaMapBlockerDefinition.NoBlocker,
            blockerTimerState = KTRSagaMapBlockerDefinition.BlockerState.InProgress,
            blockerUnblockTime = KTRDateTime.Now.AddSeconds(opensIn),
        };
        map.Configure(new() { scenery = MapScenery.Winter, totalNumLevels = Levels, blockerDefinition = blocker }, level, nodeClicked ?? (static _ => { }));
        var screen = UIManager.instance.InstantiateMultiLayoutUI<KTREventsHubSagaMapScreenController>();
        screen.Configure(map, "Trial", "Trial");
        UIManager.instance.ShowView(screen);
        stage.RunFor(0.5f);
        return blocker;
    }

    void Resize(int width, int height)
    {
        stage.Host.Resize(width, height);
        stage.RunFrame();
    }

    /// <summary>
    /// Press, movement and release get a frame each, so that the game sees them one after the
    /// other. Where from and to are equal, this is a click.
    /// </summary>
    void Drag(float from, float to, float x = 200)
    {
        stage.Host.Send(HostEvent.Move(x, from), HostEvent.Press);
        stage.RunFrame();
        // The first step only tells that it is a drag.
        stage.Host.Send(HostEvent.Move(x, float.Lerp(from, to, 0.1f)), HostEvent.Move(x, to));
        stage.RunFrame();
        stage.Host.Send(HostEvent.Release);
        stage.RunFrame();
    }

    /// <summary>
    /// Null for a level without a node, such as 51 on a map of 50.
    /// </summary>
    KTREventsHubSagaMapLevelNode? NodeFor(int level) => map.Object.GetInChildren<KTREventsHubSagaMapProceduralVerticalScroller>()!.GetNodeForLevel(level);

    /// <summary>From 0 at the lower edge of the window to 1 at the upper one.</summary>
    float HeightOnScreen(int level) => map.sagaMapCamera.WorldToScreen(NodeFor(level)!.Transform.Position).Y / Screen.Height;
}
