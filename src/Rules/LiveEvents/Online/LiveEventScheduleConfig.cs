using System.Text.Json;
using System.Text.Json.Serialization;
using Game.Battles.Map;
using Game.Characters;
using Game.Missions;
using Infrastructure.Content;

namespace Game.LiveEvents.Online;

/// The schedule of live events. It covers four weeks and is repeated endlessly.
[Table("online/events.json")]
public sealed class LiveEventScheduleConfig
{
    public const int CycleDays = 28, MostRuns = 64;

    /// The player levels from which on the required points and the rewards of live events increase.
    public IReadOnlyList<int> Levels { get; init; } = [1];

    /// A regular player's income per day, converted to diamonds. Contains one value for each entry of `Levels`, the player levels from which on events give
    /// more.
    public IReadOnlyList<int> DayWorth { get; init; } = [0];

    public IReadOnlyDictionary<MissionType, LiveEventKindConfig> Kinds { get; init; } = new Dictionary<MissionType, LiveEventKindConfig>();
    public IReadOnlyList<LiveEventScheduleEntry> Runs { get; init; } = [];

    /// Lists of reward names. The key is the name by which a type of live event selects its list. The names are used for the event's tiers in order, and the
    /// last one always for the last tier.
    public IReadOnlyDictionary<string, IReadOnlyList<string>> Prizes { get; init; } = new Dictionary<string, IReadOnlyList<string>>();
    public IReadOnlyList<RankPrize> Ranks { get; init; } = [];

    /// The themes of the live events, ordered by date.
    public IReadOnlyList<ScheduledEventTheme> Themes { get; init; } = [];

    /// The index of the entry in Levels that applies to a player of this level.
    public int StageOf(int level) => Math.Max(0, Levels.Count(from => from <= level) - 1);
}

public sealed record LiveEventKindConfig
{
    public SideQuestType Type { get; init; }
    public BattleScenery Scenery { get; init; }
    public int Token { get; init; }
    public int FromLevel { get; init; }

    /// The rules by which the event gives points, as JSON: one object for all players, or an array with one object for each range of player levels.
    [JsonConverter(typeof(RawJsonConverter))] public required string Rules { get; init; }

    /// The event points that a regular player earns per day, for each range of player levels. The points required for rewards are multiples of Step.
    public IReadOnlyList<int> PointsADay { get; init; } = [];
    public int Step { get; init; } = 1;
    public required string Prizes { get; init; }

    /// A sticker pack that replaces one of the event's rewards while the game has a season with a sticker album.
    public StickerPackPrize? PackInSeason { get; init; }

    public string RulesAt(int stage)
    {
        using var rules = JsonDocument.Parse(Rules);
        return rules.RootElement.ValueKind == JsonValueKind.Array ? rules.RootElement[stage].GetRawText() : Rules;
    }
}

/// A live event that starts on a day of the four-week schedule. Players who haven't unlocked the feature that it is about get the type Instead. Booster is
/// the price level of its booster, which unlocks additional rewards, or 0 for none.
public sealed record LiveEventScheduleEntry(MissionType Kind, int Day, int Days, MissionType? Instead = null, int Booster = 0, bool IsForGuilds = false);

/// The sticker pack that an event gives as the reward of one of its tiers during a season. New players, who have no sticker album yet, get the tier's normal
/// reward instead.
public sealed record StickerPackPrize(int Tier, ObjectRarity Rarity);

/// The reward for a range of ranks on an event's leaderboard. `Days` is its value, measured in days of a regular player's income. `Goods` contains the names
/// of its parts in the offer schedule's table of rewards.
public sealed record RankPrize(string Ranks, float Days, IReadOnlyList<string> Goods);

public sealed record ScheduledEventTheme(int Month, int Day, LiveEventCustomAppearance Appearance);

/// Reads a part of the JSON as unchanged text.
sealed class RawJsonConverter : JsonConverter<string>
{
    public override string Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        using var json = JsonDocument.ParseValue(ref reader);
        return JsonSerializer.Serialize(json.RootElement);
    }

    public override void Write(Utf8JsonWriter writer, string value, JsonSerializerOptions options) => writer.WriteRawValue(value);
}
