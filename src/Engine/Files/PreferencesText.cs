using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Files;

/// <summary>How preferences are written. Made while the program compiles, since finding it out takes longer than any start may.</summary>
// Each in a line of its own, so that a damaged one costs no other.
[JsonSourceGenerationOptions(WriteIndented = true)]
[JsonSerializable(typeof(Dictionary<string, JsonElement>), TypeInfoPropertyName = "All")]
[JsonSerializable(typeof(int))]
[JsonSerializable(typeof(string))]
sealed partial class PreferencesText : JsonSerializerContext;
