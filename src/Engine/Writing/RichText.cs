using System.Globalization;
using Engine.Maths;

namespace Engine.Writing;

/// <summary>
/// Reads texts with the tags "color", "size", "b", "u", "link" and "sprite". What is no known tag is text, and a tag that
/// is never closed holds to the end.
/// </summary>
sealed class RichText
{
    public readonly record struct Run(int Start, int Length, RunStyle Style);

    enum Tag { None, Bold, Underline, Color, Size, Link, Sprite }

    static readonly Dictionary<string, Color> colors = new(StringComparer.OrdinalIgnoreCase)
    {
        ["black"] = Color.Black, ["white"] = Color.White, ["red"] = new(1, 0, 0), ["green"] = new(0, 1, 0), ["blue"] = new(0, 0, 1),
        ["yellow"] = new(1, 0.92f, 0.016f), ["orange"] = new(1, 0.5f, 0), ["purple"] = new(0.63f, 0.13f, 0.94f),
    };

    static readonly Dictionary<string, Color>.AlternateLookup<ReadOnlySpan<char>> colorsBySpan = colors.GetAlternateLookup<ReadOnlySpan<char>>();

    readonly List<Run> runs = [];
    readonly List<string> links = [];
    readonly Stack<(Tag Tag, RunStyle Before)> open = new();
    char[] letters = new char[32];
    int length;
    int runStart;
    RunStyle style;

    public List<Run> Runs => runs;
    public ReadOnlySpan<char> Letters => letters.AsSpan(0, length);
    public string Link(int number) => links[number - 1];

    /// <summary>Without a set of inline pictures, nothing counts as a tag.</summary>
    public void Read(ReadOnlySpan<char> text, SpriteSet? sprites)
    {
        runs.Clear();
        links.Clear();
        open.Clear();
        length = runStart = 0;
        style = new() { Scale = 1 };
        if (letters.Length < text.Length) letters = new char[text.Length * 2];

        while (text.Length > 0)
        {
            var tagStart = text.IndexOf('<');
            if (tagStart < 0 || sprites is null) tagStart = text.Length;
            Put(text[..tagStart]);
            text = text[tagStart..];
            if (text.Length == 0 || sprites is null) break;

            var tagEnd = text.IndexOf('>');
            if (tagEnd > 0 && TakeTag(text[1..tagEnd], sprites)) text = text[(tagEnd + 1)..];
            else
            {
                Put(text[..1]);
                text = text[1..];
            }
        }
        EndRun();
    }

    void Put(ReadOnlySpan<char> plain)
    {
        plain.CopyTo(letters.AsSpan(length));
        length += plain.Length;
    }

    void EndRun()
    {
        if (length > runStart) runs.Add(new(runStart, length - runStart, style));
        runStart = length;
    }

    bool TakeTag(ReadOnlySpan<char> tag, SpriteSet sprites)
    {
        if (tag.StartsWith("/")) return Close(tag[1..]);

        var nameEnd = tag.IndexOfAny(' ', '=');
        var kind = KindOf(nameEnd < 0 ? tag : tag[..nameEnd]);
        var value = nameEnd >= 0 && tag[nameEnd] == '=' ? FirstValue(tag[(nameEnd + 1)..]) : default;
        switch (kind)
        {
            case Tag.Bold: return Open(kind, style with { IsBold = true });
            case Tag.Underline: return Open(kind, style with { IsUnderlined = true });
            case Tag.Color: return TryColor(value, out var color) && Open(kind, style with { Color = color });
            case Tag.Size: return TrySize(value, out var sized) && Open(kind, sized);
            case Tag.Link:
                links.Add(value.ToString());
                return Open(kind, style with { Link = links.Count });
            case Tag.Sprite: return PutSprite(tag, value, sprites);
            default: return false;
        }
    }

    bool Open(Tag tag, RunStyle next)
    {
        EndRun();
        open.Push((tag, style));
        style = next;
        return true;
    }

    bool Close(ReadOnlySpan<char> name)
    {
        var tag = KindOf(name);
        if (tag is Tag.None or Tag.Sprite) return false;

        EndRun();
        // A tag that was not opened is passed over; one that was closes those inside of it.
        var isOpen = false;
        foreach (var (known, _) in open) isOpen |= known == tag;
        while (isOpen)
        {
            var (closed, before) = open.Pop();
            style = before;
            if (closed == tag) break;
        }
        return true;
    }

    bool PutSprite(ReadOnlySpan<char> tag, ReadOnlySpan<char> setName, SpriteSet sprites)
    {
        var set = setName.Length > 0 ? SpriteSet.Named.GetValueOrDefault(setName.ToString()) : sprites;
        if (set is null) return false;

        var sprite = Attribute(tag, " index=") is { Length: > 0 } index && int.TryParse(index, CultureInfo.InvariantCulture, out var number)
            ? set.Find(number) : set.Find(Attribute(tag, " name="));
        if (sprite is null) return false;

        EndRun();
        var outer = style;
        style = outer with { Sprite = sprite, SpriteSet = set, Color = TryColor(Attribute(tag, " color="), out var tint) ? tint : Color.White };
        // Stands for one letter, so that lines break around it.
        Put("\uFFFC");
        EndRun();
        style = outer;
        return true;
    }

    bool TrySize(ReadOnlySpan<char> value, out RunStyle sized)
    {
        var isPart = value.EndsWith("%");
        sized = style;
        if (!float.TryParse(isPart ? value[..^1] : value, CultureInfo.InvariantCulture, out var size)) return false;
        if (size is not (> 0 and < float.PositiveInfinity)) return false;

        sized = isPart ? style with { Scale = size / 100, Size = 0 } : style with { Size = size };
        return true;
    }

    // Whole texts are shown in capitals, their tags with them.
    static Tag KindOf(ReadOnlySpan<char> name)
    {
        Span<char> small = stackalloc char[8];
        var length = name.ToLowerInvariant(small);
        return length < 0 ? Tag.None : small[..length] switch
        {
            "b" => Tag.Bold,
            "u" => Tag.Underline,
            "color" => Tag.Color,
            "size" => Tag.Size,
            "link" => Tag.Link,
            "sprite" => Tag.Sprite,
            _ => Tag.None,
        };
    }

    static bool TryColor(ReadOnlySpan<char> value, out Color color) =>
        value.StartsWith("#") ? Color.TryFromHex(value, out color) : colorsBySpan.TryGetValue(value, out color);

    static ReadOnlySpan<char> Attribute(ReadOnlySpan<char> tag, ReadOnlySpan<char> name)
    {
        var start = tag.IndexOf(name, StringComparison.OrdinalIgnoreCase);
        return start < 0 ? default : FirstValue(tag[(start + name.Length)..]);
    }

    static ReadOnlySpan<char> FirstValue(ReadOnlySpan<char> text)
    {
        if (text.StartsWith("\""))
        {
            text = text[1..];
            var quote = text.IndexOf('"');
            return quote < 0 ? text : text[..quote];
        }
        var blank = text.IndexOf(' ');
        return blank < 0 ? text : text[..blank];
    }
}
