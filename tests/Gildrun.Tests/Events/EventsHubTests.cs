/*
 * Exercises the events hub, the button on the table that leads to it and the shelf of earned
 * rewards, in a game that starts with the trial event's hub and a fixed deal. Tests act through
 * the static Hub and Hud and let the stage run frames so that animations and event changes take
 * effect. To compare places, PlaceOf and OnScreen turn interface and table coordinates into screen
 * rectangles. EndEvent fills the archive with past events by rewriting the dates of the active
 * one.
 */
using Gildrun.CardGame;
using Gildrun.Engagement;
using Gildrun.Events;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Trial;

namespace Gildrun.Tests.Events;

public sealed class EventsHubTests : IDisposable
{
    readonly GameStage stage = new(arguments: ["--show", "event", "--deal", "77"]);

    static KTREventsHubManager Hub => KTREventsHubManager.instance;
    static UIManager Hud => UIManager.instance;

    [Fact]
    public void The_button_is_there_while_an_event_can_be_played()
    {
        // Longer events would take its place.
        foreach (var other in Hub.GetActiveEvents()) if (other != TrialEventManager.instance.activeEvent) other.SetEventProgress(other.GetNumberOfLevelsInEvent());
        Hub.UpdatePlayfieldButton();
        // A new player doesn't see the button until the lockout is removed, even while an event is
        // running.
        Assert.False(IsButtonShown());
        Hub.RemoveEventLockoutForNewUsers();
        Assert.True(IsButtonShown());

        GameManager.instance.gameSettings.eventsEnabled = false;
        Assert.False(IsButtonShown());
        GameManager.instance.gameSettings.eventsEnabled = true;
        // Four minutes end the trial event and one more begins the next, so the button goes away
        // and comes back.
        stage.Host.Start += TimeSpan.FromMinutes(4);
        stage.RunFor(1.2f);
        Assert.False(IsButtonShown());

        stage.Host.Start += TimeSpan.FromMinutes(1);
        stage.RunFor(1.2f);
        Assert.True(IsButtonShown());
        // The last step is to finish the new event: with its progress at 3 the button disappears
        // although the event's time isn't over.
        TrialEventManager.instance.activeEvent!.SetEventProgress(3);
        Assert.False(IsButtonShown());
    }

    [Fact]
    public void A_button_that_shakes_while_the_toolbar_moves_comes_to_rest_in_its_place()
    {
        var button = Hud.eventsPlayfieldButton!;
        var place = button.buttonRoot.AnchoredPosition;
        // The shake lasts 0.3 seconds, so the toolbar moves the button in the middle of it. If the
        // shaken position were taken for the resting place, the button would end up beside its
        // spot.
        button.buttonRoot.Shake(new Vector2(60, 0), 2, 0.3f);
        stage.RunFor(0.1f);
        button.FollowToolbar();
        stage.RunFor(0.5f);
        Assert.Equal(place, button.buttonRoot.AnchoredPosition);
    }

    // On every table, for either hand.
    [Theory]
    [InlineData(1280, 800)]
    [InlineData(800, 1280)]
    [InlineData(1060, 800)]
    [InlineData(1020, 800)]
    [InlineData(810, 800)]
    [InlineData(800, 810)]
    [InlineData(2560, 1080)]
    [InlineData(640, 480)]
    public void The_button_lies_on_no_card(int width, int height)
    {
        Hub.RemoveEventLockoutForNewUsers();
        Hub.DismissEventsHub(animated: false);
        stage.Host.Resize(width, height);
        // The new window size needs a frame before places can be measured.
        stage.RunFrame();
        foreach (var isRightHanded in new[] { true, false })
        {
            GameManager.instance.SetRightHandMode(isRightHanded);
            foreach (var layout in Enum.GetValues<GildrunPlayfield.Layouts>())
            {
                GameManager.instance.gameLogic.DealNewRandomGame((int)layout, 1);
                // Cards still in flight would be measured on their way, so the deal is completed
                // first.
                stage.FinishDeal();
                Assert.True(IsButtonShown());
                var button = PlaceOf(Hud.eventsPlayfieldButton!.buttonRoot);
                var table = GameManager.instance.playfield;
                // A card's rectangle is laid at the place of each stack, whether or not a card is
                // there, so the random deal doesn't affect the result.
                var cards = table.tableaus.Append<KTRCardStack>(table.stock).Concat(table.wasteStacks)
                    .Select(stack => OnScreen(table.gameCamera, stack.Transform.Position, table.positioner.cardRect));
                // The draw button belongs to the interface, so it is measured like the events
                // button and not through the table's camera.
                Assert.All(cards.Append(PlaceOf(Hud.drawButton.currentlyDisplayedElement.drawButton.Rect)),
                    taken => Assert.False(taken.Overlaps(button), $"{layout}, right-handed {isRightHanded}: {button} on {taken}"));
            }
        }
    }

    [Fact]
    public void The_hub_comes_back_however_soon_it_is_wanted_again()
    {
        stage.RunFor(1);
        for (var i = 0; i < 10; i++)
        {
            Hud.OnAndroidBackButtonPressed();
            Assert.False(Hub.IsEventsHubDisplayed());
            Hub.ShowEventsHub();
            // The wait grows from 0 to 0.45 seconds, so that closing and reopening are checked at
            // several points of the opening animation.
            stage.RunFor(i * 0.05f);
            Assert.True(Hub.IsEventsHubDisplayed());
            stage.RunFor(0.3f);
        }
        // Ten rounds of closing and opening must not leave a second hub behind.
        Assert.Single(Hud.uiRoot.Object.AllInChildren<KTREventsHubController>());
    }

