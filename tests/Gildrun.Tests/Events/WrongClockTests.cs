/*
 * Reopens the game again and again under shifted dates and checks that events keep their state and
 * are not archived while they still run. Describe turns an event into text from its own saved
 * data, Play moves it on by a step, and NameOf tells weeks apart by type and start time. The main
 * test remembers the text after each play and expects it again when the same event returns,
 * whatever dates came between.
 */
using Gildrun.Core;
using Gildrun.Events;

namespace Gildrun.Tests.Events;

/// <summary>The computer has another date for a start or two, then the right one again. The player plays on each time.</summary>
public sealed class WrongClockTests : IDisposable
{
    // In days from today.
    static readonly int[] dates = [0, 1, 0, 4, 0, -4, 0, 8, 0, -8, 0, 14, 0, 32, 365, 0, -32, 365, 0];

    // What was told of it, and what moves on its page.
    static readonly string[] passing = ["HasShown", "hasUserShown", "AnimationStart", "PendingInvalid"];

    GameStage stage = new(320, 200);

    static KTREventsHubManager Hub => KTREventsHubManager.instance;

    [Theory]
    [InlineData("event")]
    [InlineData("travel")]
    [InlineData("jigsaw")]
    [InlineData("memory")]
    public void Each_event_is_as_the_player_left_it_and_counts_once(string world)
    {
        stage.Dispose();
        stage = new(320, 200, "--show", world);
        var left = new Dictionary<string, string>();
        var (today, date) = ("", 0);
        // The list begins with 0, so the first pass records the names of today's events, and each
        // later return to 0 must find the same ones.
        foreach (var next in dates)
        {
            // The dates count from today, but Reopen wants the step from the last one: from 4 back
            // to 0 is -4, and from -32 to 365 is 397.
            stage = stage.Reopen(TimeSpan.FromDays(next - date), "--show", world);
            date = next;
            var events = Hub.GetActiveEvents();
            if (today == "") today = Names(events);
            if (date == 0) Assert.Equal(today, Names(events));
            Assert.All(events, active =>
            {
                Assert.True(active.IsEventInProgress());
                // An event met for the first time has no entry yet and is compared with itself.
                // From then on it must match the text it had after it was last played.
                Assert.Equal(left.GetValueOrDefault(NameOf(active), Describe(active)), Describe(active));
                Play(active);
                left[NameOf(active)] = Describe(active);
            });
            // A running week must not be in the archives as well, which would count it twice. A
            // manager without an active event yields null here.
            Hub.RunActionOnAllEventManagers(static manager =>
                Assert.DoesNotContain(manager.eventArchiveCollection.GetEventArchives(), past => past.startTime == manager.GetActiveEvents().FirstOrDefault()?.GetEventStartTime()));
        }
    }

    [Fact]
    public void Whoever_first_played_with_a_clock_far_ahead_does_not_wait_for_events_until_then()
    {
        // The reset makes the present date the one of the first play, which then lies 300 days
        // ahead of the reopened clock. Events stay away there, but 8 days and not 300 bring them
        // back.
        Hub.ResetPlayerAccountData();
        stage = stage.Reopen(TimeSpan.FromDays(-300));
        Assert.True(Hub.AreFeaturesSuppressedByDate());
        stage = stage.Reopen(TimeSpan.FromDays(8));
        Assert.False(Hub.AreFeaturesSuppressedByDate());
    }

    [Fact]
    public void The_real_end_of_a_week_is_told_though_a_wrong_clock_has_told_it_before()
    {
        var week = KTRHolidayEventsManager.instance.activeEvent!.GetEventStartTime();
        stage = stage.Reopen(TimeSpan.FromDays(8));
        KTRHolidayEventsManager.instance.expiredEvent!.MarkEventEndedPopupSeen();
        stage = stage.Reopen(TimeSpan.FromDays(-8));
        var active = KTRHolidayEventsManager.instance.activeEvent!;
        // The week marked as told under the wrong date is active again, and its mark has to be
        // gone, or its real end would pass in silence.
        Assert.Equal((week, false), (active.GetEventStartTime(), active.HasSeenEventEndedPopup()));
    }

    public void Dispose() => stage.Dispose();

    static string Names(IEnumerable<KTRIEventInstance> events) => string.Join(", ", events.Select(NameOf));
    static string NameOf(KTRIEventInstance instance) => $"{instance.GetType().Name} {instance.GetEventStartTime():s}";

    static string Describe(KTRIEventInstance instance)
    {
        using var saved = new KTRDictionaryStorage();
        instance.SaveMyData(saved);
        // Entries whose key contains one of the passing words are left out, since they may change
        // without any play.
        return string.Join('\n', saved.GetDictionary().Where(static entry => !passing.Any(entry.Key.Contains)));
    }

    static void Play(KTRIEventInstance instance)
    {
        instance.MarkEventAttempted();
        switch (instance)
        {
            case KTRRoyalGardenEventInstance garden:
                garden.AwardWateringCans(10);
                // With all tiers completed there is no garden left to plant, so the event keeps
                // its state.
                if (garden.completedAllTiers) break;

                garden.PlantNextGarden();
                garden.CompleteTier();
                break;
            case KTRJigsawEventInstance jigsaw:
                jigsaw.AwardNewPieces(1);
                jigsaw.PlacePendingPieces();
                jigsaw.HandleRewardCollected();
                break;
            case KTRBrainTrainingEventInstance memory:
                memory.AddPoints(memory.cardGame, 1);
                break;
            default:
                instance.IncrementEventProgress();
                break;
        }
    }
}
