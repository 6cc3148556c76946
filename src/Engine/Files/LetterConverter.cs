/*
 * Reads a char from JSON text or a number, and writes it as text.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Files;

/// <summary>A single character, which other writers give as its number.</summary>
sealed class LetterConverter : JsonConverter<char>
{
    public override char Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // Numbers above 65535 throw.
        if (reader.TokenType == JsonTokenType.Number) return (char)reader.GetUInt16();
        // Only the first UTF-16 unit counts; empty text gives '\0'.
        return reader.GetString() is { Length: > 0 } text ? text[0] : '\0';
    }

    public override void Write(Utf8JsonWriter writer, char value, JsonSerializerOptions options) => writer.WriteStringValue([value]);
}
