/*
 * Moves the leaderboard panel between the deals of single days. An arrow leads to GoToDay, which
 * checks that the day may be viewed, and on to RefreshWithDailyChallengeForDate, which shows the
 * deal in play at once or asks for another and leaves the boards empty until it comes. Both ways
 * end in PopulateWithWinningDeal, which calls ShowDay.
 */
using Gildrun.CardGame;
using Gildrun.Daily;
using Gildrun.Game;
using Gildrun.Screens;
using Gildrun.Services;
using Gildrun.Ui;

namespace Gildrun.Progression;

// From the deal of one day to that of another.
public sealed partial class KTRLeaderboardController
{
    int leaderboardsChangeCount;

    // Also while its deal is awaited.
    DateTime shownDay;

    static KTRDailyChallengesManager Days => KTRDailyChallengesManager.instance;

    void ShowDay(Deal deal)
    {
        shownDay = deal.date;
        var isDaily = deal.type == KTRDealBase.Type.Daily;
        ForEachLayout(board =>
        {
            board.subHeaderLabel.Text = UIManager.GetLeaderboardSubHeader(deal);
            board.previousLeaderboardButton.Object.Active = board.nextLeaderboardButton.Object.Active = isDaily;
            if (isDaily) ShowWaysOn(board);
        });
    }

    void ShowWaysOn(KTRLeaderboardElements board)
    {
        // GoToDay asks the same question, so the look of an arrow matches what a click on it does.
        board.previousLeaderboardButton.showDisabled = !Days.CanViewLeaderboardForChallenge(shownDay.AddDays(-1), Days.now);
        board.nextLeaderboardButton.showDisabled = !Days.CanViewLeaderboardForChallenge(shownDay.AddDays(1), Days.now);
    }

    void GoToDay(int step)
    {
        var day = shownDay.AddDays(step);
        if (!Days.CanViewLeaderboardForChallenge(day, Days.now))
        {
            ExplainClosedDay(step < 0 ? LocKey.KTR.DAILY_CHALLENGE_NO_PAST_MONTH : LocKey.KTR.DAILY_CHALLENGE_LEADERBOARD_FUTURE_DAY);
            return;
        }
        leaderboardsChangeCount++;
        RefreshWithDailyChallengeForDate(day);
    }

    void RefreshWithDailyChallengeForDate(DateTime day)
    {
        var isCurrent = Logic.currDeal is { type: KTRDealBase.Type.Daily } current && current.date == day;
        // Done before currentDeal can become null, since a click on this button passes the deal on
        // as one that is there.
        ShowSMHTWButton(isCurrent);
        if (isCurrent)
        {
            PopulateWithWinningDeal(Logic.currDeal!);
            return;
        }
        (shownDay, currentDeal) = (day, null);
        ForEachLayout(board =>
        {
            board.subHeaderLabel.Text = UIManager.GetLeaderboardSubHeaderForDailyChallengeDate(day);
            ShowWaysOn(board);
        });
        // With currentDeal null this empties the rows but keeps the chosen tab.
        ShowLeaderboardWithIndex(selectedLeaderboardIndex);
        Days.GetChallengeForDay(day, UIManager.instance.WaitFor<Deal?>(deal =>
        {
            // The player may have gone on.
            if (!this.Exists() || day != shownDay) return;

            // Without a deal the boards stay empty, but shownDay is already set, so the arrows go
            // on from this day.
            if (deal is null) UIManager.instance.ShowNetworkNotAvailableMessageBox();
            else PopulateWithWinningDeal(deal);
        }));
    }

    static void ExplainClosedDay(LocKey.KTR reason) => UIManager.instance.CreateMessageBox()
        .SetTitle(LocKey.KTR.LEADERBOARD)
        .SetImage(MessageBoxImages.Leaderboard)
        .SetMainText(reason)
        .SetButton2(LocKey.KTR.OK)
        .Show();
}
