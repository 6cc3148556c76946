using System.Text;

namespace Gildrun.Online;

/// <summary>A deal that an edition without a server ships with: its cards and how they are won, a byte for each letter.</summary>
public sealed class KTRTamskSavedDeal(int id, string deck, string solution)
{
    readonly byte[] d = Compress(deck), s = Compress(solution);

    public int id { get; } = id;
    public string deckString => field ??= Decompress(d);
    public string solutionString => field ??= Decompress(s);

    public static byte[] Compress(string text) => [.. text.Select(static letter => unchecked((byte)letter))];
    public static string Decompress(byte[] bytes) => Encoding.Latin1.GetString(bytes);
}
