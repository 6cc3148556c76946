/*
 * Packs a text's UTF-8 bytes with gzip and gives them as Base64.
 */
using System.IO.Compression;
using System.Text;

namespace Gildrun.Tests;

/// <summary>Texts as saves and links carry them.</summary>
static class Packed
{
    public static string Pack(string text)
    {
        using var packed = new MemoryStream();
        // Gzip writes its end on closing, so this comes before ToArray.
        using (var packer = new GZipStream(packed, CompressionLevel.Fastest)) packer.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(packed.ToArray());
    }
}
