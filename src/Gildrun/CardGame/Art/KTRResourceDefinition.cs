using System.Collections.Concurrent;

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

    /// <summary>Whether it can't be shown, since its file is gone.</summary>
    public virtual bool IsMissing => false;

    /// <summary>Where it stands among the choices.</summary>
    public int DisplayOrder { get; init; }

    /// <summary>How it can be won, when it is not offered from the start.</summary>
    public bool isUnlockableReward { get; init; }
    public bool IsPuzzleUnlockOption { get; init; }

    /// <summary>Won for a while only, so that it is not kept as the player's choice.</summary>
    public bool IsTemporaryUnlockOption { get; init; }

    /// <summary>Shown to the player, who can't have it yet.</summary>
    public bool IsLocked { get; set; }

    /// <summary>How far the player has come in winning it, when that has begun.</summary>
    public bool IsInProgress { get; set; }
    public int currProgressAmount { get; set; }
    public int fullProgressAmount { get; set; }

    /// <summary>A picture of the gallery of puzzles.</summary>
    public bool IsPuzzleGalleryPuzzle { get; set; }

    /// <summary>The folder of its pictures.</summary>
    public string assetBundleName { get; init; } = "";
    public string resourceName { get; init; } = "";

    // Drawing what was read once takes a hundredth of the time.
    readonly ConcurrentDictionary<string, Lazy<VectorArt?>> readDrawings = [];

    public virtual string[] GetResourceFileNames() => [resourceName];

    /// <summary>The pictures by which the player gets to know it.</summary>
    public virtual string[] GetCustomizationUIAssetNames() => GetResourceFileNames();

    /// <summary>The file of one of its pictures, or null when there is none.</summary>
    public virtual byte[]? LoadDrawing(string assetName) => Resources.LoadBytes($"{assetBundleName}/{assetName}.svg");

    /// <summary>Draws one of its pictures in the size asked for, or null when there is none.</summary>
    public Texture? DrawAsset(string assetName, int width, int height)
    {
        var texture = Draw(assetName, width, height);
        if (texture.Exists()) texture.Name = assetName;
        return texture;
    }

    /// <summary>Reads all its drawings, so that they can be drawn at once later. Any thread may do that.</summary>
    public virtual void ReadAhead()
    {
        foreach (var drawing in GetResourceFileNames()) ReadDrawing(drawing);
    }

    protected virtual Texture? Draw(string assetName, int width, int height) => ReadDrawing(assetName)?.ToTexture(width, height);

    VectorArt? ReadDrawing(string assetName) =>
        readDrawings.GetOrAdd(assetName, static (name, look) => new(() => look.LoadDrawing(name) is { } file ? new(file) : null), this).Value;
}
