using System.Text.Json;
using System.Text.Json.Serialization;
using SkiaSharp;

namespace Engine.Content;

/// Reads a colour from a text such as "#ffb04a".
sealed class ColorJsonConverter : JsonConverter<SKColor>
{
    public override SKColor Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => SKColor.Parse(reader.GetString());

    public override void Write(Utf8JsonWriter writer, SKColor value, JsonSerializerOptions options) => throw new NotSupportedException();
}
