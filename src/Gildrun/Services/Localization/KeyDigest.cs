namespace Gildrun.Services;

/// <summary>
/// A short number for the name of a key. Both the compiler and the game compute it, so that the game finds the keys of a
/// table without the slow digest that their own numbers come from.
/// </summary>
static class KeyDigest
{
    public static ulong Of(ReadOnlySpan<char> name)
    {
        var digest = 14695981039346656037;
        foreach (var letter in name) digest = unchecked((digest ^ letter) * 1099511628211);
        return digest;
    }
}
