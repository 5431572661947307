using System.Text.Json;
using System.Text.Json.Nodes;

namespace Backend.Functions;

/// Heroes as lists and logs show them to others: who it was, and how strong. All else that a game may have sent is left out.
static class HeroSummaryJson
{
    const int Highest = 999;                                      // games count up to a level

    public static JsonObject Of(JsonNode? hero)
    {
        return new() { ["baseId"] = Number("baseId"), ["level"] = Grown("level"), ["rank"] = Grown("rank"), ["ascensionLevel"] = Grown("ascensionLevel") };

        int Number(string key) => Call.Optional<int?>(hero, key) ?? 0;
        int Grown(string key) => Math.Clamp(Number(key), 0, Highest);
    }

    /// From a JSON text within the JSON. Null where it is none.
    public static JsonObject? Read(JsonNode? sent)
    {
        try { return sent is JsonValue text && text.TryGetValue(out string? json) && JsonNode.Parse(json) is JsonObject hero ? Of(hero) : null; }
        catch (JsonException) { return null; }
    }
}
