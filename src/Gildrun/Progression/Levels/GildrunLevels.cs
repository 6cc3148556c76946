using Gildrun.Services;

namespace Gildrun.Progression;

/// <summary>
/// The way from the new apprentice to the master of the workshop. The first win of all is worth a level; later ones take
/// some days of two or three wins.
/// </summary>
static class GildrunLevels
{
    // Players keep the number of their title, so new ones come last.
    static readonly uint[] titleLevels =
    [
        1, 2, 3, 4, 6, 8, 10, 12, 15, 18, 20, 25, 30, 35, 40, 45, 50, 55, 60, 65, 70, 75, 80, 85, 90, 95, 100,
        110, 120, 130, 140, 150, 160, 170, 180, 190, 200, 225, 250, 300,
    ];

    public static readonly KTRProgressionLevelData Levels = new()
    {
        expEarnedOnGameWon = 100,
        // Level 1 is a gift: all begin with it.
        levelData = [0, 0, .. Enumerable.Range(4, 17).Select(static step => (uint)step * 50)],
    };

    public static readonly KTRDailyLoginBonusData LoginBonuses = new(0, 20, 30, 40, 50, 60, 70, 100);

    public static readonly KTRProgressionTitleData Titles = MakeTitles("_FEMALE", "_MALE");

    /// <summary>Titles that fit everybody.</summary>
    public static readonly KTRProgressionTitleData GenderNeutralTitles = MakeTitles("", "");

    // Players begin with title 0, so that has to be the first one for them to go on to the next.
    static KTRProgressionTitleData MakeTitles(string female, string male) => new(
        [.. titleLevels.Select((level, i) => new KTRTitleData(i, level, Text(i, female), Text(i, male)))]);

    static LocString Text(int title, string form) => (LocKey.Game)LocKey.Find($"Game.TITLE_{title + 1:00}{form}");
}
