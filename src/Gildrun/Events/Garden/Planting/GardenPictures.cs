namespace Gildrun.Events;

/// <summary>The pictures of the garden, by the names of their files.</summary>
static class GardenPictures
{
    public static Sprite Load(string name) =>
        Resources.Load<Sprite>($"Images/Garden/{name}") ?? throw new FileNotFoundException($"The garden has no picture \"{name}\"");
}
