using System.Security.Cryptography;
using System.Text;
using Engine.Program;

namespace Engine.Files;

/// <summary>
/// Texts that only this player can read, and only on this computer, wherever they are kept. Their key lies apart from the data, so that a
/// copy of the data folder opens nothing.
/// </summary>
public static class LocalSecrets
{
    const string Mark = "secret:";
    const int KeySize = 32, NonceSize = 12, TagSize = 16;

    static readonly Lock gate = new();

    static string KeyFile => Path.Combine(Folders.Keys, "secrets.key");

    /// <summary>Empty when the computer can keep no key: a secret is rather lost than written down in plain letters.</summary>
    public static string Hide(string text)
    {
        if (text == "" || FindKey(mayCreate: true) is not { } key) return "";

        var letters = Encoding.UTF8.GetBytes(text);
        var hidden = new byte[NonceSize + TagSize + letters.Length];
        RandomNumberGenerator.Fill(hidden.AsSpan(0, NonceSize));
        using var cipher = new AesGcm(key, TagSize);
        cipher.Encrypt(hidden.AsSpan(0, NonceSize), letters, hidden.AsSpan(NonceSize + TagSize), hidden.AsSpan(NonceSize, TagSize));
        return Mark + Convert.ToBase64String(hidden);
    }

    /// <summary>Empty for what was hidden on another computer. A text that never was hidden is returned as it is.</summary>
    public static string Reveal(string hidden)
    {
        if (!hidden.StartsWith(Mark, StringComparison.Ordinal)) return hidden;
        if (FindKey(mayCreate: false) is not { } key) return "";

        try
        {
            var all = Convert.FromBase64String(hidden[Mark.Length..]).AsSpan();
            var letters = new byte[all.Length - NonceSize - TagSize];
            using var cipher = new AesGcm(key, TagSize);
            cipher.Decrypt(all[..NonceSize], all[(NonceSize + TagSize)..], all.Slice(NonceSize, TagSize), letters);
            return Encoding.UTF8.GetString(letters);
        }
        catch (Exception exception) when (exception is CryptographicException or FormatException or OverflowException or ArgumentOutOfRangeException)
        {
            return "";
        }
    }

    static byte[]? FindKey(bool mayCreate)
    {
        if (Folders.Keys == "") return null;

        try
        {
            lock (gate)
            {
                if (!File.Exists(KeyFile) && mayCreate) CreateKey();
                return File.Exists(KeyFile) && File.ReadAllBytes(KeyFile) is { Length: KeySize } key ? key : null;
            }
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            Log.Exception(exception, "The key of this computer is out of reach");
            return null;
        }
    }

    static void CreateKey()
    {
        Directory.CreateDirectory(Folders.Keys);
        var aside = $"{KeyFile}.{Environment.ProcessId}";
        var access = new FileStreamOptions { Mode = FileMode.Create, Access = FileAccess.Write };
        if (!OperatingSystem.IsWindows()) access.UnixCreateMode = UnixFileMode.UserRead | UnixFileMode.UserWrite;
        using (var file = new FileStream(aside, access))
        {
            file.Write(RandomNumberGenerator.GetBytes(KeySize));
            file.Flush(flushToDisk: true);
        }
        try
        {
            File.Move(aside, KeyFile);
        }
        catch (IOException) when (File.Exists(KeyFile))
        {
            // Another window of the program was faster, and its key holds.
            File.Delete(aside);
        }
    }
}
