/*
 * Lists, for each type that can be read from a file, the endings to look for and the function that
 * turns the bytes into an object. Resources picks a reader by type, finds and reads the file, then
 * calls Read and logs what it throws.
 */
using System.Text;
using Engine.Drawing;
using Engine.Sounds;
using Engine.Writing;

namespace Engine.Assets;

/// <summary>How the files of one kind become something that the program can use.</summary>
sealed record AssetReader(Type Type, string[] Endings, Func<byte[], string, object> Read)
{
    /// <summary>
    /// Endings are tried in this order, so a ".svg" wins over a ".png" of the same name.
    /// </summary>
    public static readonly AssetReader[] All =
    [
        new(typeof(Font), [".ttf", ".otf"], static (bytes, _) => new Font(bytes)),
        new(typeof(SoundClip), [".ogg"], static (bytes, _) => new SoundClip(bytes)),
        new(typeof(Texture), [".svg", ".png", ".jpg"], ReadTexture),
        new(typeof(Sprite), [".svg", ".png", ".jpg"], static (bytes, file) => new Sprite(ReadTexture(bytes, file))),
        new(typeof(string), [".txt", ".xml", ".json", ".tsv", ".svg"], static (bytes, _) => ReadText(bytes)),
    ];

    public static AssetReader? For(Type type) => Array.Find(All, reader => reader.Type == type);

    static Texture ReadTexture(byte[] bytes, string file) => file.EndsWith(".svg", StringComparison.Ordinal)
        ? Texture.FromSvg(bytes)
        : Texture.FromPhoto(bytes) ?? throw new FormatException("The file holds no picture");

    static string ReadText(byte[] bytes)
    {
        // The reader drops a byte order mark, so it does not end up in the text.
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
