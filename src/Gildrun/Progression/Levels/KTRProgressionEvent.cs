/*
 * Follows one event of extra experience through its phases and shows one message for each phase.
 * TakeParameters reads the event and works out the phase from the server's date; AttemptToShow
 * then shows the message if it is still due. The set dueMessages connects them: a new event id
 * makes the three phases due, and showing one removes it. Saved data should be loaded before the
 * parameters are taken, since the stored id decides whether an event is new.
 */
using System.Globalization;
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Services;
using Gildrun.Ui;
using Gildrun.Ui.Kit;
using static Gildrun.Progression.KTRProgressionEventStatus;

namespace Gildrun.Progression;

/// <summary>Announces days of more experience: once before they begin, once while they last, and once on the last of them.</summary>
public sealed class KTRProgressionEvent : KTRISaveable
{
    const string CURRENT_PROGRESSION_EVENT_ID = "CurrentProgressionEventID";
    const string SHOW_EVENT_MESSAGE_PREFIX = "ShowEventMessage_";

    /// <summary>
    /// Inactive is left out, so it is never due and has no message.
    /// </summary>
    static readonly KTRProgressionEventStatus[] phases = [Upcoming, Active, Ending];

    readonly HashSet<KTRProgressionEventStatus> dueMessages = [];
    string eventID = "";
    string title = "";
    DateTime startDate;
    float currentXPMultiplier = 1;
    int imageID;
    KTRProgressionEventStatus currentEventStatus = Inactive;

    /// <summary>Reads what event there is, if there is one.</summary>
    public void TakeParameters()
    {
        var parameters = KTRAdManager.instance;
        // Without an id the fields stay as they are; before any event was read that means
        // Inactive.
        if (parameters.GetAdParamString("PE_EventID", "") is not { Length: > 0 } id) return;

        // The same id again leaves the set alone, so messages already shown don't come back.
        if (id != eventID) dueMessages.UnionWith(phases);
        eventID = id;
        // The invariant culture reads 1.5 alike in every language. Text that is no number leaves
        // the multiplier unchanged, 1 at first.
        if (float.TryParse(parameters.GetAdParamString("PE_XPMultiplier", ""), CultureInfo.InvariantCulture, out var multiplier)) currentXPMultiplier = multiplier;
        imageID = parameters.GetAdParamInt("PE_ImageID", 1);
        startDate = KTRUtil.DateFromMonthDayYearString(parameters.GetAdParamString("PE_StartDate", ""));
        var endDate = KTRUtil.DateFromMonthDayYearString(parameters.GetAdParamString("PE_EndDate", ""));
        // With a start on the 10th, an end on the 12th and 1 day of warning, the 9th is Upcoming,
        // the 10th and 11th are Active, the 12th is Ending, and the days outside are Inactive.
        currentEventStatus = GetStatus(KTRServerTimeManager.instance.currentTime.Date, startDate, endDate, parameters.GetAdParamInt("PE_PriorDays", 1));
        title = currentEventStatus switch
        {
            Upcoming => parameters.GetAdParamString("PE_TitlePrior", ""),
            Active => parameters.GetAdParamString("PE_TitleDuring", ""),
            Ending => parameters.GetAdParamString("PE_TitleEnding", ""),
            _ => "",
        };
    }

    /// <summary>Says what is due; false when that was said before.</summary>
    public bool AttemptToShow()
    {
        // Remove tests and marks in one step. As Inactive is never in the set, the last case of
        // the switch below can only be Ending.
        if (!dueMessages.Remove(currentEventStatus)) return false;

        KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, currentEventStatus switch
        {
            Upcoming => "XpEventPromptIntro",
            Active => "XpEventPromptActive",
            _ => "XpEventPromptEnding",
        });
        // The switch on imageID binds tighter than the plus before it, so it picks just the end of
        // the picture's name; numbers other than 1 and 2 get the third picture.
        KTRUIManager.instance.CreateMessageBox()
            .SetTitle(title)
            .SetMainText(GetEventMessageMainText())
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_" + imageID switch { 1 => "DCC_2x_xp_Royal", 2 => "Feature_Progression", _ => "DCC_2x_xp_Catch_Up" })
            .SetButton1(LocKey.KTR.OK, style: ButtonStyle.Blue)
            .Show();
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetString(CURRENT_PROGRESSION_EVENT_ID, eventID);
        // The name of the phase is part of the key, as in ShowEventMessage_Active.
        foreach (var phase in phases) writer.SetBool(SHOW_EVENT_MESSAGE_PREFIX + phase, dueMessages.Contains(phase));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        eventID = reader.GetString(CURRENT_PROGRESSION_EVENT_ID, null) ?? "";
        dueMessages.Clear();
        // A missing mark counts as not due, so nothing is shown until a new id arrives.
        dueMessages.UnionWith(phases.Where(phase => reader.GetBool(SHOW_EVENT_MESSAGE_PREFIX + phase, false)));
    }

    // Dates that can't be read are the first of all.
    static KTRProgressionEventStatus GetStatus(DateTime today, DateTime start, DateTime end, int daysOfWarning) =>
        start == default || end == default ? Inactive
        : today < start ? (start - today).Days <= daysOfWarning ? Upcoming : Inactive
        : today < end ? Active
        : today == end ? Ending
        : Inactive;

    /// <summary>
    /// The first sentence names the multiplier, and the second depends on the phase; only the one
    /// for Upcoming needs the start date.
    /// </summary>
    string GetEventMessageMainText() => KTRLocalization.Get(LocKey.KTR.PROGRESSION_EVENT_MESSAGE, currentXPMultiplier) + currentEventStatus switch
    {
        Upcoming => KTRLocalization.Get(LocKey.KTR.PROGRESSION_EVENT_MESSAGE_START_SOON, startDate.ToString("M", KTRLocalization.currentCulture)),
        Active => KTRLocalization.Get(LocKey.KTR.PROGRESSION_EVENT_MESSAGE_START_NOW),
        _ => KTRLocalization.Get(LocKey.KTR.PROGRESSION_EVENT_MESSAGE_ENDING_SOON),
    };
}
