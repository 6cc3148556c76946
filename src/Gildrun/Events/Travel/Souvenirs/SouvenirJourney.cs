using Gildrun.CardGame;
using Gildrun.Celebrations;
using Gildrun.Services;

namespace Gildrun.Events;

/// <summary>A journey on which cards hide tokens, and shops beside the way have souvenirs.</summary>
sealed partial class SouvenirJourney(IJourneyOwner owner, KTRIEventAmbientMusic music) : TravelJourney(owner, music, KTRDealBase.Type.TravelSouvenirEvent)
{
    // So far ahead of the event of the week, which has the same deals.
    static readonly TimeSpan ahead = TimeSpan.FromDays(182);

    readonly SouvenirTokens tokens = new();

    protected override string videoRewardName => "travel_souvenir_event";
    protected override string videoPlaceName => base.videoRewardName;
    protected override string replacementKey => "replaceTravelSouvenir";

    static KTRTravelSouvenirAudioHooks Sounds => KTRCoreAudioHooks.instance.travelSouvenirAudioHooks;

    public override void OnCardsDealt() => AttachTokensToCards();

    public override void ResumeTask()
    {
        AttachTokensToCards();
        base.ResumeTask();
    }

    public override float GetObjectiveWinningSequenceDelay() => tokens.TimeLeft;
    public override KTRIWinningSequence? GetObjectiveWinningSequence() => Goal is null ? null : new KTRObjectiveAchievedSequence();
    public override void PlayObjectiveHeaderIntroInAudio() => Sounds.travelSouvenirEventObjectiveHeaderIntroIn.Play();
    public override void PlayObjectiveHeaderIntroUpAudio() => Sounds.travelSouvenirEventObjectiveHeaderIntroUp.Play();

    /// <summary>Tokens and other tasks take turns, the same for all players. A journey over New Year keeps its tasks.</summary>
    protected override KTRDealObjectiveBase GetDealObjective(int level)
    {
        var start = Event!.GetEventStartTime();
        var task = level % 2 == 0 ? GetTokenTask(level, start) : tasks.allDealObjectives[tasks.PlaceOf(start + ahead, level)].Clone();
        return FindReplacement(task) ?? task;
    }

    /// <summary>The first one is there to see how it goes. Later the player clears rows, too, more and more of them.</summary>
    KTRHolidayEventDealObjective GetTokenTask(int level, DateTime start)
    {
        var byRows = tasks.allDealObjectives.Where(static task => task.goalId == GildrunDealObjectives.ClearRows).OrderBy(static task => task.statValue).ToArray();
        var perLevel = byRows.Length / levels;
        var task = (KTRHolidayEventDealObjective)byRows[level * perLevel + KTRHolidayEventsManager.GetWeekIndexForDate(start) % perLevel].Clone();
        var number = 3 + level / 10;
        if (level > 0) (task.goalId, task.statSecondaryValue) = (GildrunDealObjectives.ClearRowsAndFindTokens, number);
        else (task.goalId, task.statValue) = (GildrunDealObjectives.FindTokens, number);
        return task;
    }

    void AttachTokensToCards()
    {
        if (Goal?.stats.OfType<KTRDealObjectiveStatFindTravelTokens>().FirstOrDefault() is { } stat) tokens.AttachTokensToCards(Goal, stat);
    }
}
