using System.Text.Json;
using System.Text.Json.Nodes;

namespace Backend.Functions;

/// Short descriptions of heroes for lists and logs: which hero, and how strong. Drops all other fields that a client sent.
static class HeroSummaryJson
{
    const int Highest = 999;                                      // levels and ranks in a client's data are clamped to this

    public static JsonObject Of(JsonNode? hero)
    {
        return new() { ["baseId"] = Number("baseId"), ["level"] = Grown("level"), ["rank"] = Grown("rank"), ["ascensionLevel"] = Grown("ascensionLevel") };

        int Number(string key) => Call.Optional<int?>(hero, key) ?? 0;
        int Grown(string key) => Math.Clamp(Number(key), 0, Highest);
    }

    /// Reads the short description of a hero from a field whose value is itself a JSON text. Null if the text isn't valid.
    public static JsonObject? Read(JsonNode? sent)
    {
        try { return sent is JsonValue text && text.TryGetValue(out string? json) && JsonNode.Parse(json) is JsonObject hero ? Of(hero) : null; }
        catch (JsonException) { return null; }
    }
}
