/*
 * Counts the wins of a day and turns each won game into experience. AddExpForGameWon collects the
 * base amount, the bonus for the count and the one for a daily crown in one result, then hands the
 * total to AddExpToPlayer. The count and the time of the day's first win are stored through
 * KeepWinsOfTheDay.
 */
using Gildrun.CardGame;
using Gildrun.Core;
using Gildrun.Daily;

namespace Gildrun.Progression;

// What a won game brings. The first, the fifth and the tenth win of a day bring more.
public partial class KTRProgressionManager
{
    const uint DAILY_CHALLENGE_CROWN_BONUS_XP = 25;

    DateTime lastFirstWinOfTheDayTime;

    public int numWinsForCurrentDay { get; private set; }

    /// <summary>To be called once for each won game.</summary>
    public KTRGameWonExpResult AddExpForGameWon(KTRDailyChallengeResults daily = default)
    {
        var result = new KTRGameWonExpResult(GetExpEarnedOnGameWon());
        // Has to come before the bonuses, which are chosen by a count that already includes this
        // win.
        UpdateNumberOfWinsToday();
        AddBonusExpForGameWon(result);
        if (daily.DidEarnCrown()) result.AddBonus(KTRGameWonExpResult.BonusType.None, DAILY_CHALLENGE_CROWN_BONUS_XP);
        // One call with the whole sum queues one delta, however many bonuses there are.
        AddExpToPlayer(result.GetTotalExpApplied(), doQueueDelta: true, allowUpdateNewTitleList: true);
        return result;
    }

    /// <summary>Without any bonus.</summary>
    public uint GetExpEarnedOnGameWon() => levelData.expEarnedOnGameWon;

    protected virtual void AddBonusExpForGameWon(KTRGameWonExpResult result)
    {
        var bonus = numWinsForCurrentDay switch
        {
            1 => KTRGameWonExpResult.BonusType.FirstWinOfTheDay,
            5 => KTRGameWonExpResult.BonusType.FifthWinOfTheDay,
            10 => KTRGameWonExpResult.BonusType.TenthWinOfTheDay,
            _ => KTRGameWonExpResult.BonusType.None,
        };
        if (bonus != KTRGameWonExpResult.BonusType.None) result.AddBonus(bonus, levelData.GetNthWinOfTheDayBonusXp(bonus));
    }

    // The clock may have been ahead at the last one.
    bool QualifiesForFirstWinOfTheDay() => KTRDateTime.Today != lastFirstWinOfTheDayTime.Date;

    void UpdateNumberOfWinsToday()
    {
        // Only a day's first win stores the time. After four wins on one day, the next day's win
        // sets the count to 0 and the line below makes it 1.
        if (QualifiesForFirstWinOfTheDay()) (numWinsForCurrentDay, lastFirstWinOfTheDayTime) = (0, KTRDateTime.Now);
        numWinsForCurrentDay++;
    }

    /// <summary>
    /// Serves loading and saving alike, as KeptValues wraps either a reader or a writer; both
    /// directions thus share the same keys.
    /// </summary>
    void KeepWinsOfTheDay(KeptValues kept)
    {
        lastFirstWinOfTheDayTime = kept.Keep("LastFirstWinOfTheDayTime", lastFirstWinOfTheDayTime);
        numWinsForCurrentDay = kept.Keep("numWinsForCurrentDay", numWinsForCurrentDay);
    }
}
