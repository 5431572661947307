using System.Text.Json;
using System.Text.Json.Serialization;

namespace Network;

/// A password or a token. Goes over the line as a plain text, but whoever writes down what was asked doesn't write this.
[JsonConverter(typeof(SecretTextJsonConverter))]
public readonly record struct SecretText(string Text)
{
    public override string ToString() => "a secret";

    sealed class SecretTextJsonConverter : JsonConverter<SecretText>
    {
        public override SecretText Read(ref Utf8JsonReader reader, Type type, JsonSerializerOptions options) => new(reader.GetString() ?? "");
        public override void Write(Utf8JsonWriter writer, SecretText secret, JsonSerializerOptions options) => writer.WriteStringValue(secret.Text);
    }
}
