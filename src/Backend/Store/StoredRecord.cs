using System.Text.Json;
using System.Text.Json.Serialization;

namespace Backend.Store;

/// A record whose fields have the names under which they are stored. Fields that this version doesn't know are stored again as they were.
public abstract class StoredRecord
{
    internal static readonly JsonSerializerOptions Options = new() { IncludeFields = true, DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull };

    [JsonExtensionData] public Dictionary<string, JsonElement>? UnknownFields { get; set; }

    public string ToJson() => JsonSerializer.Serialize(this, GetType(), Options);

    /// Throws if a field marked with JsonRequired is missing or a value has another type.
    public static T Parse<T>(string json) where T : StoredRecord => JsonSerializer.Deserialize<T>(json, Options)!;
}
