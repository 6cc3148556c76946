namespace Gildrun.Ui.Kit;

/// <summary>What the player wins, in its own colours.</summary>
public static class Occasions
{
    public static Sprite ExperienceCoin => Load("experience-coin");
    public static Sprite Rays => Load("burst-rays");
    public static Sprite Spark => Load("spark-1");

    static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Occasions/{name}") ?? throw new FileNotFoundException($"There is no picture \"{name}\"");
}
