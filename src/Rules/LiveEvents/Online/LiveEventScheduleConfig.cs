using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Battles.Map;
using Game.Characters;
using Game.Missions;
using Infrastructure.Content;

namespace Game.LiveEvents.Online;

/// Four weeks of live events, which begin again for ever.
[Table("online/events.json")]
public sealed class LiveEventScheduleConfig
{
    public const int CycleDays = 28, MostRuns = 64;

    /// Where points and prizes rise, each from one of these levels of the player on.
    public IReadOnlyList<int> Levels { get; init; } = [1];

    /// What a regular player earns on a day at those levels, in diamonds.
    public IReadOnlyList<int> DayWorth { get; init; } = [0];

    public IReadOnlyDictionary<MissionType, LiveEventKindConfig> Kinds { get; init; } = new Dictionary<MissionType, LiveEventKindConfig>();
    public IReadOnlyList<LiveEventScheduleEntry> Runs { get; init; } = [];

    /// Rows of goods, the first tier first, by their names.
    public IReadOnlyDictionary<string, IReadOnlyList<string>> Prizes { get; init; } = new Dictionary<string, IReadOnlyList<string>>();
    public IReadOnlyList<RankPrize> Ranks { get; init; } = [];

    /// By the time of the year, the first day first.
    public IReadOnlyList<EventTheme> Themes { get; init; } = [];

    /// The place among Levels that a player of this level has reached.
    public int StageOf(int level) => Math.Max(0, Levels.Count(from => from <= level) - 1);
}

public sealed record LiveEventKindConfig
{
    public SideQuestType Type { get; init; }
    public BattleScenery Scenery { get; init; }
    public int Token { get; init; }
    public int FromLevel { get; init; }

    /// One for all levels, or a list with one for each.
    [JsonConverter(typeof(RawJsonConverter))] public required string Rules { get; init; }

    /// What a regular player earns on a day, by level; and what all points are a multiple of.
    public IReadOnlyList<int> PointsADay { get; init; } = [];
    public int Step { get; init; } = 1;
    public required string Prizes { get; init; }

    /// A pack of stickers in place of one of the player's own prizes, if the event lies within a season.
    public StickerPackPrize? PackInSeason { get; init; }

    public string RulesAt(int stage)
    {
        using var rules = JsonDocument.Parse(Rules);
        return rules.RootElement.ValueKind == JsonValueKind.Array ? rules.RootElement[stage].GetRawText() : Rules;
    }
}

/// An event from a day of the cycle on. Players who haven't opened what Kind is about get the kind Instead.
public sealed record LiveEventScheduleEntry(MissionType Kind, int Day, int Days, MissionType? Instead = null, int Booster = 0, bool IsForGuilds = false);

/// From the second of the plan's levels on: by then everybody has an album.
public sealed record StickerPackPrize(int Tier, ObjectRarity Rarity);

/// What a band of ranks wins, worth so many days of a regular player.
public sealed record RankPrize(string Ranks, float Days, IReadOnlyList<string> Goods);

public sealed record EventTheme(int Month, int Day, LiveEventCustomAppearance Appearance);

/// Keeps a piece of JSON as it is written.
sealed class RawJsonConverter : JsonConverter<string>
{
    public override string Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        using var json = JsonDocument.ParseValue(ref reader);
        return JsonSerializer.Serialize(json.RootElement);
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteRawValue(value);
}
