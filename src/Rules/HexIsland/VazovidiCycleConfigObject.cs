using Game.Artifacts;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;
using Infrastructure.Localization;

namespace Game.HexIsland;

/// The cycles of the Mystery Island. The islands appear in turn and are repeated endlessly.
[Table("island/cycles.json")]
public sealed class VazovidiCycleConfigObject
{
    public int cycleLengthInDays { get; init; } = 14;

    /// When the first island of the Mystery Island appeared, in the player's local time. The times of all later islands are calculated from this.
    public DateTime FirstCycleStart { get; init; } = new(2025, 2, 6, 9, 0, 0);
    public IReadOnlyList<CycleData> cycles { get; init; } = [];

    /// The rewards on the Mystery Island, by the letters that mark their tiles in the text maps of the islands.
    public IReadOnlyDictionary<string, PerDifficultyData<PlayerReward?>> Prizes { get; init; } = new Dictionary<string, PerDifficultyData<PlayerReward?>>();
    public IReadOnlyDictionary<string, IslandBattlefieldConfig> Grounds { get; init; } = new Dictionary<string, IslandBattlefieldConfig>();
}

/// The definition of one of the maps that the Mystery Island uses in turn. mapRef is the name of its text map.
public sealed class CycleData
{
    public required string mapRef { get; init; }

    /// The number of this map of the Mystery Island as text, such as "2". Reported to analytics and shown to the player.
    public required string analyticsName { get; init; }
    public required string title { get; init; }

    public IReadOnlyList<CharacterBaseData> Guards { get; init; } = [];

    /// The island's bosses, ordered by the digits that mark their tiles in the island's text map.
    public IReadOnlyList<IslandBossConfig> Bosses { get; init; } = [];

    /// For each tower on the Mystery Island, the rule about which heroes may fight there. Ordered by distance from the start tile.
    public IReadOnlyList<BattleRule> Towers { get; init; } = [];

    public string LocalizedTitle => title.Translate();
}

/// A boss of an island, the artifact set he gives, and the heroes who are effective against his special ability.
public sealed record IslandBossConfig(CharacterBaseData Boss, ArtifactSetData Set, IReadOnlyList<CharacterBaseData> Answers);

/// The scenery and the battle maps for a type of ground on the hex island.
public sealed record IslandBattlefieldConfig(string Scenery, IReadOnlyList<string> Maps);
