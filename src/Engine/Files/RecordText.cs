using System.Reflection;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization.Metadata;

namespace Engine.Files;

/// <summary>
/// Plain records as JSON text: their public fields in the order of declaration, enumerations as numbers.
/// Missing fields keep their defaults, unknown ones are passed over.
/// </summary>
public static class RecordText
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { OnlyFields } },
        Converters = { new LetterConverter() },
    };

    public static string Write<T>(T record) => JsonSerializer.Serialize(record, options);

    /// <summary>Throws <see cref="JsonException"/> when the text is no JSON or of another shape.</summary>
    public static T? Read<T>(string text) => JsonSerializer.Deserialize<T>(text, options);

    static void OnlyFields(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object) return;

        var fields = type.Properties.Where(p => p.AttributeProvider is FieldInfo).OrderBy(p => Depth((FieldInfo)p.AttributeProvider!))
            .ThenBy(p => ((FieldInfo)p.AttributeProvider!).MetadataToken).ToArray();
        type.Properties.Clear();
        foreach (var field in fields) type.Properties.Add(field);
    }

    // The fields of a base class come before those of the classes made from it.
    static int Depth(FieldInfo field)
    {
        var depth = 0;
        for (var type = field.DeclaringType; type is not null; type = type.BaseType) depth++;
        return depth;
    }
}
