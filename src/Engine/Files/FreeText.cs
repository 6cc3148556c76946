using System.Text.Encodings.Web;
using System.Text.Json;

namespace Engine.Files;

/// <summary>
/// JSON text of any shape: maps that keep their order, lists, texts, truth values, whole numbers (long) and fractions (double).
/// </summary>
public static class FreeText
{
    static readonly JsonSerializerOptions options = new() { Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    /// <summary>Throws <see cref="JsonException"/> when the text is no JSON.</summary>
    public static object? Read(string text)
    {
        using var document = JsonDocument.Parse(text);
        return ToValue(document.RootElement);
    }

    public static string Write(object? value) => JsonSerializer.Serialize(value, options);

    static object? ToValue(JsonElement element) => element.ValueKind switch
    {
        JsonValueKind.Object => ToMap(element),
        JsonValueKind.Array => element.EnumerateArray().Select(ToValue).ToList(),
        JsonValueKind.String => element.GetString(),
        JsonValueKind.Number when element.TryGetInt64(out var whole) => whole,
        JsonValueKind.Number => element.GetDouble(),
        JsonValueKind.True => true,
        JsonValueKind.False => false,
        _ => null,
    };

    static OrderedDictionary<string, object?> ToMap(JsonElement element)
    {
        var map = new OrderedDictionary<string, object?>();
        foreach (var member in element.EnumerateObject()) map[member.Name] = ToValue(member.Value);
        return map;
    }
}
