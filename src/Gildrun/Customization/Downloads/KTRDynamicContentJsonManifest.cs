using System.Text.Json;
using Gildrun.CardGame;

namespace Gildrun.Customization;

/// <summary>Everything that a server offers. Two addresses whose last parts are the same are taken for the same picture.</summary>
public sealed record KTRDynamicContentJsonManifest
{
    // Each entry brings at least one picture, and all are fetched at once.
    const int MostLetters = 1 << 18;

    static readonly JsonSerializerOptions reading = new() { RespectNullableAnnotations = true };

    public KTRDynamicContentJsonPromo[] promotions { get; init; } = [];
    public KTRDynamicContentJsonBg[] backgrounds { get; init; } = [];

    /// <summary>Null when the text is something else.</summary>
    public static KTRDynamicContentJsonManifest? Read(string text)
    {
        if (text.Length > MostLetters) return null;

        try
        {
            var manifest = JsonSerializer.Deserialize<KTRDynamicContentJsonManifest>(text, reading);
            return manifest is null || manifest.promotions.Contains(null!) || manifest.backgrounds.Contains(null!) ? null : manifest;
        }
        catch (JsonException)
        {
            return null;
        }
    }
}
