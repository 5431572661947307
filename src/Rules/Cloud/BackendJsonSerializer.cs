/*
 * Converts between the server's JSON and the game's types with System.Text.Json. Two sets of
 * options share the same converters: Write and advanced reads use the full one, while ordinary
 * reads leave dictionary members alone. ParseUntyped needs no target type and builds plain
 * collections instead.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Game.Characters;
using Game.StaticData.Tables;
using Game.Summons;

namespace Game.Cloud;

/// Reads and writes the server's JSON: members by their exact names, enum values as numbers.
public static class BackendJsonSerializer
{
    /// <summary>
    /// IncludeFields is needed for types such as ChatMessage, which keep their data in public
    /// fields.
    /// </summary>
    static readonly JsonSerializerOptions advanced = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new PerCurrency<SupportSummonCountersAdjustments?>(), new RarityWeights(), new CharacterModifierJsonConverter() },
    };

    /// <summary>
    /// Copies advanced, so it must stay below it: static fields are initialized in the order they
    /// are written.
    /// </summary>
    static readonly JsonSerializerOptions simple = new(advanced) { TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropDictionaries } } };

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, advanced);

    public static T? Read<T>(string json, bool isAdvanced = false) => JsonSerializer.Deserialize<T>(json, isAdvanced ? advanced : simple);

    /// Parses JSON into dictionaries, lists, strings, longs, doubles and booleans.
    public static object? ParseUntyped(string json)
    {
        using var document = JsonDocument.Parse(json);
        // The result is built completely before the document is disposed. Lazy sequences would
        // read from it too late.
        return ParseUntyped(document.RootElement);
    }

    /// <summary>
    /// Numbers become longs if they are written as integers that fit, otherwise doubles: 5 gives a
    /// long, 5.0 a double. The cast to object keeps the long from being converted to a double. A
    /// repeated member name throws.
    /// </summary>
    static object? ParseUntyped(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => json.EnumerateObject().ToDictionary(object (member) => member.Name, member => ParseUntyped(member.Value)),
        JsonValueKind.Array => json.EnumerateArray().Select(ParseUntyped).ToList(),
        JsonValueKind.String => json.GetString(),
        JsonValueKind.Number => json.TryGetInt64(out var whole) ? whole : (object)json.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        _ => null,
    };

    /// <summary>
    /// Without a setter, a member is skipped in reading and keeps the value its constructor gave
    /// it. Members filled through a constructor parameter are left as they are.
    /// </summary>
    static void DropDictionaries(JsonTypeInfo type)
    {
        foreach (var member in type.Properties.Where(member => member.AssociatedParameter == null && member.PropertyType.IsAssignableTo(typeof(IDictionary))))
            member.Set = null;
    }

    /// Reads an object with a value for each currency, by its name or its number.
    sealed class PerCurrency<T> : JsonConverter<PerSummonCurrencyData<T>>
    {
        public override PerSummonCurrencyData<T> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var data = new PerSummonCurrencyData<T>();
            foreach (var (currency, value) in JsonSerializer.Deserialize<Dictionary<SummonCurrency, T>>(ref reader, options)!) data.Add(currency, value);
            return data;
        }

        public override void Write(Utf8JsonWriter writer, PerSummonCurrencyData<T> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.ToDictionary(), options);
    }

    /// Reads an object with a number for each rarity. Its keys are the rarities' names in lower case.
    sealed class RarityWeights : JsonConverter<PerRarityData<float>>
    {
        public override PerRarityData<float> Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var data = new PerRarityData<float>();
            // Read with string keys first, so that Enum.Parse can ignore their case. A name that
            // is no ObjectRarity throws.
            foreach (var (name, weight) in JsonSerializer.Deserialize<Dictionary<string, float>>(ref reader, options)!)
                data.Add(Enum.Parse<ObjectRarity>(name, ignoreCase: true), weight);
            return data;
        }

        /// <summary>
        /// The invariant culture keeps the keys the same in every language; Turkish rules would
        /// turn "I" into a dotless letter.
        /// </summary>
        public override void Write(Utf8JsonWriter writer, PerRarityData<float> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.ToDictionary(entry => entry.Key.ToString().ToLowerInvariant(), entry => entry.Value), options);
    }
}
