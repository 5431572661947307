/*
 * Reads and writes a modifier through a private record of its three serialized values, because the
 * modifier keeps them in private fields.
 */
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Game.Characters;

/// Converts modifiers to JSON for the server and for saved battles.
sealed class CharacterModifierJsonConverter : JsonConverter<CharacterModifier>
{
    public override CharacterModifier Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        var (type, operation, value) = JsonSerializer.Deserialize<Fields>(ref reader, options)!;
        return new(type, operation, value);
    }

    public override void Write(Utf8JsonWriter writer, CharacterModifier value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new Fields(value.ModifierType, value.OperationType, value.Value), options);

    /// <summary>
    /// The parameter names become the JSON property names, subject to the options' naming policy.
    /// Upgrades isn't among them, so it is 0 after reading.
    /// </summary>
    sealed record Fields(ModifierType characterModifierType, CharacterModifier.ModifyOperationType modifyOperationType, float value);
}
