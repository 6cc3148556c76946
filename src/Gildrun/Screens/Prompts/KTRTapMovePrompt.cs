/*
 * Counts deals and tapped moves while the state is Tracking, and shows one message when enough
 * games have passed with few taps. StartTrackingIfNeeded decides at each start whether to count,
 * the two Track methods feed the counters, and ShouldShow reads them. Done ends both the counting
 * and the message.
 */
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;

namespace Gildrun.Screens;

/// <summary>Tells players who drag every card that a click is enough.</summary>
public sealed class KTRTapMovePrompt : Prompt
{
    enum PromptState { Start = 0, Tracking = 1, Done = 2 }

    const int DEFAULT_MINIMUM_GAMES_DEALT = 3;
    const int DEFAULT_MAXIMUM_TAP_MOVES = 10;

    PromptState promptStatus;
    int gamesDealt, draggableCardsTapped;

    public bool isTrackingStats => promptStatus == PromptState.Tracking;

    static KTRTapToMoveOption Option => KTRUserSettings.Current.tapToMoveOption;

    /// <summary>At each start.</summary>
    public void StartTrackingIfNeeded()
    {
        // An option that is no longer Auto ends a count already running; the next line then leaves
        // the finished state alone.
        if (isTrackingStats && Option != KTRTapToMoveOption.Auto) Complete();
        if (promptStatus != PromptState.Start) return;

        promptStatus = Option == KTRTapToMoveOption.Off ? PromptState.Done : PromptState.Tracking;
        gamesDealt = draggableCardsTapped = 0;
    }

    public void TrackGameDealt()
    {
        if (isTrackingStats) gamesDealt++;
    }

    /// <summary>Players who click need not be told.</summary>
    public void TrackTapMove()
    {
        // The tenth tapped move ends the tracking, and taps outside it are not counted.
        if (isTrackingStats && ++draggableCardsTapped >= DEFAULT_MAXIMUM_TAP_MOVES) Complete();
    }

    public void Complete() => promptStatus = PromptState.Done;

    public override bool ShouldShow()
    {
        if (Option == KTRTapToMoveOption.Off) Complete();
        // Three deals are not yet enough; the fourth makes it due.
        return isTrackingStats && gamesDealt > DEFAULT_MINIMUM_GAMES_DEALT;
    }

    public override void Show()
    {
        Complete();
        UIManager.instance.CreateMessageBox()
            .SetTitle(LocKey.KTR.TAP_MOVE_PROMPT_TITLE)
            .SetMainText(LocKey.KTR.TAP_MOVE_PROMPT_MESSAGE)
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_Weird_Jack_")
            .SetButton2(LocKey.KTR.AWESOME)
            .Show();
        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.TreasureData, KTRAnalyticsKeys.TAP_MOVE_PROMPT_SHOWN);
    }

    protected override void KeepMyData(KeptValues kept)
    {
        promptStatus = kept.Keep("TapMovePrompt_State", promptStatus);
        // The state comes first because this check needs the value just loaded. Outside Tracking
        // the counters mean nothing, and StartTrackingIfNeeded sets them to zero.
        if (!isTrackingStats) return;

        gamesDealt = kept.Keep("TapMovePrompt_GamesDealt", gamesDealt);
        draggableCardsTapped = kept.Keep("TapMovePrompt_DraggableCardsTapped", draggableCardsTapped);
    }
}
