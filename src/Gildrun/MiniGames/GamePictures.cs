namespace Gildrun.MiniGames;

/// <summary>The covers of the small games, and what explains them.</summary>
public static class GamePictures
{
    public static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Games/{name}") ?? throw new FileNotFoundException($"There is no picture \"{name}\"");
}
