/*
 * Guards each BinaryReader read by first comparing the bytes left with the size of the value, so a
 * read that would run past the end never starts. This needs a stream that knows its length and
 * position.
 */
namespace Gildrun.Core;

/// <summary>Reads that answer a default, and stay where they are, when the stream ends too early.</summary>
public static class StreamExtensions
{
    public static byte ReadByteSafe(this BinaryReader reader, byte defaultValue) =>
        Has(reader, sizeof(byte)) ? reader.ReadByte() : defaultValue;

    public static bool ReadBooleanSafe(this BinaryReader reader, bool defaultValue) =>
        Has(reader, sizeof(bool)) ? reader.ReadBoolean() : defaultValue;

    /// <summary>
    /// With three bytes left this gives the default and uses none of them, so a ReadByteSafe after
    /// it still gets the first of the three.
    /// </summary>
    public static int ReadInt32Safe(this BinaryReader reader, int defaultValue) =>
        Has(reader, sizeof(int)) ? reader.ReadInt32() : defaultValue;

    public static uint ReadUInt32Safe(this BinaryReader reader, uint defaultValue) =>
        Has(reader, sizeof(uint)) ? reader.ReadUInt32() : defaultValue;

    public static float ReadSingleSafe(this BinaryReader reader, float defaultValue) =>
        Has(reader, sizeof(float)) ? reader.ReadSingle() : defaultValue;

    public static double ReadDoubleSafe(this BinaryReader reader, double defaultValue) =>
        Has(reader, sizeof(double)) ? reader.ReadDouble() : defaultValue;

    /// <summary>One number for each byte; the default for each that is missing.</summary>
    public static uint[] ReadBytesSafe(this BinaryReader reader, int numBytes, byte defaultValue)
    {
        var bytes = new uint[numBytes];
        // Two bytes left and four wanted gives those two, then the default twice.
        for (var i = 0; i < numBytes; i++) bytes[i] = reader.ReadByteSafe(defaultValue);
        return bytes;
    }

    static bool Has(BinaryReader reader, int bytes) => reader.BaseStream.Length - reader.BaseStream.Position >= bytes;
}
