namespace Gildrun.Services;

public static partial class LocKey
{
    /// <summary>The number of a key by its whole name, such as "KTR.OK"; 0 when there is none.</summary>
    internal static int Find(ReadOnlySpan<char> name)
    {
        var place = Digests.BinarySearch(KeyDigest.Of(name));
        return place < 0 ? 0 : Numbers[place];
    }
}
