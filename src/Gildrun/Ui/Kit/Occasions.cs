/*
 * Hands out pictures of rewards and progress from the Images/Occasions resources. Each member asks
 * Load anew whenever it is read and keeps nothing here, so a missing picture comes to light only
 * when its member is first used. TitleRibbon goes a step further and builds a new sprite around
 * the loaded texture at each read.
 */
namespace Gildrun.Ui.Kit;

/// <summary>What the player wins, in its own colours.</summary>
public static class Occasions
{
    public static Sprite ExperienceCoin => Load("experience-coin");
    public static Sprite LevelMedallion => Load("level-medallion");
    public static Sprite Laurel => Load("laurel-left");
    public static Sprite Leaf => Load("leaf-1");
    public static Sprite Rays => Load("burst-rays");
    public static Sprite Spark => Load("spark-1");
    public static Sprite Glow => Load("glow");
    public static Sprite Star => Load("star-full");
    public static Sprite EmptyStar => Load("star-empty");
    public static Sprite Chest => Load("goal-chest");
    public static Sprite StreakEarned => Load("streak-badge-earned");
    public static Sprite StreakMissed => Load("streak-badge-missed");
    public static Sprite WeekMedal => Load("medal-week");
    public static Sprite MonthMedal => Load("medal-month");
    public static Sprite Freeze => Load("freeze");
    public static Sprite IceCube => Load("ice-cube");
    public static Sprite CheckMark => Load("check-mark");
    public static Sprite GiftClosed => Load("gift-closed");
    public static Sprite GiftOpen => Load("gift-open");
    public static Sprite GiftLid => Load("gift-lid");
    public static Sprite GoalDone => Load("goal-done");

    /// <param name="number">From 1, the easiest, to 4.</param>
    public static Sprite Goal(int number) => Load($"goal-{Math.Clamp(number, 1, 4)}");

    /// <summary>A ribbon for one line or two, 192 high.</summary>
    public static Sprite TitleRibbon => new(Load("title-ribbon").Texture, border: new(80, 0, 80, 0), pixelsPerUnit: 160 / 192f);

    /// <summary>
    /// The name is the path below Images/Occasions, without an extension: Goal(7) is clamped to 4
    /// and asks for "Images/Occasions/goal-4". A null from the lookup becomes an exception that
    /// names the picture.
    /// </summary>
    static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Occasions/{name}") ?? throw new FileNotFoundException($"There is no picture \"{name}\"");
}
