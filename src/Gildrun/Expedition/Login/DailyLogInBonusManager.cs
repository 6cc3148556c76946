using System.Globalization;
using Gildrun.Core;
using Gildrun.Engagement;
using Gildrun.Game;
using Gildrun.Screens;

namespace Gildrun.Expedition;

/// <summary>A chest of coins for each day, seven in turn. Whoever stays away for some days goes on where they stopped.</summary>
public sealed class DailyLogInBonusManager : KTRISaveable
{
    public const int MAX_DAILY_LOGIN_BONUS_DAYS = 7;

    const string LAST_DAILY_LOGIN_BONUS_CLAIMED_KEY = "lastDailyLoginBonusClaimedKey";
    const string LAST_DAILY_LOGIN_BONUS_DATETIME_KEY = "lastDailyLogInBonusDateTime";
    const string OpenedDaysKey = "daysOfDailyLoginBonuses";
    const string PopupName = "DailyLoginPrompt";

    // New players have other things to discover.
    const int FirstLevel = 5;

    static readonly int[] rewards = [100, 125, 150, 175, 200, 250, 500];

    // 1 to 6; 0 after the seventh, and before the first.
    int lastLoginBonusDayClaimed;
    DateTime lastDailyLoginBonusAwardedDay;

    // The last ones, such as 20261224.
    readonly List<int> openedDays = [];

    bool hasShownDailyLogInAward;

    static ExpeditionManager Expedition => ExpeditionManager.instance;

    public bool IsOpen => Expedition.highestUnlockedLevel >= FirstLevel;

    /// <summary>Nobody gets a day twice by going west, nor after a wrong clock. Whoever had another date once does not wait for it.</summary>
    public bool IsTodayClaimed => openedDays.Contains(KTRUtil.ConvertDateToInt(KTRDateTime.Today));

    /// <summary>Nothing while a chest waits.</summary>
    public TimeSpan TimeToNextChest => IsTodayClaimed ? KTRDateTime.Today.AddDays(1) - KTRDateTime.Now : TimeSpan.Zero;

    /// <summary>The one that waits, or was opened today: 1 to 7.</summary>
    public int GetCurrentLoginBonusDay() =>
        !IsTodayClaimed ? lastLoginBonusDayClaimed + 1 : lastLoginBonusDayClaimed == 0 ? MAX_DAILY_LOGIN_BONUS_DAYS : lastLoginBonusDayClaimed;

    public static int GetRewardForDayNumber(int day) => rewards[day - 1];

    /// <summary>Shows the chests by itself, once in each run of the program.</summary>
    /// <param name="then">When the player has left them. It never comes when this says false.</param>
    public bool AttemptToShowDailyLogInRewardPopup(Action then)
    {
        if (hasShownDailyLogInAward || !IsOpen || IsTodayClaimed) return false;

        hasShownDailyLogInAward = true;
        OpenDailyLoginPopup(then);
        return true;
    }

    public void OpenDailyLoginPopup(Action? then = null)
    {
        var popup = UIManager.instance.InstantiateMultiLayoutUI<ExpeditionDailyLoginController>();
        popup.Configure(this, then);
        UIManager.instance.ShowView(popup, playDefaultSound: false);
        AudioManager.gameHooks.dailyRewardScreenPopUpShown.Play();
        KTRAnalyticsManager.instance.FirePopupShownEvent(PopupName, new Dictionary<string, string>
        {
            ["parameter_daily_login_day_collected_history"] = (lastLoginBonusDayClaimed + 1).ToString(CultureInfo.InvariantCulture),
        });
    }

    /// <summary>Opens the chest of today. Returns the coins, which are the player's now; none when it was open already.</summary>
    public int CollectBonus(bool isDoubled)
    {
        if (IsTodayClaimed) return 0;

        var day = GetCurrentLoginBonusDay();
        var reward = GetRewardForDayNumber(day);
        var amount = reward * (isDoubled ? 2 : 1);
        Expedition.coinPurse.AddRewardedCoins(isDoubled ? CoinRewardSource.DoubleDailyRewardBonus : CoinRewardSource.DailyRewardBonus, amount);
        GildrunCoinPurse.ReportEarned("DailyBonus", reward);
        if (isDoubled) GildrunCoinPurse.ReportEarned("RVDoubleDailyBonus", reward);
        lastDailyLoginBonusAwardedDay = KTRDateTime.Today;
        AddOpenedDays([KTRUtil.ConvertDateToInt(KTRDateTime.Today)]);
        lastLoginBonusDayClaimed = day % MAX_DAILY_LOGIN_BONUS_DAYS;
        GameManager.instance.SaveSoon();
        KTRAnalyticsManager.instance.FirePopupClickedEvent(PopupName, isDoubled ? "Collect2x" : "Collect",
            new Dictionary<string, string> { ["parameter_daily_login_day_collected"] = day.ToString(CultureInfo.InvariantCulture) });
        return amount;
    }

    /// <summary>A chest is opened once, on whatever computer.</summary>
    public void MergeWith(KTRIStorageReader cloud)
    {
        var elsewhere = new DailyLogInBonusManager();
        elsewhere.LoadMyData(cloud);
        // In their order, since the first ones are forgotten.
        int[] days = [.. openedDays.Union(elsewhere.openedDays).Order()];
        openedDays.Clear();
        AddOpenedDays(days);
        if (elsewhere.lastDailyLoginBonusAwardedDay > lastDailyLoginBonusAwardedDay)
            (lastDailyLoginBonusAwardedDay, lastLoginBonusDayClaimed) = (elsewhere.lastDailyLoginBonusAwardedDay, elsewhere.lastLoginBonusDayClaimed);
    }

    public void SaveMyData(KTRIStorageWriter writer)
    {
        writer.SetDateTime(LAST_DAILY_LOGIN_BONUS_DATETIME_KEY, lastDailyLoginBonusAwardedDay);
        writer.SetInt(LAST_DAILY_LOGIN_BONUS_CLAIMED_KEY, lastLoginBonusDayClaimed);
        writer.SetString(OpenedDaysKey, KTRUtil.JoinWithCommas(openedDays));
    }

    public void LoadMyData(KTRIStorageReader reader)
    {
        lastDailyLoginBonusAwardedDay = reader.GetDateTime(LAST_DAILY_LOGIN_BONUS_DATETIME_KEY, default).CalendarDay();
        lastLoginBonusDayClaimed = Math.Clamp(reader.GetInt(LAST_DAILY_LOGIN_BONUS_CLAIMED_KEY, 0), 0, MAX_DAILY_LOGIN_BONUS_DAYS - 1);
        openedDays.Clear();
        // Older versions knew the last one only.
        AddOpenedDays(KTRUtil.SplitAtCommas(reader.GetString(OpenedDaysKey, KTRUtil.JoinWithCommas([KTRUtil.ConvertDateToInt(lastDailyLoginBonusAwardedDay)]))));
    }

    void AddOpenedDays(IEnumerable<int> days)
    {
        openedDays.AddRange(days.Except(openedDays));
        openedDays.RemoveRange(0, Math.Max(0, openedDays.Count - MAX_DAILY_LOGIN_BONUS_DAYS));
    }
}
