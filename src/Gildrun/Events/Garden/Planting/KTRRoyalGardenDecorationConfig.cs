namespace Gildrun.Events;

/// <summary>A kind of path or ornament.</summary>
/// <param name="letter">Stands for it in the drawing of a garden.</param>
public sealed record KTRRoyalGardenDecorationConfig(char letter, string picture, int groupID)
{
    /// <summary>No grass grows below one of this group.</summary>
    public const int PATH_DECORATION_GROUP_ID = 3;
    public const int OrnamentGroup = 1;

    public bool isPath => groupID == PATH_DECORATION_GROUP_ID;
    public Sprite sprite => GardenPictures.Load(picture);
}
