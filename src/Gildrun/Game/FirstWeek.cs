using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>
/// A new player gets to know one thing a day: first the game itself and what a win brings, and from the third day on whatever
/// asks first.
/// </summary>
public sealed class FirstWeek : KTRISaveable
{
    const int Days = 7;
    const int DaysWithoutQuestions = 2;
    const int HoursOfNight = 4;
    const string LastQuestionKey = "FirstWeek_LastQuestion";

    DateTime lastQuestion;

    /// <summary>Also after the first week.</summary>
    public bool HasAskedToday => lastQuestion == Evening;

    public bool IsOver => DaysSinceInstall is < 0 or >= Days;

    static int DaysSinceInstall => (KTRDateTime.Today - GameManager.instance.freshInstallDateTime.CalendarDay()).Days;

    // Who plays on past midnight has heard the question of that day.
    static DateTime Evening => KTRDateTime.Now.AddHours(-HoursOfNight).CalendarDay();

    /// <summary>Lets a feature ask, if today has room for it; true when it has asked.</summary>
    public bool Ask(Func<bool> question)
    {
        var hasRoom = IsOver || DaysSinceInstall >= DaysWithoutQuestions && !HasAskedToday;
        if (!hasRoom || !question()) return false;

        lastQuestion = Evening;
        return true;
    }

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(LastQuestionKey, lastQuestion);
    public void LoadMyData(KTRIStorageReader reader) => lastQuestion = reader.GetDateTime(LastQuestionKey, default).CalendarDay();
}
