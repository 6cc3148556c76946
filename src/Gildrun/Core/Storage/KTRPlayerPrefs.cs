using System.IO.Compression;
using System.Text;

namespace Gildrun.Core;

/// <summary>
/// The store of all that outlives the program. Knows whether it changed, and becomes a text that is hidden for the
/// save files or packed for the cloud. The folder is that of its files; without one it never touches any.
/// </summary>
public sealed partial class KTRPlayerPrefs(string? defaultDirectory) : KTRDictionaryStorage
{
    /// <summary>So many characters of a hidden save always hold its number.</summary>
    internal const int NumberedStart = 64;

    // Many years of play. Half a megabyte of a server can be unpacked to hundreds.
    const int MostLetters = 1 << 23;

    // Another key would make the saves unreadable that players have.
    static readonly Des cipher = new(Resources.LoadBytes("Data/save.key"));

    // Written by the thread that saves, too.
    volatile bool _dictionaryChanged;

    /// <summary>Whether there is something that no save holds yet.</summary>
    public bool dictionaryChanged => _dictionaryChanged;

    public string SerializeAndEncrypt() => Encrypt(Serialize(dictionary));

    /// <summary>Adds the entries of the text, if there are any; throws when it is damaged.</summary>
    public bool DecryptAndDeserialize(string encryptedString) =>
        Decrypt(encryptedString) is { Length: > 0 } text && Deserialize(SaveSeal.TakeOff(text));

    public string SerializeAndCompress()
    {
        if (dictionary.Count == 0) return "";

        var packed = new MemoryStream();
        using (var packer = new GZipStream(packed, CompressionLevel.Optimal)) packer.Write(Encoding.UTF8.GetBytes(Serialize(dictionary)));
        return Convert.ToBase64String(packed.ToArray());
    }

    /// <summary>Adds the entries of the text, if there are any; throws when it is damaged, or too long to be a player's.</summary>
    public bool DecompressAndDeserialize(string compressedString)
    {
        if (compressedString.Length == 0) return false;

        using var unpacker = new GZipStream(new MemoryStream(Convert.FromBase64String(compressedString)), CompressionMode.Decompress);
        using var reader = new StreamReader(unpacker, Encoding.UTF8);
        var (text, piece) = (new StringBuilder(), new char[1 << 14]);
        while (reader.Read(piece) is > 0 and var length)
            if (text.Append(piece, 0, length).Length > MostLetters) throw new InvalidDataException("No player has so much to save.");
        return Deserialize(text.ToString());
    }

    public override void DeleteKey(string key)
    {
        _dictionaryChanged |= dictionary.ContainsKey(key);
        base.DeleteKey(key);
    }

    public override void DeleteAll()
    {
        _dictionaryChanged |= dictionary.Count > 0;
        base.DeleteAll();
    }

    protected override bool SetValue(string key, object? value)
    {
        if (!base.SetValue(key, value)) return false;

        _dictionaryChanged = true;
        return true;
    }

    /// <summary>Takes the beginning of a hidden save or all of it; 0 when it has no number.</summary>
    internal static long SaveNumber(ReadOnlySpan<char> hidden)
    {
        Span<byte> start = stackalloc byte[NumberedStart / 4 * 3];
        if (!Convert.TryFromBase64Chars(hidden[..Math.Min(hidden.Length, NumberedStart)], start, out var length)) return 0;

        cipher.DecryptBlocks(start[..length]);
        return SaveSeal.Number(Encoding.UTF8.GetString(start[..length]));
    }

    static string Encrypt(string text) => text.Length == 0 ? "" : Convert.ToBase64String(cipher.Encrypt(Encoding.UTF8.GetBytes(text)));

    /// <summary>Null when this was never a hidden text; throws when it was one and is damaged.</summary>
    static string? Decrypt(string hidden)
    {
        if (hidden.Length == 0) return "";

        try
        {
            return Encoding.UTF8.GetString(cipher.Decrypt(Convert.FromBase64String(hidden)));
        }
        catch (FormatException exception)
        {
            // A whole save would push everything else out of the log.
            const int mostLogged = 200;
            KTRLogger.LogErrorFormat(
                "There was an error with loading the file. The file is corrupt, defaulting back to secondary file.\n" +
                "Error: {0}\nMessage: {1}\nCrypted String: {2}",
                exception.GetType(), exception.Message, hidden[..Math.Min(hidden.Length, mostLogged)]);
            return null;
        }
    }
}
