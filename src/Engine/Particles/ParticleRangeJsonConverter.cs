/*
 * Lets particle settings in JSON give a range as a single number or as an array of exactly two; it
 * only reads.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Engine.Particles;

/// Reads a range from one number or two: 3 or [2, 4].
sealed class ParticleRangeJsonConverter : JsonConverter<ParticleRange>
{
    public override ParticleRange Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
    {
        // The implicit conversion makes both ends equal: 3 becomes From 3, To 3.
        if (reader.TokenType == JsonTokenType.Number) return reader.GetSingle();
        var ends = JsonSerializer.Deserialize<float[]>(ref reader, options)!;
        // Order is kept, so [4, 2] gives From 4, To 2.
        return ends.Length == 2 ? new(ends[0], ends[1]) : throw new JsonException("Between needs two numbers.");
    }

    public override void Write(Utf8JsonWriter writer, ParticleRange value, JsonSerializerOptions options) => throw new NotSupportedException();
}
