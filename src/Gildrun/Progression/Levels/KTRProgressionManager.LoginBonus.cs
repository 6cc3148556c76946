/*
 * Gives experience once a calendar day and counts the days in a row, which set the amount. The
 * date and the count are kept together.
 */
using Gildrun.Core;

namespace Gildrun.Progression;

// Experience for coming back day after day.
public partial class KTRProgressionManager
{
    DateTime lastDateLoginBonusAwarded;
    int numConsecutiveDaysLoggedIn;

    public KTRDailyLoginBonusData dailyLoginBonuses = GildrunLevels.LoginBonuses;

    /// <summary>
    /// Midnight counts, not 24 hours: from 23:50 to 0:10 is one day.
    /// </summary>
    int DaysSinceLoginBonus => (KTRDateTime.Today - lastDateLoginBonusAwarded.Date).Days;

    public bool DoesUserHaveLoginBonusAvailable() => DaysSinceLoginBonus != 0;
    public int GetNumConsecutiveDaysLoggedIn() => numConsecutiveDaysLoggedIn;

    /// <summary>Null when the player has had it today.</summary>
    public KTRProgressionDelta? AwardLoginBonusIfAvailable()
    {
        if (!DoesUserHaveLoginBonusAvailable()) return null;

        // This must come before the date is renewed, as the property reads it. After 3 days in a
        // row, the next day makes 4 and brings 50; a longer gap starts again at 1 with 20.
        if (DaysSinceLoginBonus != 1) numConsecutiveDaysLoggedIn = 0;
        numConsecutiveDaysLoggedIn++;
        lastDateLoginBonusAwarded = KTRDateTime.Now;
        var bonus = dailyLoginBonuses.GetBonusExperienceForDaysLoggedIn(numConsecutiveDaysLoggedIn);
        return AddExpToPlayer(bonus, doQueueDelta: true, allowUpdateNewTitleList: true);
    }

    void KeepLoginBonus(KeptValues kept)
    {
        lastDateLoginBonusAwarded = kept.Keep("Progression_LastLoginDate", lastDateLoginBonusAwarded);
        numConsecutiveDaysLoggedIn = kept.Keep("Progression_ConsecutiveDays", numConsecutiveDaysLoggedIn);
    }
}