    // Whoever is on the map of an event is there already.
    [Theory]
    [InlineData(false, true)]
    [InlineData(true, false)]
    public void A_link_to_all_events_waits_for_other_windows(bool isMapOpen, bool isHubOpened)
    {
        stage.FinishDeal();
        // The hub is open from the start and has to go first, or the check after the link would
        // find it there.
        Hub.DismissEventsHub(animated: false);
        if (isMapOpen) KTRHolidayEventsManager.instance.ShowEventViewOrHub("");
        else Hub.ShowEventsRewardCollection();
        KTRLinkManager.instance.OnDeepLinkReceived("gildrun://launch?events");
        stage.RunFor(0.1f);
        // The link is remembered while another window is open. It takes effect a frame after the
        // windows are closed, unless that window was the event map.
        Assert.False(Hub.IsEventsHubDisplayed());
        Hud.DismissAllViewsImmediately();
        stage.RunFrame();
        Assert.Equal(isHubOpened, Hub.IsEventsHubDisplayed());
    }

    [Fact]
    public void The_shelf_has_a_page_for_each_year_from_the_first_reward_to_today()
    {
        foreach (var year in new[] { 2023, 2025, 2025 }) EndEvent(new(year, 5, 5));
        Hub.ShowEventsRewardCollection();
        stage.RunFor(0.5f);
        var shelf = Hub.eventsRewardCollectionController!.currentlyDisplayedElement;
        var pages = new List<string>();
        // Gathers the height of the back arrow on each page. Floats are compared exactly here, so
        // the slightest shift would add a second value.
        var heightsOfArrow = new HashSet<float>();
        while (true)
        {
            stage.RunFrame();
            heightsOfArrow.Add(shelf.year.previousYearButton.Transform.Position.Y);
            pages.Add($"{shelf.year.yearText.Text}: {shelf.rewards.AllInChildren<KTREventsRewardCollectionRewardBase>(inactiveToo: false).Count()} {shelf.rewardScreenEmptyContainer.Active} {shelf.year.nextYearButton.Interactable}");
            // The first page with a reward has no year before it. Its disabled arrow is what ends
            // the loop.
            if (!shelf.year.previousYearButton.Interactable) break;

            shelf.year.previousYearButton.Clicked.Invoke();
        }
        // Each entry gives the year, the number of rewards, whether the notice for an empty year
        // shows and whether one can go forward. 2024 has its page although nothing was earned in
        // it.
        Assert.Equal(["2026: 0 True False", "2025: 2 False True", "2024: 0 True True", "2023: 1 False True"], pages);
        // It stays under the pointer.
        Assert.Single(heightsOfArrow);

        // Looking at the shelf isn't enough to clear the badge; it goes when the shelf is closed.
        Assert.True(Hub.ShouldBadgeRewardCollection());
        Hud.OnAndroidBackButtonPressed();
        Assert.False(Hub.ShouldBadgeRewardCollection());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Whoever_leaves_the_game_open_finds_the_machine_cool(bool isHubOpen)
    {
        Hub.RemoveEventLockoutForNewUsers();
        // 2.1 days are 2 days, 2 hours and 24 minutes. The 45 seconds of the test neither end the
        // event nor change a time told in days and hours, which would need a new picture.
        TrialEventManager.instance.activeEvent!.SetEventEndTime(stage.Host.UtcNow.AddDays(2.1));
        if (!isHubOpen) Hub.DismissEventsHub();
        // Leaves enough time for opening animations and messages to finish before pictures are
        // counted.
        stage.RunFor(40);
        Assert.Equal((isHubOpen, true), (Hub.IsEventsHubDisplayed(), Hud.eventsPlayfieldButton!.IsButtonVisible));

        var pictures = stage.Host.Pictures;
        stage.RunFor(5);
        // An idle game must not draw: the count of pictures stays the same for five seconds.
        Assert.Equal(pictures, stage.Host.Pictures);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Needs an active event and turns it into a past one, so it is fetched anew at each call.
    /// </summary>
    void EndEvent(DateTime start)
    {
        var played = TrialEventManager.instance.activeEvent!;
        played.rewardsStatus.Reach(1);
        played.SetEventStartTime(start);
        // The end moves a day further with each archived event: 7, 8 and 9 days after the start.
        // The two events of 2025, which start on the same day, thus differ in their ends.
        played.SetEventEndTime(start.AddDays(7 + TrialEventManager.instance.eventArchiveCollection.GetEventArchives().Count));
        // Lets the game notice that the event is over and archive it, which the next call counts
        // on.
        stage.RunFor(1.2f);
    }

    /// <summary>
    /// The corners are taken to world space first, so that scaling of parent elements is included.
    /// The size is then passed as a rectangle starting at the first corner.
    /// </summary>
    static Rect PlaceOf(UIRect element)
    {
        var from = element.ToWorld(new(element.Area.Min, 0));
        var to = element.ToWorld(new(element.Area.Max, 0));
        return OnScreen(Hud.uiCamera, from, new(0, 0, to.X - from.X, to.Y - from.Y));
    }

    // Table and interface have units of their own.
    static Rect OnScreen(Camera camera, Vector3 place, Rect around)
    {
        // The rectangle is relative to the place, as a card's is to its stack. Both corners go
        // through the camera, which makes the results of different cameras comparable.
        var from = camera.WorldToScreen(place + new Vector3(around.Min, 0));
        var to = camera.WorldToScreen(place + new Vector3(around.Max, 0));
        return Rect.FromEdges(from.X, from.Y, to.X, to.Y);
    }

    bool IsButtonShown()
    {
        // Visibility is brought up to date within a frame, so each question moves the game on by
        // one.
        stage.RunFrame();
        return Hud.eventsPlayfieldButton!.IsButtonVisible;
    }
}
