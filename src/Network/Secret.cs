using System.Text.Json;
using System.Text.Json.Serialization;

namespace Network;

/// A password or a token. Goes over the line as a plain text, but whoever writes down what was asked doesn't write this.
[JsonConverter(typeof(Converter))]
public readonly record struct Secret(string Text)
{
    public override string ToString() => "a secret";

    sealed class Converter : JsonConverter<Secret>
    {
        public override Secret Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetString() ?? "");
        public override void Write(Utf8JsonWriter writer, Secret secret, JsonSerializerOptions options) => writer.WriteStringValue(secret.Text);
    }
}
