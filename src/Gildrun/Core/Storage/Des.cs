using System.Buffers.Binary;

namespace Gildrun.Core;

/// <summary>
/// The DES cipher in CBC mode with PKCS#7 padding, the key being the first vector too. Some Linux systems come without the
/// module that holds the library's own DES, and a game must not depend on it to be saved. It hides; it doesn't protect.
/// </summary>
sealed class Des
{
    public const int BlockSize = 8;
    const int Rounds = 16;

    /// <summary>The substitution boxes of the standard, row by row, a hexadecimal digit each.</summary>
    static readonly string[] boxes =
    [
        "E4D12FB83A6C59070F74E2D1A6CB953841E8D62BFC973A50FC8249175B3EA06D",
        "F18E6B34972DC05A3D47F28EC01A69B50E7BA4D158C6932FD8A13F42B67C05E9",
        "A09E63F51DC7B428D709346A285ECBF1D6498F30B12C5AE71AD069874FE3B52C",
        "7DE3069A1285BC4FD8B56F03472C1AE9A690CB7DF13E52843F06A1D8945BC72E",
        "2C417AB6853FD0E9EB2C47D150FA3986421BAD78F9C5630EB8C71E2D6F09A453",
        "C1AF92680D34E75BAF427C9561DE0B389EF528C3704A1DB6432C95FABE17608D",
        "4B2EF08D3C975A61D0B7491AE35C2F8614BDC37EAF6805926BD814A7950FE23C",
        "D2846FB1A93E50C71FD8A374C56B0E927B419CE206ADF35821E74A8DFC90356B",
    ];

    static ReadOnlySpan<byte> BoxOrder =>
        [16, 7, 20, 21, 29, 12, 28, 17, 1, 15, 23, 26, 5, 18, 31, 10, 2, 8, 24, 14, 32, 27, 3, 9, 19, 13, 30, 6, 22, 11, 4, 25];

    static ReadOnlySpan<byte> KeyOrder =>
    [
        57, 49, 41, 33, 25, 17, 9, 1, 58, 50, 42, 34, 26, 18, 10, 2, 59, 51, 43, 35, 27, 19, 11, 3, 60, 52, 44, 36,
        63, 55, 47, 39, 31, 23, 15, 7, 62, 54, 46, 38, 30, 22, 14, 6, 61, 53, 45, 37, 29, 21, 13, 5, 28, 20, 12, 4,
    ];

    static ReadOnlySpan<byte> RoundKeyOrder =>
    [
        14, 17, 11, 24, 1, 5, 3, 28, 15, 6, 21, 10, 23, 19, 12, 4, 26, 8, 16, 7, 27, 20, 13, 2,
        41, 52, 31, 37, 47, 55, 30, 40, 51, 45, 33, 48, 44, 49, 39, 56, 34, 53, 46, 42, 50, 36, 29, 32,
    ];

    static ReadOnlySpan<byte> KeyShifts => [1, 1, 2, 2, 2, 2, 2, 2, 1, 2, 2, 2, 2, 2, 2, 1];

    /// <summary>Each box with its output already in place: 64 words per box.</summary>
    static readonly uint[] placedBoxes = PlaceBoxes();

    readonly ulong firstVector;
    // Two words a round, six bits in each byte: for the boxes 1, 3, 5, 7 and for 2, 4, 6, 8.
    readonly uint[] roundKeys = new uint[2 * Rounds];

    public Des(ReadOnlySpan<byte> key)
    {
        firstVector = BinaryPrimitives.ReadUInt64BigEndian(key);
        var halves = Pick(firstVector, 64, KeyOrder);
        var (left, right) = ((uint)(halves >> 28), (uint)halves & 0xFFFFFFF);
        for (var round = 0; round < Rounds; round++)
        {
            (left, right) = (Turn(left, KeyShifts[round]), Turn(right, KeyShifts[round]));
            var bits = Pick((ulong)left << 28 | right, 56, RoundKeyOrder);
            for (var box = 0; box < 8; box++)
                roundKeys[2 * round + box % 2] |= (uint)(bits >> (42 - 6 * box) & 63) << (24 - 8 * (box / 2));
        }
    }

    public byte[] Encrypt(ReadOnlySpan<byte> text)
    {
        var result = new byte[(text.Length / BlockSize + 1) * BlockSize];
        text.CopyTo(result);
        result.AsSpan(text.Length).Fill((byte)(result.Length - text.Length));

        var previous = firstVector;
        for (var block = result.AsSpan(); block.Length > 0; block = block[BlockSize..])
        {
            previous = Mix(BinaryPrimitives.ReadUInt64BigEndian(block) ^ previous, firstKey: 0, step: 2);
            BinaryPrimitives.WriteUInt64BigEndian(block, previous);
        }
        return result;
    }

