using Gildrun.Ads;
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Expedition;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui.Kit;

namespace Gildrun.Events;

/// <summary>
/// Lets any deal of the player's own choice bring something for the event's board, and leads from the table there and back. An event
/// derives its manager from this and adds what its wins bring, its board and its texts.
/// </summary>
public abstract partial class BoardEventManager<TManager, TEventInstance, TDefinition, TArchive>
    : KTREventManagerBase<TManager, TEventInstance, TDefinition, TArchive>, IBoardEvent
    where TManager : BoardEventManager<TManager, TEventInstance, TDefinition, TArchive>
    where TEventInstance : class, IBoardEventInstance
    where TDefinition : class, KTRIEventDefinition
    where TArchive : KTREventArchive<TEventInstance>
{
    const float NoticeDuration = 4;

    protected static KTRGameManagerBase Game => KTRGameManagerBase.instance;

    public abstract bool HasViewedBoard { get; }

    public override bool ShouldHidePlayfieldButton() => IsEventViewDisplayed();

    /// <summary>Any deal of the player's own choice counts, as long as there is something left to do on the board.</summary>
    public override bool IsPlayingEventDeal() => IsEventInProgress() && Logic.currDeal is { isExpeditionDeal: false } deal && deal.type is
        KTRDealBase.Type.Random or KTRDealBase.Type.Winning or KTRDealBase.Type.Daily or KTRDealBase.Type.Tutorial or KTRDealBase.Type.Numbered;

    /// <summary>Whether the table has a game that brings something.</summary>
    public bool HasDealToContinue() => IsPlayingEventDeal() && Logic.IsGameInProgress();

    public override void DoFirstUpdate()
    {
        Game.firebaseRemoteConfig.RunImmediateAndOnValuesActivated(_ => UpdateDataWithFirebaseRemoteConfigValues());
        base.DoFirstUpdate();
        CheckEventsStatus();
    }

    /// <summary>For another player: the board begins anew.</summary>
    public virtual void ResetPlayerAccountData()
    {
        using var nothing = new KTRDictionaryStorage();
        LoadMyData(nothing);
        // What the player has elsewhere is for the present board, too.
        CheckEventsStatus();
    }

    public void SetBadgeNumberOffset(int offset)
    {
        activeEvent?.badgeNumberOffset = offset;
        KTREventsHubManager.instance.RefreshPlayfieldButtonBadge();
    }

    /// <summary>At the start, and whenever a server has sent new values.</summary>
    protected abstract void UpdateDataWithFirebaseRemoteConfigValues();

    protected virtual KTRAudioHook PlayButtonSound => KTRCoreAudioHooks.instance.sagaMapPlayButton;

    /// <summary>Leaves the board; does nothing when it isn't open.</summary>
    public abstract void DismissBoard(bool showEventsHub);

    /// <summary>From the board back to the game on the table, or to another one.</summary>
    public void PlayNextDeal()
    {
        PlayButtonSound.Play();
        var isCompleted = !IsEventInProgress();
        DismissBoard(showEventsHub: isCompleted);
        if (isCompleted || HasDealToContinue()) return;

        if (IsPlayingEventDeal()) Logic.DealNextGame();
        else ExpeditionManager.instance.AttemptForfeitWarningBeforeAction(Logic.DealNewWinningGame);
    }

    protected override void HandleEventExpired(TEventInstance instance)
    {
        DismissBoard(showEventsHub: true);
        base.HandleEventExpired(instance);
    }

    /// <summary>Gives more for a short break. False when none can be shown.</summary>
    /// <param name="refused">After the player has been told why.</param>
    protected static bool AwardForBreak(KTRRewardedAdEventParams report, Action award, Action refused) => KTRAdManager.instance.DisplayRewardedVideo(
        argOnAdRewarded: award,
        argOnAdSkipped: () => KTRAdManager.instance.ShowNoSkippingAdMessage(refused),
        argOnNoAdShown: () => KTRAdManager.instance.ShowAdNotAvailableMessage(refused),
        adEventParams: report);

    /// <summary>A notice that grows out of the event's button and leads where that leads.</summary>
    /// <param name="isValid">Others may keep it waiting until the deal is over.</param>
    protected static void ShowNotice(Wording text, Func<bool> isValid, Action shown) =>
        UIManager.instance.toastManager.EnqueueToast(Ui.KTRToastManager.ToastType.EventPlayfieldButton, new(text.Text, NoticeDuration)
        {
            growsFrom = UIManager.instance.GetPlaceOfEventNotices,
            IsStillValid = isValid,
            tappedCB = static () => KTREventsHubManager.instance.HandlePlayfieldButtonPressed(),
            showingCB = shown,
        });
}
