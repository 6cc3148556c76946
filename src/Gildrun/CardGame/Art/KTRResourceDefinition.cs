namespace Gildrun.CardGame;

/// <summary>One of the looks that the player can choose from, and where its pictures lie.</summary>
public class KTRResourceDefinition
{
    public string name { get; init; } = "";

    /// <summary>By this number the choice is saved.</summary>
    public int UniqueId { get; init; }

    /// <summary>Taken where nothing else was chosen.</summary>
    public bool IsDefault { get; init; }

    /// <summary>Whether it is offered.</summary>
    public virtual bool IsActive { get; set; } = true;

    /// <summary>Where it stands among the choices.</summary>
    public int DisplayOrder { get; init; }

    /// <summary>How it can be won, when it is not offered from the start.</summary>
    public bool isUnlockableReward { get; init; }
    public bool IsPuzzleUnlockOption { get; init; }

    /// <summary>Won for a while only, so that it is not kept as the player's choice.</summary>
    public bool IsTemporaryUnlockOption { get; init; }

    /// <summary>The folder of its pictures.</summary>
    public string assetBundleName { get; init; } = "";
    public string resourceName { get; init; } = "";

    public virtual string[] GetResourceFileNames() => [resourceName];

    /// <summary>The file of one of its pictures, or null when there is none.</summary>
    public virtual byte[]? LoadDrawing(string assetName) => Resources.LoadBytes($"{assetBundleName}/{assetName}.svg");

    /// <summary>Draws one of its pictures in the size asked for, or null when there is none.</summary>
    public virtual Texture? DrawAsset(string assetName, int width, int height)
    {
        if (LoadDrawing(assetName) is not { } drawing) return null;

        var texture = Draw(drawing, width, height);
        if (texture.Exists()) texture.Name = assetName;
        return texture;
    }

    protected virtual Texture? Draw(byte[] drawing, int width, int height) => Texture.FromSvg(drawing, width, height);
}
