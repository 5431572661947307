using System.Text.Json;
using System.Text.Json.Nodes;

namespace Backend.Functions;

/// Heroes as lists and logs show them to others: who it was, and how strong. All else that a game may have sent is left out.
static class Figures
{
    static readonly string[] shown = ["baseId", "level", "rank", "ascensionLevel"];

    public static JsonObject Of(JsonNode? hero) => new(shown.Select(key => KeyValuePair.Create(key, (JsonNode?)(Call.Optional<int?>(hero, key) ?? 0))));

    /// From a JSON text within the JSON. Null where it is none.
    public static JsonObject? Read(JsonNode? sent)
    {
        try { return sent is JsonValue text && text.TryGetValue(out string? json) && JsonNode.Parse(json) is JsonObject hero ? Of(hero) : null; }
        catch (JsonException) { return null; }
    }
}
