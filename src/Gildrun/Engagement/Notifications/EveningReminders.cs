using Gildrun.Core;
using Gildrun.Platform;
using Gildrun.Services;
using static Gildrun.Engagement.KTRNotificationManager;

namespace Gildrun.Engagement;

/// <summary>For players who have not come back: on a few evenings, ever further apart, by the clock of the device.</summary>
/// <param name="flag">Marks them for the feature that they lead to.</param>
/// <param name="titleKey">One text, or several to choose from.</param>
/// <param name="getBodyKey">The text for a number of days after the last visit; it may name the game.</param>
/// <param name="codes">One for each evening.</param>
sealed class EveningReminders(string channel, string flag, string titleKey, Func<int, string> getBodyKey, params KTRRequestCodes[] codes)
{
    public static readonly TimeSpan UsualTime = TimeSpan.FromHours(20);

    static readonly int[] evenings = [1, 2, 3, 7, 30];

    // Its words are also true of a day of which the player has done a part.
    const int EveningForToday = 2;

    public TimeSpan TimeOfDay { get; set; } = UsualTime;

    public DateTime GetTime(DateTime date) => date.Date + TimeOfDay;

    public static bool IsEvening(DateTime date, DateTime lastVisit) => evenings.Contains((date.Date - lastVisit.Date).Days);

    /// <summary>Those that are still to come.</summary>
    public IReadOnlyList<KTRNotification> GetAfter(DateTime lastVisit) =>
        [.. evenings.Zip(codes, (days, code) => Make(lastVisit, days, code)).Where(static reminder => reminder.fireDate >= KTRDateTime.Now)];

    /// <summary>
    /// For what each day brings anew. Where nothing reminds while the program is closed, they begin this evening if something is left of today:
    /// each start of the program plans anew, and tomorrow would never come.
    /// </summary>
    public IReadOnlyList<KTRNotification> GetForEachDay(bool isTodayOpen) =>
        GetAfter(KTRDateTime.Today.AddDays(isTodayOpen && !IPhoneSystem.Current.RemindsWhileClosed ? -EveningForToday : 0));

    KTRNotification Make(DateTime lastVisit, int days, KTRRequestCodes code)
    {
        var title = KTRLocalization.GetSeveral(titleKey).SelectRandom();
        var body = KTRLocalization.GetSeveral(getBodyKey(days)).SelectRandom();
        return new(code, channel, title!, string.Format(body!, KTRLocalization.Get(LocKey.Game.APP_TITLE)), GetTime(lastVisit.AddDays(days)))
        {
            userInfo = { [flag] = true, [IdKey] = (int)code, [IntervalKey] = days },
        };
    }
}
