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
        var task = (KTRHolidayEventDealObjective)tasks.allDealObjectives[tasks.PlaceOf(Event!.GetEventStartTime() + ahead, level)].Clone();
        if (level % 2 == 0)
            (task.goalId, task.statValue, task.statSecondaryValue) = (GildrunDealObjectives.FindTokens, NumberOfTokens(level), KTRDealObjective.NoValue);
        return FindReplacement(task) ?? task;
    }

    static int NumberOfTokens(int level) => 3 + level / 10;

    void AttachTokensToCards()
    {
        if (Goal?.stats.OfType<KTRDealObjectiveStatFindTravelTokens>().FirstOrDefault() is { } stat) tokens.AttachTokensToCards(Goal, stat);
    }
}
