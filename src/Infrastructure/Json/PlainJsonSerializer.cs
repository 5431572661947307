using System.Text.Json;

namespace Infrastructure.Json;

/// Writes and reads plain records as JSON: all fields and properties by name, without type names.
public static class PlainJsonSerializer
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, options);

    /// Creates a deep copy.
    public static T JsonCopy<T>(this T obj) => Read<T>(Write(obj))!;

    /// Creates an object of another type from the members that both have in common.
    public static T JsonCopy<S, T>(this S obj) => Read<T>(Write(obj))!;
}
