/*
 * Fills the large view of one month from the archives of the daily challenges. SetSelectedMonth
 * reads the trophy and the crowns once and passes both to DescribeNext, so picture, count and hint
 * agree with each other.
 */
using Gildrun.Services;

namespace Gildrun.Daily;

/// <summary>Shows the chosen month of the trophy room large, and what is missing for its next trophy.</summary>
public sealed class KTRSelectedTrophyOverview : Component
{
    public KTRTrophyMonthView trophyMonthView = null!;

    /// <summary>Behind a trophy that was won.</summary>
    public Picture rays = null!;
    public Label monthYearText = null!, solvedText = null!, numberUntilNextText = null!;

    public void SetSelectedMonth(DateTime month)
    {
        var archives = KTRDailyChallengesManager.instance.archives;
        // All crowns count here, not just the jeweled ones.
        var (trophy, solved) = (archives.GetCurrentTrophyForMonth(month), archives.GetNumEarnedCrownsForMonth(month, jeweledOnly: false));
        trophyMonthView.LoadTrophy(month.Month, trophy, withWreath: true, isDisabled: false);
        rays.Object.Active = trophy != KTRDailyChallengeTrophyType.None;
        monthYearText.Text = KTRLocalization.Get(
            LocKey.KTR.TROPHY_OVERVIEW_DATE_FORMAT, KTRLocalization.GetMonthName(month.Month, titleCase: true), month.Year);
        solvedText.Text = KTRLocalization.Get(LocKey.KTR.TROPHY_OVERVIEW_SOLVED_TEXT_FORMAT, solved, archives.GetMaxNumCrownsForMonth(month));
        numberUntilNextText.Text = DescribeNext(archives, month, trophy, solved);
    }

    // A month that is over can't earn any more.
    static string DescribeNext(KTRDailyChallengesArchives archives, DateTime month, KTRDailyChallengeTrophyType trophy, int solved)
    {
        // For a month that can't be viewed the line names only a missing trophy; one that was won
        // is already in the picture, so the text is empty.
        if (!KTRDailyChallengesManager.instance.CanViewMonth(month, KTRDailyChallengesManager.instance.now))
            return trophy == KTRDailyChallengeTrophyType.None ? KTRLocalization.Get(LocKey.KTR.NO_TROPHY) : "";
        // None means that no higher trophy is left; any other value goes on as next.
        if (archives.GetNextTrophyForMonth(month) is not (not KTRDailyChallengeTrophyType.None and var next)) return "";

        // If the next trophy needs 20 crowns and 13 are earned, it asks for 7.
        return KTRLocalization.Get(LocKey.KTR.TROPHY_OVERVIEW_UNTIL_NEXT_TROPHY_FORMAT,
            archives.GetNumCrownsNeededForTrophy(next, month) - solved, KTRTrophyMonthView.GetNameForTrophyType(next));
    }
}
