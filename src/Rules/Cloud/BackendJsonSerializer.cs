using System.Collections;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Game.Arena;
using Game.Characters;
using Game.GuildBosses.Services;
using Game.Identity;
using Game.Inbox;
using Game.LiveEvents.Online;
using Game.Offers;
using Game.StaticData.Tables;
using Game.Summons;
using Game.Summons.Featured;
using Game.Summons.Server;

namespace Game.Cloud;

/// Reads and writes the server's JSON: members by their exact names, enum values as numbers.
public static class BackendJsonSerializer
{
    static readonly JsonSerializerOptions advanced = new()
    {
        IncludeFields = true,
        DefaultIgnoreCondition = JsonIgnoreCondition.WhenWritingNull,
        Converters = { new PerCurrency<SupportSummonCountersAdjustments?>(), new RarityWeights(), new CharacterModifierJsonConverter() },
    };

    static readonly JsonSerializerOptions simple = new(advanced) { TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropDictionaries } } };

    static readonly Type[] askedAtTheStart =
    [
        typeof(ArenaMessage), typeof(AllBackendOffersDto), typeof(FeaturedSummonEventDto),
        typeof(GetSummonsInfoResponseDto), typeof(SeasonalArenaStatusConfigDTO[]),
        typeof(LiveEventsDto), typeof(GetCycleDataResponseDTO),
    ];

    /// Prepares the serializer for the types that are needed at the start. Called while the game loads, since each type's first use takes several frames.
    public static void WarmUp()
    {
        foreach (var options in new[] { simple, advanced })
        {
            options.MakeReadOnly(populateMissingResolver: true);
            var known = new HashSet<Type>();
            foreach (var type in askedAtTheStart) LookAt(type, options, known);
        }
        Read<ArenaPlayer>("{}");
        Write(new Dictionary<string, object?> { ["text"] = "", ["number"] = 0, ["time"] = 0L, ["avatar"] = new AvatarDto().AsDict() });
        Write(new List<PotentialStatus> { new() { statModifier = new(default, default, 1),
            filters = [StatusClassFilterExtensions.CreateClassStatusFilter(default)] } });
    }

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, advanced);

    public static T? Read<T>(string json, bool isAdvanced = false) => JsonSerializer.Deserialize<T>(json, isAdvanced ? advanced : simple);

    /// Parses JSON into dictionaries, lists, strings, longs, doubles and booleans.
    public static object? ParseUntyped(string json)
    {
        using var document = JsonDocument.Parse(json);
        return ParseUntyped(document.RootElement);
    }

    static object? ParseUntyped(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => json.EnumerateObject().ToDictionary(object (member) => member.Name, member => ParseUntyped(member.Value)),
        JsonValueKind.Array => json.EnumerateArray().Select(ParseUntyped).ToList(),
        JsonValueKind.String => json.GetString(),
        JsonValueKind.Number => json.TryGetInt64(out var whole) ? whole : (object)json.GetDouble(),
        JsonValueKind.True or JsonValueKind.False => json.GetBoolean(),
        _ => null,
    };

    /// Prepares the serializer for a type and for the types of all its members and elements.
    static void LookAt(Type type, JsonSerializerOptions options, HashSet<Type> known)
    {
        if (!known.Add(type)) return;
        foreach (var member in options.GetTypeInfo(type).Properties) LookAt(member.PropertyType, options, known);
        foreach (var part in type.IsArray ? [type.GetElementType()!] : type.GetGenericArguments()) LookAt(part, options, known);
    }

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
            foreach (var (name, weight) in JsonSerializer.Deserialize<Dictionary<string, float>>(ref reader, options)!)
                data.Add(Enum.Parse<ObjectRarity>(name, ignoreCase: true), weight);
            return data;
        }

        public override void Write(Utf8JsonWriter writer, PerRarityData<float> value, JsonSerializerOptions options) =>
            JsonSerializer.Serialize(writer, value.ToDictionary(entry => entry.Key.ToString().ToLowerInvariant(), entry => entry.Value), options);
    }
}
