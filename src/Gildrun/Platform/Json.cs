using System.Text.Encodings.Web;
using System.Text.Json;

namespace Gildrun.Platform;

/// <summary>
/// JSON of any shape. An object is a dictionary, an array a list, a number without a point a long, any other a double.
/// </summary>
public static class Json
{
    static readonly JsonSerializerOptions writing = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Throws <see cref="JsonException"/> when the text is no JSON.</summary>
    public static object? Read(string text)
    {
        using var document = JsonDocument.Parse(text);
        try
        {
            return Value(document.RootElement);
        }
        // Half of a letter that takes two is found only when its text is taken out.
        catch (InvalidOperationException exception)
        {
            throw new JsonException(exception.Message, exception);
        }
    }

    public static string Write(object? value) => JsonSerializer.Serialize(value, writing);

    static object? Value(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => Object(element),
        JsonValueKind.Array => element.EnumerateArray().Select(Value).ToList(),
        JsonValueKind.Number => Number(element),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    static Dictionary<string, object?> Object(JsonElement element)
    {
        var members = new Dictionary<string, object?>();
        foreach (var member in element.EnumerateObject()) members[member.Name] = Value(member.Value);
        return members;
    }

    // What no long can hold counts as 0, as callers of whole numbers expect.
    static object Number(JsonElement element)
    {
        if (element.GetRawText().Contains('.')) return element.GetDouble();
        return element.TryGetInt64(out var whole) ? whole : 0L;
    }
}
