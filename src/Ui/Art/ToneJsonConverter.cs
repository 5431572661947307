/*
 * Converts colours through their hex text. Writing pads to six digits, so that 0x2F becomes
 * "#00002f"; reading leaves the format to Tone.Parse.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Art;

/// Reads and writes colours as "#2f6fd6".
sealed class ToneJsonConverter : JsonConverter<Tone>
{
    public override Tone Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        => Tone.Parse(reader.GetString()!);

    public override void Write(Utf8JsonWriter writer, Tone tone, JsonSerializerOptions options)
        => writer.WriteStringValue($"#{tone.Rgb:x6}");
}
