/*
 * Lets the JSON serializer build a curve from an array of number pairs; it only reads, and writing
 * throws.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Animation;

/// Reads a curve from its keys: [[0, 0], [0.2, 1], [1, 0]].
sealed class CurveJsonConverter : JsonConverter<Curve>
{
    public override Curve Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        var keys = JsonSerializer.Deserialize<float[][]>(ref reader, options)!;
        // Numbers after a key's second are ignored; a shorter key throws.
        return new([.. keys.Select(key => (key[0], key[1]))]);
    }

    public override void Write(Utf8JsonWriter writer, Curve value, JsonSerializerOptions options) => throw new NotSupportedException();
}
