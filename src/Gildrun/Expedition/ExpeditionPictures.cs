namespace Gildrun.Expedition;

/// <summary>Coins, gifts, chests, and what the player can buy.</summary>
static class ExpeditionPictures
{
    public static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Expedition/{name}") ?? throw new FileNotFoundException($"There is no picture \"{name}\" of the expedition");

    /// <summary>A picture whose ends keep their form when it is stretched.</summary>
    public static Sprite LoadFrame(string name, float border) => new(Load(name).Texture, border: new(border));
}
