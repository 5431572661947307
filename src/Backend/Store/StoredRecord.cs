using System.Text.Json;
using System.Text.Json.Serialization;

namespace Backend.Store;

/// A record whose fields have the names under which they are stored. Fields that only a newer version knows stay in it.
public abstract class StoredRecord
{
    [JsonExtensionData] public Dictionary<string, JsonElement>? UnknownFields { get; set; }
}
