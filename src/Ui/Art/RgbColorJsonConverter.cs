/*
 * Lets System.Text.Json store a colour as one string, leaving the parsing to RgbColor.Parse.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Art;

/// Reads and writes colours as "#2f6fd6".
sealed class RgbColorJsonConverter : JsonConverter<RgbColor>
{
    public override RgbColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options)
        => RgbColor.Parse(reader.GetString()!);

    /// <summary>
    /// Pads with zeros to at least six lowercase digits, so 0x2A becomes "#00002a".
    /// </summary>
    public override void Write(Utf8JsonWriter writer, RgbColor color, JsonSerializerOptions options)
        => writer.WriteStringValue($"#{color.Rgb:x6}");
}
