/*
 * Ties a type to file endings and to the function that builds it from a file's bytes; For searches
 * that table by type.
 */
using System.Text;
using Engine.Sounds;
using Engine.Writing;

namespace Engine.Files;

/// <summary>How the files of one kind become something that the program can use.</summary>
sealed record AssetReader(Type Type, string[] Endings, Func<byte[], string, object> Read)
{
    public static readonly AssetReader[] All =
    [
        new(typeof(Font), [".ttf", ".otf"], static (bytes, _) => new Font(bytes)),
        new(typeof(SoundClip), [".ogg"], static (bytes, _) => new SoundClip(bytes)),
        new(typeof(string), [".txt", ".xml", ".json", ".tsv"], static (bytes, _) => ReadText(bytes)),
    ];

    /// <summary>
    /// Null when no entry has exactly this type.
    /// </summary>
    public static AssetReader? For(Type type) => Array.Find(All, reader => reader.Type == type);

    static string ReadText(byte[] bytes)
    {
        // Unlike Encoding.GetString, a StreamReader drops a byte order mark.
        using var reader = new StreamReader(new MemoryStream(bytes), Encoding.UTF8);
        return reader.ReadToEnd();
    }
}
