using System.Globalization;
using System.Security.Cryptography;
using System.Text;

namespace Gildrun.Core;

/// <summary>
/// An entry before all others in a save: its number, by which the newest save is known whatever else was lost, and a
/// checksum, by which a damaged one is.
/// </summary>
static class SaveSeal
{
    const string Start = "KTR_SaveSeal : ";
    const string End = " : System.String ; ";

    public static string Put(long number, string text)
    {
        var checksum = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes($"{number} {text}")));
        return $"{Start}{number} {checksum}{End}{text}";
    }

    /// <summary>Throws <see cref="InvalidDataException"/> when the seal is broken. A text that never had one is left as it is.</summary>
    public static string TakeOff(string text)
    {
        if (!text.StartsWith(Start, StringComparison.Ordinal)) return text;

        var end = text.IndexOf(End, StringComparison.Ordinal);
        var inside = end < 0 ? "" : text[(end + End.Length)..];
        return text == Put(Number(text), inside) ? inside : throw new InvalidDataException("The save is not as it was written.");
    }

    /// <summary>0 when the save, of which this is at least the start, has none.</summary>
    public static long Number(ReadOnlySpan<char> text)
    {
        if (!text.StartsWith(Start)) return 0;

        text = text[Start.Length..];
        var length = Math.Max(0, text.IndexOf(' '));
        return long.TryParse(text[..length], NumberStyles.None, CultureInfo.InvariantCulture, out var number) ? number : 0;
    }
}
