using System.Collections;
using System.Collections.Immutable;
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;
using Game.Arena;
using Game.Characters;
using Game.Chat;
using Game.GuildBosses.Services;
using Game.Guilds;
using Game.Guilds.Activities;
using Game.Guilds.Leaderboards;
using Game.Identity;
using Game.Inbox;
using Game.Leaderboards;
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

    static readonly Type[] askedByScreens =
    [
        typeof(PotentialBattlesDTO), typeof(BattleLogsDTO), typeof(ArenaLeaderboardDto), typeof(StageLeaderboardResponseDTO), typeof(LiveEventLeaderboardDto),
        typeof(GuildListResponseDTO), typeof(GuildLeaderboardResponseDTO), typeof(GuildExtendedData),
        typeof(GetActivitiesStateResponseDTO), typeof(AddChatMessageResponseDTO),
    ];

    /// Prepares the serializer for the types that are needed at the start. Called while the game loads, since each type's first use takes several frames.
    public static void WarmUp()
    {
        WarmUp(askedAtTheStart);
        Read<ArenaPlayer>("{}");
        Write(new Dictionary<string, object?> { ["text"] = "", ["number"] = 0, ["time"] = 0L, ["avatar"] = new AvatarDto().AsDict() });
        Write(new List<PotentialStatus> { new() { statModifier = new(default, default, 1),
            filters = [StatusFilterExtensions.CreateClassStatusFilter(default)] } });
    }

    /// Prepares the serializer for types that are needed later. Called after the start, when there is time to also read and write an example of each type.
    public static void WarmUpForScreens()
    {
        WarmUp([.. askedAtTheStart, .. askedByScreens], isTried: true);
        Read<CharacterModifier>(Write(new CharacterModifier(default, default, 1)), isAdvanced: true);
    }

    static void WarmUp(Type[] answers, bool isTried = false)
    {
        foreach (var options in new[] { simple, advanced })
        {
            options.MakeReadOnly(populateMissingResolver: true);
            var known = new HashSet<Type>();
            foreach (var type in answers) LookAt(type, options, known);
            if (!isTried) continue;
            foreach (var type in answers) JsonSerializer.Serialize(JsonSerializer.Deserialize(Example(type, options, [])!, type, options), type, options);
        }
    }

    public static string Write<T>(T value) => JsonSerializer.Serialize(value, advanced);

    public static T? Read<T>(string json, bool isAdvanced = false) => JsonSerializer.Deserialize<T>(json, isAdvanced ? advanced : simple);

    /// Parses JSON into dictionaries, lists, strings, longs, doubles and booleans.
    public static object? Tree(string json)
    {
        using var document = JsonDocument.Parse(json);
        return Tree(document.RootElement);
    }

    static object? Tree(JsonElement json) => json.ValueKind switch
    {
        JsonValueKind.Object => json.EnumerateObject().ToDictionary(object (member) => member.Name, member => Tree(member.Value)),
        JsonValueKind.Array => json.EnumerateArray().Select(Tree).ToList(),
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

    /// Creates an example with a value in each member and list, so that all code for reading it is compiled. Null if the type has none.
    static JsonNode? Example(Type type, JsonSerializerOptions options, ImmutableHashSet<Type> around)
    {
        if (around.Contains(type)) return null;                   // the type contains itself
        var (info, within) = (options.GetTypeInfo(type), around.Add(type));
        switch (info.Kind)
        {
            case JsonTypeInfoKind.Object:
                return new JsonObject(
                    from member in info.Properties
                    let value = Example(member.PropertyType, options, within)
                    where value != null
                    select KeyValuePair.Create(member.Name, (JsonNode?)value));
            case JsonTypeInfoKind.Enumerable:
                return Example(info.ElementType!, options, within) is { } element ? new JsonArray(element) : new JsonArray();
            case JsonTypeInfoKind.Dictionary:
                return Example(info.ElementType!, options, within) is { } entry ? new JsonObject { ["0"] = entry } : new JsonObject();
            default:
                var plain = Nullable.GetUnderlyingType(type) ?? type;
                if (plain == typeof(string)) return "";
                return plain.IsValueType || plain.GetConstructor([]) != null
                    ? JsonSerializer.SerializeToNode(Activator.CreateInstance(plain), plain, options) : null;
        }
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