    /// <summary>Throws <see cref="InvalidDataException"/> when this can't be the whole of what was enciphered.</summary>
    public ReadOnlySpan<byte> Decrypt(Span<byte> cipher)
    {
        if (cipher.Length == 0 || cipher.Length % BlockSize != 0) throw new InvalidDataException("The text was cut.");

        DecryptBlocks(cipher);
        var padding = cipher[^1];
        if (padding is 0 or > BlockSize || cipher[^padding..].ContainsAnyExcept(padding))
            throw new InvalidDataException("The text was cut or changed.");
        return cipher[..^padding];
    }

    /// <summary>In place and without a look at the padding, so that the beginning of a text can be read alone.</summary>
    public void DecryptBlocks(Span<byte> cipher)
    {
        var previous = firstVector;
        for (; cipher.Length >= BlockSize; cipher = cipher[BlockSize..])
        {
            var block = BinaryPrimitives.ReadUInt64BigEndian(cipher);
            BinaryPrimitives.WriteUInt64BigEndian(cipher, Mix(block, firstKey: 2 * Rounds - 2, step: -2) ^ previous);
            previous = block;
        }
    }

    /// <summary>One block; deciphering takes the round keys from the last to the first.</summary>
    ulong Mix(ulong block, int firstKey, int step)
    {
        var (left, right) = ((uint)(block >> 32), (uint)block);
        Swap(ref left, ref right, 4, 0x0F0F0F0F);
        Swap(ref left, ref right, 16, 0x0000FFFF);
        Swap(ref right, ref left, 2, 0x33333333);
        Swap(ref right, ref left, 8, 0x00FF00FF);
        Swap(ref left, ref right, 1, 0x55555555);

        ReadOnlySpan<uint> keys = roundKeys, placed = placedBoxes;
        for (int round = 0, key = firstKey; round < Rounds; round++, key += step)
        {
            var odd = BitOperations.RotateRight(right, 3) ^ keys[key];
            var even = BitOperations.RotateLeft(right, 1) ^ keys[key + 1];
            var mixed = left
                ^ placed[(int)(odd >> 24 & 63)] ^ placed[(int)(even >> 24 & 63) + 64]
                ^ placed[(int)(odd >> 16 & 63) + 128] ^ placed[(int)(even >> 16 & 63) + 192]
                ^ placed[(int)(odd >> 8 & 63) + 256] ^ placed[(int)(even >> 8 & 63) + 320]
                ^ placed[(int)(odd & 63) + 384] ^ placed[(int)(even & 63) + 448];
            (left, right) = (right, mixed);
        }
        (left, right) = (right, left);

        Swap(ref left, ref right, 1, 0x55555555);
        Swap(ref right, ref left, 8, 0x00FF00FF);
        Swap(ref right, ref left, 2, 0x33333333);
        Swap(ref left, ref right, 16, 0x0000FFFF);
        Swap(ref left, ref right, 4, 0x0F0F0F0F);
        return (ulong)left << 32 | right;
    }

    static void Swap(ref uint high, ref uint low, int shift, uint mask)
    {
        var difference = (high >> shift ^ low) & mask;
        low ^= difference;
        high ^= difference << shift;
    }

    static uint Turn(uint half, int by) => (half << by | half >> (28 - by)) & 0xFFFFFFF;

    /// <summary>The standard counts bits from the highest, beginning with 1.</summary>
    static ulong Pick(ulong bits, int count, ReadOnlySpan<byte> order)
    {
        var picked = 0UL;
        foreach (var place in order) picked = picked << 1 | bits >> (count - place) & 1;
        return picked;
    }

    static uint[] PlaceBoxes()
    {
        var placed = new uint[boxes.Length * 64];
        for (var i = 0; i < placed.Length; i++)
        {
            var (box, input) = (i / 64, i % 64);
            // The outer two bits choose the row, the inner four the column.
            var row = input >> 4 & 2 | input & 1;
            var output = Convert.ToUInt32(boxes[box].Substring(16 * row + (input >> 1 & 15), 1), 16);
            placed[i] = (uint)Pick((ulong)output << (28 - 4 * box), 32, BoxOrder);
        }
        return placed;
    }
}
