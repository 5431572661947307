using System.Text.Json;
using System.Text.Json.Serialization;

namespace Backend.Store;

/// Converts records and the answers of server functions to JSON. Fields without a value are left out.
static class RecordSerializer
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    public static string Serialize<T>(T record) => JsonSerializer.Serialize(record, options);

    /// Throws a JsonException if a field marked with JsonRequired is missing or a value has another type.
    public static T Parse<T>(string json) => JsonSerializer.Deserialize<T>(json, options)!;
}
