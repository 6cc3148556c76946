using System.Security.Cryptography;
using System.Text;
using Gildrun.Core;
using Gildrun.Services;

namespace Gildrun.CardGame;

/// <summary>One texture with many pictures side by side. It can be kept as a pair of files: the picture, and a table of what lies where.</summary>
public sealed class KTRAtlas : IDisposable
{
    const int ATLAS_BIN_VERSION = 1;

    // What is drawn much narrower than it is, a turning card, takes its colours from blocks of pixels: they must not reach the next picture.
    const int Padding = 8;

    readonly Dictionary<string, KTRAtlasSprite> atlasDictionary = [];

    public Texture? atlasTexture { get; private set; }

    /// <summary>Says what the pictures were drawn from.</summary>
    public string? validationString { get; private set; }

    public bool Validate(string code) => atlasTexture.Exists() && validationString == code;

    /// <summary>The picture with this name, or null, which is logged.</summary>
    public KTRAtlasSprite? this[string name]
    {
        get
        {
            if (atlasDictionary.TryGetValue(name, out var sprite)) return sprite;

            KTRLogger.LogError($"Unable to load sprite name from atlas: {name} Count: {atlasDictionary.Count}");
            return null;
        }
    }

    /// <summary>Packs pictures, each under its own name, and frees them.</summary>
    public void RegenerateAtlas(IReadOnlyList<Texture> textures, string code)
    {
        var packed = new Texture(1, 1) { Name = nameof(KTRAtlas) };
        var places = KTRTexturePacker.PackTextures(packed, textures, isReadonly: true, Padding).packedRects
            ?? throw new InvalidOperationException($"{textures.Count} pictures are too large for one atlas");
        Replace(packed, code);
        for (var i = 0; i < places.Length; i++)
        {
            Add(new(textures[i].Name, places[i]));
            textures[i].DestroyNow();
        }
    }

    /// <summary>Keeps the atlas in two files. False when they can't be written; the atlas is as good as before then.</summary>
    public bool SaveToFile(string fileName)
    {
        try
        {
            // Without its table a picture counts as missing, so an old table never meets a new picture.
            SafeFile.Delete(TableFile(fileName));
            var (table, picture) = (WriteTable(), atlasTexture!.EncodePng());
            SafeFile.Write(PictureFile(fileName), picture);
            SafeFile.Write(TableFile(fileName), [.. table, .. Seal(table, picture)]);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            KTRLogger.LogException(exception);
            return false;
        }
    }

    /// <summary>Takes over what was kept, if it was drawn from the same things and both files are whole.</summary>
    public bool LoadFromFile(string fileName, string code)
    {
        if (!File.Exists(PictureFile(fileName)) || !File.Exists(TableFile(fileName))) return false;

        try
        {
            var (sealedTable, picture) = (File.ReadAllBytes(TableFile(fileName)), File.ReadAllBytes(PictureFile(fileName)));
            var content = sealedTable[..Math.Max(0, sealedTable.Length - SHA256.HashSizeInBytes)];
            if (!sealedTable.AsSpan(content.Length).SequenceEqual(Seal(content, picture))) return false;

            using var table = new BinaryReader(new MemoryStream(content), Encoding.UTF8);
            if (table.ReadInt32() != ATLAS_BIN_VERSION || table.ReadString() != code) return false;

            var sprites = ReadSprites(table);
            if (Texture.FromPhoto(picture) is not { } texture) return false;

            texture.Name = nameof(KTRAtlas);
            Replace(texture, code);
            foreach (var sprite in sprites) Add(sprite);
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException or FormatException)
        {
            KTRLogger.LogException(exception);
            return false;
        }
    }

    /// <summary>False when a file is there and can't be deleted.</summary>
    public static bool DeleteAtlasFilesForPath(string fileName)
    {
        try
        {
            SafeFile.Delete(TableFile(fileName));
            SafeFile.Delete(PictureFile(fileName));
            return true;
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    public void Dispose()
    {
        atlasTexture.OrNull()?.DestroyNow();
        atlasDictionary.Clear();
    }

    static string TableFile(string fileName) => Path.ChangeExtension(fileName, ".dat");
    static string PictureFile(string fileName) => Path.ChangeExtension(fileName, ".png");

    /// <summary>Stands behind the table. A single turned bit in that could show one card as another.</summary>
    static byte[] Seal(byte[] table, byte[] picture)
    {
        using var digest = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        digest.AppendData(table);
        digest.AppendData(picture);
        return digest.GetHashAndReset();
    }

    void Replace(Texture texture, string code)
    {
        Dispose();
        (atlasTexture, validationString) = (texture, code);
    }

    void Add(KTRAtlasSprite sprite) => atlasDictionary[sprite.spriteName] = sprite;

    byte[] WriteTable()
    {
        var bytes = new MemoryStream();
        using var table = new BinaryWriter(bytes, Encoding.UTF8);
        table.Write(ATLAS_BIN_VERSION);
        table.Write(validationString!);
        table.Write(atlasDictionary.Count);
        foreach (var (name, (_, place)) in atlasDictionary)
        {
            table.Write(name);
            foreach (var value in (ReadOnlySpan<float>)[place.X, place.Y, place.Width, place.Height]) table.Write(value);
        }
        return bytes.ToArray();
    }

    static List<KTRAtlasSprite> ReadSprites(BinaryReader table)
    {
        var sprites = new List<KTRAtlasSprite>();
        for (var left = table.ReadInt32(); left > 0; left--)
            sprites.Add(new(table.ReadString(), new(table.ReadSingle(), table.ReadSingle(), table.ReadSingle(), table.ReadSingle())));
        return sprites;
    }
}
