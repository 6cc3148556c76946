using System.Buffers.Binary;

namespace Gildrun.Game;

/// <summary>Reads one number after another. Of one that is cut off, and of all behind it that are too long for the rest, remains 0.</summary>
sealed class NativeFileReader(byte[] content)
{
    int position;

    public bool HasMore => position < content.Length;

    /// <summary>What is too large for us is nonsense in any case.</summary>
    public int ReadNumber() => int.CreateSaturating(BinaryPrimitives.ReadUInt32LittleEndian(Take(sizeof(uint))));
    public byte ReadByte() => Take(1)[0];
    public bool ReadFlag() => ReadByte() != 0;
    public void SkipPadding() => Take(sizeof(ushort));

    ReadOnlySpan<byte> Take(int length)
    {
        if (content.Length - position < length) return new byte[length];

        position += length;
        return content.AsSpan(position - length, length);
    }
}
