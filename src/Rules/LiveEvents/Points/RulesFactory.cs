using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Arena;
using Game.Artifacts;
using Game.Characters;
using Game.Rewards.Items;
using Game.StaticData.Tables;
using Infrastructure.Logging;

namespace Game.LiveEvents.Points;

/// Reads from JSON the rules by which a live event gives points.
public static class RulesFactory
{
    static readonly JsonSerializerOptions options = new()
    {
        IncludeFields = true,
        Converters =
        {
            new Table<PerRarityData<int>, ObjectRarity, int>(), new Table<PerRarityData<IReadOnlyList<int>?>, ObjectRarity, IReadOnlyList<int>?>(),
            new Table<PerArtifactTypeData<IReadOnlyList<int>?>, ArtifactType, IReadOnlyList<int>?>(), new Table<PerRuzOriTierData<int>, TierType, int>(),
            new Table<PerDragonFoodSizeData<int>, DragonFoodSize, int>(),
        },
    };

    /// Creates the scoring rules of a live event from JSON, as an object of the given class. Null if the JSON is invalid.
    public static ILiveEventRules? Create(Type rules, string eventId, string? pointRules)
    {
        try { return (ILiveEventRules?)JsonSerializer.Deserialize(pointRules ?? "", rules, options); }
        catch (JsonException e)
        {
            VududuzLogger.LogReportedErrorOnce($"RulesFactory: Create: {e.Message}, check event `{eventId}`", $"RulesFactory_{eventId}");
            return null;
        }
    }

    /// Reads a JSON object with a key for each enum value, such as "legendary" for Legendary.
    sealed class Table<TTable, TEnum, TData> : JsonConverter<TTable> where TTable : PerEnumData<TEnum, TData>, new() where TEnum : struct, Enum
    {
        public override TTable Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
        {
            var table = new TTable();
            foreach (var (key, value) in JsonSerializer.Deserialize<Dictionary<string, TData>>(ref reader, options) ?? [])
                if (Enum.TryParse<TEnum>(key, ignoreCase: true, out var member)) table.SettableInstance[member] = value;
            return table;
        }

        public override void Write(Utf8JsonWriter writer, TTable value, JsonSerializerOptions options) => throw new NotSupportedException();
    }
}
