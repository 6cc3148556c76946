using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;

namespace Gildrun.Events;

// Points are counted first, and fly then.
public abstract partial class KTRBrainTrainingEventsManager
{
    const int cardPointEarnedPerAward = 1;

    // Deals between two invitations to the other game.
    const int numDealsBetweenPlayMiniGameToast = 2;

    const float playfieldButtonResetDelay = 1;

    KTRBrainTrainingPointsController? pointsController;
    int numDealsUntilNextToastShown;

    // On their way into the event's button.
    int flyingCardPoints;

    /// <summary>How many points the deal on the table has brought.</summary>
    public int cardPointsCollectedInCurrentDeal { get; protected set; }

    KTRBrainTrainingPointsController Points => pointsController.OrNull() ?? (pointsController = Object.Add<KTRBrainTrainingPointsController>());

    public virtual void OnRowCleared(int cleared, Vector2 place) { }

    /// <summary>False when there is no room for more of them.</summary>
    public bool AttemptToAwardCardPoint()
    {
        if (activeEvent is not { } days || !days.IsEventInProgress() || Award(days, days.cardGame, cardPointEarnedPerAward) == 0) return false;

        days.MarkEventAttempted();
        return true;
    }

    /// <summary>False when no event is on.</summary>
    public bool AttemptToAwardMiniGamePoints(int numPoints)
    {
        if (activeEvent is not { } days || !days.IsEventInProgress()) return false;

        Award(days, days.miniGame, numPoints);
        return true;
    }

    /// <summary>The event's button stays for them, also when they have won the deal.</summary>
    public bool IsAnimatingBrainTrainingCardPoints() => flyingCardPoints > 0;

    /// <summary>Lets a point of the deal fly into the event's button. One for which there was no room invites to the other game.</summary>
    /// <param name="place">On the table.</param>
    protected void AnimateCardPointAwarded(Vector2 place, bool isAwarded)
    {
        if (Hud.GetEventsPlayfieldButton() is not { } button) return;

        var sounds = KTRCoreAudioHooks.instance.cardGameCelebrationPoints;
        var sound = isAwarded ? sounds.GetIndexOrDefault(Math.Clamp(cardPointsCollectedInCurrentDeal - 1, 0, sounds.Length - 1)) : null;
        flyingCardPoints++;
        Hud.BringEventsPlayfieldButtonToFront();
        Points.Fly(Hud.ToCanvas(place), button, isAwarded, sound, done: () =>
        {
            // Where it only stayed for them, the player must see the last one land.
            if (Logic.IsDoingWinningSequence()) KTRTimerManager.instance.StartCountdownTimer(playfieldButtonResetDelay, _ => ReleaseButton());
            else ReleaseButton();
            if (!isAwarded) ShowPlayfieldButtonToast();
        });
    }

    void ReleaseButton()
    {
        if (--flyingCardPoints == 0) Hud.SendEventsPlayfieldButtonToBack();
    }

    /// <summary>Lets a point of the mini game fly to where it counts them.</summary>
    /// <param name="place">From the middle of the canvas.</param>
    protected void AnimateMemoryPointAwarded(Vector2 place, Picture target, Action done)
    {
        if (KTRUserSettings.Current.isReducedAnimationsEnabled) done();
        else Points.Fly(place, target.Rect, isAwarded: true, GetMiniGame().GetBrainPointAnimationEndedSound(), done);
    }

    /// <summary>A deal that brings points lies on the table.</summary>
    public virtual void OnEventGameDealt() => numDealsUntilNextToastShown = Math.Max(0, numDealsUntilNextToastShown - 1);

    /// <summary>Such a deal has ended, or makes room for another one.</summary>
    public virtual void OnEventDealReset() { }

    public void OnGameDealt()
    {
        OnEventDealReset();
        if (IsPlayingEventDeal()) OnEventGameDealt();
    }

    public void AddToResults(KTRResultsController results)
    {
        if (!IsPlayingEventDeal()) return;

        KTRCoreAudioHooks.instance.brainTrainingResultsScreenPopupSound.Play();
        results.AttachCustomContent(KTRResultsElements.ModularContentSection.Stats, KTRResultsElements.ModularContentPlacement.After, [BrainTrainingResultsElement.Any]);
    }

    /// <summary>Invites to the other game when deals bring no more points.</summary>
    internal void ShowPlayfieldButtonToast()
    {
        if (numDealsUntilNextToastShown > 0 || !ToastStillValid()) return;

        numDealsUntilNextToastShown = numDealsBetweenPlayMiniGameToast;
        ShowNotice(KTRLocalization.Get(LocKey.KTR.BRAIN_TRAINING_EVENT_PLAY_MINIGAME_TO_PROGRESS, activeEvent!.eventDefinition!.eventPageNewMiniGameButtonText.Get()),
            ToastStillValid, static () => KTRCoreAudioHooks.instance.bannerAppearingSound.Play());
    }

    bool ToastStillValid() => activeEvent is { } days && !days.IsEventCompleted() && days.HasCollectedAll(days.cardGame);

    int Award(KTRBrainTrainingEventInstance days, BrainTrainingPoints points, int count)
    {
        var taken = days.AddPoints(points, count);
        if (days.AttemptToProgressToNextTier()) HandleBadgeEarned(days);
        Game.SaveSoon();
        return taken;
    }

    void HandleBadgeEarned(KTRBrainTrainingEventInstance days)
    {
        numDealsUntilNextToastShown = 0;
        KTREventsHubManager.instance.LogRewardEarnedAnalytics();
        if (!days.IsEventCompleted()) return;

        OnEventDealReset();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, "CompletedPassiveEvent");
        HandleEventCompleted();
    }
}
