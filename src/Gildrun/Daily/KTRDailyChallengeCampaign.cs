/*
 * Reads a catch-up campaign from the server's parameters, works out where it stands today, and
 * tells the player once for each status. Read sets the dates, texts and number of months;
 * GetStatus turns a date into a status, on which both availableMonths and
 * AttemptToShowCampaignMessage depend. Only the campaign's ID and the flags of messages still to
 * be shown are saved, so the rest is unknown until Read has run. LoadMyData should come before
 * Read, which compares the server's ID with the kept one.
 */
using Gildrun.Ads;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Screens;
using Gildrun.Services;
using static Gildrun.Daily.KTRDailyChallengeCampaignStatus;

namespace Gildrun.Daily;

/// <summary>Some days on which the calendar opens more months, so that players can catch up. It is told before, at its start and at its end.</summary>
public sealed class KTRDailyChallengeCampaign : KTRISaveable
{
    const int UsualMonths = 2;

    // By status; each is shown once in a campaign.
    readonly bool[] showsMessage = new bool[(int)Inactive];
    /// <summary>
    /// Indexed by status like the flags above. Inactive lies beyond the end of both, so it must be
    /// ruled out before either is used.
    /// </summary>
    readonly string[] titles = ["", "", ""];

    string campaignID = "";
    DateTime startDate, endDate;
    int startDateWarning = 1, months = UsualMonths, imageID = 1;

    /// <summary>How many months the calendar shows now.</summary>
    public int availableMonths => CampaignIsRunning() ? months : UsualMonths;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;
    static DateTime Today => Days.now.Date;

    /// <summary>Reads what the server wants. To be called when its parameters are there.</summary>
    public void Read()
    {
        var server = KTRAdManager.instance;
        var id = server.GetAdParamString("DCC_EventID", "");
        // Only a new ID makes the messages due again. An empty one leaves the kept ID alone, so a
        // campaign that vanishes and returns does not repeat itself.
        if (id != "" && id != campaignID)
        {
            campaignID = id;
            Array.Fill(showsMessage, true);
        }
        // Without an ID the start stays at the zero date, which GetStatus takes as Inactive
        // whatever the end date says.
        startDate = id == "" ? default : KTRUtil.DateFromMonthDayYearString(server.GetAdParamString("DCC_StartDate", ""));
        endDate = KTRUtil.DateFromMonthDayYearString(server.GetAdParamString("DCC_EndDate", ""));
        startDateWarning = server.GetAdParamInt("DCC_PriorDays", startDateWarning);
        titles[(int)Upcoming] = server.GetAdParamString("DCC_TitlePrior", "");
        titles[(int)Active] = server.GetAdParamString("DCC_TitleDuring", "");
        titles[(int)Ending] = server.GetAdParamString("DCC_TitleEnding", "");
        imageID = server.GetAdParamInt("DCC_ImageID", 1);
        // A campaign can add months but never take away the usual two.
        months = Math.Max(UsualMonths, server.GetAdParamInt("DCC_NumberOfMonthsAvailable", months));
    }

    /// <summary>
    /// Expects a date without a time, or the last day would already count as past. With a start on
    /// 10 March, an end on 20 March and 3 days of warning, 7 to 9 March are Upcoming, 10 to 19
    /// Active, 20 Ending, and other days Inactive.
    /// </summary>
    public KTRDailyChallengeCampaignStatus GetStatus(DateTime date) =>
        startDate == default || endDate == default || date > endDate || date < startDate.AddDays(-startDateWarning) ? Inactive
        : date < startDate ? Upcoming
        : date < endDate ? Active
        : Ending;

    /// <summary>Nobody gets more months by putting the clock forward.</summary>
    public bool CampaignIsRunning() => KTRServerTimeManager.instance.lastRequestSucceeded && GetStatus(Today) is Active or Ending;

    /// <summary>Once for each status, to players for whom there is something to catch up with.</summary>
    public bool AttemptToShowCampaignMessage()
    {
        var status = GetStatus(Today);
        if (status == Inactive || !showsMessage[(int)status] || !HasMissedCrowns()) return false;

        ShowCampaignMessage(status);
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => Keep(new(writer));
    public void LoadMyData(KTRIStorageReader reader) => Keep(new(reader));

    /// <summary>
    /// Saving and loading share this path, so both use the same keys. The names of the statuses are
    /// part of them: renaming one loses its kept flag.
    /// </summary>
    void Keep(KeptValues kept)
    {
        campaignID = kept.Keep("CurrentDailyChallengeCampaignID", campaignID);
        for (var status = Upcoming; status < Inactive; status++)
            showsMessage[(int)status] = kept.Keep($"ShowCampaignMessage_{status}", showsMessage[(int)status]);
    }

    bool HasMissedCrowns()
    {
        // Leaves out the current month, which is still being played. It counts the campaign's
        // months even before they open: with 4, the three months before this one are checked, and
        // one without gold is enough.
        for (var back = 1; back < months; back++)
            if (Days.archives.GetCurrentTrophyForMonth(Today.AddMonths(-back)) != KTRDailyChallengeTrophyType.Gold) return true;
        return false;
    }

    void ShowCampaignMessage(KTRDailyChallengeCampaignStatus status)
    {
        // Cleared before the box is built, so the message counts as shown whichever button is
        // pressed.
        showsMessage[(int)status] = false;
        var reported = status switch
        {
            Upcoming => "DCCampaignPromptIntro",
            Active => "DCCampaignPromptActive",
            _ => "DCCampaignPromptEnding",
        };
        Report(reported);
        var box = UIManager.instance.CreateMessageBox()
            .SetTitle(titles[(int)status])
            .SetMainText(GetCampaignMessageMainText(status))
            .SetImage("Message Box Images/Img_Popup_Icon_MessageBox_DCC_" + imageID switch { 1 => "Royal", 2 => "Winter", _ => "Catch_Up" });
        // Before the start the extra months are still closed, so there is only OK and nothing to
        // play.
        if (status == Upcoming) box.SetButton2(LocKey.KTR.OK);
        else box.SetButton1(LocKey.KTR.OK).SetButton2(LocKey.KTR.PLAY_NOW, Play);
        box.Show();

        void Play()
        {
            Report(reported + "_Play");
            UIManager.instance.ShowCalendarOrDealDailyChallenge();
        }
    }

    /// <summary>
    /// The number told is what comes on top of the usual two: 4 months give 2 and the plural text,
    /// 3 give the singular.
    /// </summary>
    string GetCampaignMessageMainText(KTRDailyChallengeCampaignStatus status) =>
        (months - UsualMonths > 1
            ? KTRLocalization.Get(LocKey.KTR.EXTRA_DAILY_CHALLENGES_MESSAGE_PLURAL, months - UsualMonths)
            : KTRLocalization.Get(LocKey.KTR.EXTRA_DAILY_CHALLENGES_MESSAGE_SINGULAR))
        + status switch
        {
            Upcoming => KTRLocalization.Get(
                LocKey.KTR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_SOON, startDate.ToString("M", KTRLocalization.currentCulture)),
            Active => KTRLocalization.Get(LocKey.KTR.EXTRA_DAILY_CHALLENGES_MESSAGE_START_NOW),
            _ => KTRLocalization.Get(LocKey.KTR.EXTRA_DAILY_CHALLENGES_MESSAGE_ENDING_SOON),
        };

    static void Report(string name) => KTRAnalyticsManager.instance.LogEvent(AnalyticsServices.FlurryAndTD, name);
}
