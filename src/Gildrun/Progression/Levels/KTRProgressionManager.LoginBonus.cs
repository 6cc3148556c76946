using Gildrun.Core;

namespace Gildrun.Progression;

// Experience for coming back day after day.
public partial class KTRProgressionManager
{
    const string LastLoginKey = "Progression_LastLoginDate";
    const string ConsecutiveDaysKey = "Progression_ConsecutiveDays";

    DateTime lastDateLoginBonusAwarded;
    int numConsecutiveDaysLoggedIn;

    public KTRDailyLoginBonusData dailyLoginBonuses = GildrunLevels.LoginBonuses;

    int DaysSinceLoginBonus => (KTRDateTime.Today - lastDateLoginBonusAwarded.Date).Days;

    public bool DoesUserHaveLoginBonusAvailable() => DaysSinceLoginBonus != 0;
    public int GetNumConsecutiveDaysLoggedIn() => numConsecutiveDaysLoggedIn;

    /// <summary>Null when the player has had it today.</summary>
    public KTRProgressionDelta? AwardLoginBonusIfAvailable()
    {
        if (!DoesUserHaveLoginBonusAvailable()) return null;

        if (DaysSinceLoginBonus != 1) numConsecutiveDaysLoggedIn = 0;
        numConsecutiveDaysLoggedIn++;
        lastDateLoginBonusAwarded = KTRDateTime.Now;
        var bonus = dailyLoginBonuses.GetBonusExperienceForDaysLoggedIn(numConsecutiveDaysLoggedIn);
        return AddExpToPlayer(bonus, doQueueDelta: true, allowUpdateNewTitleList: true);
    }

    void LoadLoginBonus(KTRIStorageReader reader)
    {
        lastDateLoginBonusAwarded = reader.GetDateTime(LastLoginKey, DateTime.MinValue);
        numConsecutiveDaysLoggedIn = reader.GetInt(ConsecutiveDaysKey, 0);
    }

    void SaveLoginBonus(KTRIStorageWriter writer)
    {
        writer.SetDateTime(LastLoginKey, lastDateLoginBonusAwarded);
        writer.SetInt(ConsecutiveDaysKey, numConsecutiveDaysLoggedIn);
    }
}
