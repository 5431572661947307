using System.Text.Json;

namespace Infrastructure.Json;

/// How plain records are written: all their fields and properties, under their own names, without the names of types.
public static class PlainJsonSerializer
{
    static readonly JsonSerializerOptions options = new() { IncludeFields = true, IgnoreReadOnlyProperties = true };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, options);
    public static T? Read<T>(string json) => JsonSerializer.Deserialize<T>(json, options);

    /// A deep copy.
    public static T JsonCopy<T>(this T obj) => Read<T>(Write(obj))!;

    /// What both types name alike is taken over.
    public static T JsonCopy<S, T>(this S obj) => Read<T>(Write(obj))!;
}
