namespace Gildrun.Engagement;

/// <summary>Families of reminders; a day brings one of each at most. Saved by these numbers.</summary>
public enum KTRSmartNotificationTag
{
    None = 0, Goals = 1, Comeback = 2, Streak = 3, GameInProgress = 4,
    Achievements = 1001, Seasons = 1002, Tournaments = 1003, DailyChallenger = 1004, Champions = 1005, CaptureTheCrowns = 1006,
    SpecialOpponents = 1007, Leagues = 1008, OnlineGame = 1009,
}
