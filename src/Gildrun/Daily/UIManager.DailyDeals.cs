using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;

namespace Gildrun.Screens;

// The deals of the days, as far as they need no calendar.
public sealed partial class UIManager
{
    const float DAILY_CHALLENGE_TOAST_SHOW_DURATION = 3;
    const string DailyChallengePromptEntryPoint = "DailyChallengePrompt";

    KTRMessageBoxController? rvMessageBox;

    /// <summary>Deals today's, once it is known which day it is.</summary>
    public void DealCurrentDailyChallenge() => WaitForTime(isTimeKnown =>
    {
        if (isTimeKnown || Days.CacheContainsDate(Days.now)) Logic.DealDailyChallenge(Days.now);
        else ShowDailyChallengeNetworkNotAvailableMessageBox(Logic.DealNewRandomGame);
    });

    /// <summary>A message box has talked the player into it.</summary>
    public void PlayDailyChallengeFromPrompt()
    {
        SoftenCut();
        DismissAllViewsImmediately();
        Logic.SetLastKnownEntryPoint(DailyChallengePromptEntryPoint);
        DealCurrentDailyChallenge();
    }

    /// <summary>Offers a random deal instead.</summary>
    public void ShowDailyChallengeNetworkNotAvailableMessageBox(Action dealRandom) => CreateMessageBox()
        .SetMainText(LocKey.KTR.ERROR_DC_DEAL_NO_NET)
        .SetImage(MessageBoxImages.Warning)
        .SetButton1(LocKey.KTR.NO, style: ButtonStyle.Blue)
        .SetButton2(LocKey.KTR.YES, dealRandom, ButtonStyle.Blue)
        .Show();

    /// <summary>Offers a day to come, for a video, to players who have won all others.</summary>
    public void ShowDailyChallengeFutureDaysMessageBox(Action onClassicDealPressed, Action onFutureDealPressed)
    {
        rvMessageBox = CreateMessageBox()
            .SetTitle(LocKey.KTR.DAILY_CHALLENGE_RV_HEADER)
            .SetMainText(LocKey.KTR.DAILY_CHALLENGE_RV_BODY)
            .SetImage("Message Box Images/img_messagebox_icon_purple_crowns")
            .SetCancelAction(onClassicDealPressed)
            .SetButton1(LocKey.KTR.NAVIGATION_CLASSIC_HEADER, onClassicDealPressed, ButtonStyle.Blue)
            .SetButton2(LocKey.KTR.DAILY_CHALLENGE_RV_BUTTON_FUTURE, onFutureDealPressed)
            .SetButton2VideoMark()
            // The video may fail, and the offer stands.
            .SetDismissOnButton2Click(false);
        rvMessageBox.Show("DailyChallengeFutureDays");
    }

    public void CloseRVFutureDayPopUp()
    {
        if (rvMessageBox.Exists()) DismissMessageBox(rvMessageBox);
    }

    /// <summary>Says which day's deal is on the table.</summary>
    public void ShowDailyChallengeToast()
    {
        if (!Days.IsChallengeInProgress() || Logic.IsGameBeingReplayed()) return;

        var day = Logic.currDeal!.date;
        var date = KTRUtil.GetCultureAppropriateDateTimeString(day);
        var text = Logic.gameState == KTRGameLogic.State.Dealing
            ? KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_TOAST, date)
            : KTRLocalization.Get(LocKey.KTR.DAILY_CHALLENGE_RESUME_TOAST, date);
        toastManager.EnqueueToast(KTRToastManager.ToastType.DailyChallenge, new(text, DAILY_CHALLENGE_TOAST_SHOW_DURATION)
        {
            icon = ImageBanks.Toasts[ImageBanks.ToastImages.DailyChallenge], IsStillValid = () => Days.IsChallengeInProgress(day),
        });
    }

    /// <summary>Covers the screen until the server has said which day it is, or that can't be known.</summary>
    void WaitForTime(Action<bool> hear)
    {
        var answer = WaitFor(hear);
        KTRServerTimeManager.instance.PerformTimeDependentAction((_, isKnown) => answer(isKnown));
    }
}
