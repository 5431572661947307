using System.Text.Json;
using System.Text.Json.Serialization;

namespace Network;

/// A password or a token. Sent as plain text, but its ToString hides the value from logs.
[JsonConverter(typeof(SecretTextJsonConverter))]
public readonly record struct RedactedText(string Text)
{
    public override string ToString() => "a secret";

    sealed class SecretTextJsonConverter : JsonConverter<RedactedText>
    {
        public override RedactedText Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetString() ?? "");
        public override void Write(Utf8JsonWriter writer, RedactedText secret, JsonSerializerOptions options) => writer.WriteStringValue(secret.Text);
    }
}
