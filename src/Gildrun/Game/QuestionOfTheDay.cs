using Gildrun.Core;

namespace Gildrun.Game;

/// <summary>
/// Keeps what the game asks by itself apart. A new player gets to know the game first, and what a win brings; then one thing a day.
/// After the first week each start may ask, and a game on days without a question.
/// </summary>
public sealed class QuestionOfTheDay : KTRISaveable
{
    const int FirstWeek = 7;
    const int DaysWithoutQuestions = 2;
    const int HoursOfNight = 4;
    const string LastQuestionKey = "FirstWeek_LastQuestion";

    DateTime lastQuestion;

    public bool IsFirstWeekOver => DaysSinceInstall is < 0 or >= FirstWeek;

    static int DaysSinceInstall => (KTRDateTime.Today - GameManager.instance.freshInstallDateTime.CalendarDay()).Days;

    // Who plays on past midnight has heard the question of that day.
    static DateTime Evening => KTRDateTime.Now.AddHours(-HoursOfNight).CalendarDay();

    bool HasAskedToday => lastQuestion == Evening;

    /// <summary>Lets a feature ask, if today has room for it; true when it has asked.</summary>
    public bool Ask(Func<bool> question)
    {
        var hasRoom = IsFirstWeekOver || DaysSinceInstall >= DaysWithoutQuestions && !HasAskedToday;
        if (!hasRoom || !question()) return false;

        lastQuestion = Evening;
        return true;
    }

    /// <summary>For what can wait for another day.</summary>
    public bool AskAfterGame(Func<bool> question) => !HasAskedToday && Ask(question);

    public void SaveMyData(KTRIStorageWriter writer) => writer.SetDateTime(LastQuestionKey, lastQuestion);
    public void LoadMyData(KTRIStorageReader reader) => lastQuestion = reader.GetDateTime(LastQuestionKey, default).CalendarDay();
}
