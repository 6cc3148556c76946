using System.Text;

namespace Gildrun.Core;

/// <summary>Several texts at once, and a search, for text builders.</summary>
public static class StringBuilderExtensions
{
    public static StringBuilder Append(this StringBuilder builder, params ReadOnlySpan<string?> strings)
    {
        foreach (var text in strings) builder.Append(text);
        return builder;
    }

    /// <summary>The line ends alike on every system.</summary>
    public static StringBuilder AppendLine(this StringBuilder builder, params ReadOnlySpan<string?> strings) =>
        builder.Append(strings).Append('\n');

    /// <summary>Where the text first stands at or after the start, or -1.</summary>
    public static int IndexOf(this StringBuilder builder, string? toFind, int startIndex, bool ignoreCase)
    {
        if (string.IsNullOrEmpty(toFind)) return -1;

        for (var i = startIndex; i <= builder.Length - toFind.Length; i++)
            if (StandsAt(builder, toFind, i, ignoreCase)) return i;
        return -1;
    }

    static bool StandsAt(StringBuilder builder, string toFind, int index, bool ignoreCase)
    {
        for (var i = 0; i < toFind.Length; i++)
        {
            var (found, wanted) = (builder[index + i], toFind[i]);
            if (found != wanted && !(ignoreCase && char.ToLowerInvariant(found) == char.ToLowerInvariant(wanted))) return false;
        }
        return true;
    }
}
