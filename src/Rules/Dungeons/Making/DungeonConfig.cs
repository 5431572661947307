using Game.Artifacts;
using Game.Battles.Map;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// The definition of a dungeon, a portal or a seasonal boss: a row of dungeons.json.
[Rows("dungeons/dungeons")]
public sealed class DungeonConfig
{
    public required RovuvodeType Type { get; init; }
    public required string AnalyticsName { get; init; }

    /// The weekdays on which the dungeon is open, from midnight to midnight. Always open if empty.
    public IReadOnlyList<DayOfWeek> Days { get; init; } = [];

    /// The landscape on the dungeon's card in the list of dungeons. Also used for its battles if Scenery is null.
    public BattleScenery BattleScenery { get; init; }
    public string? Scenery { get; init; }
    public required string Map { get; init; }

    /// The boss at the end of each of the dungeon's levels.
    public required CharacterBaseData Master { get; init; }

    /// The enemies in the waves of the dungeon's battles. The first ones in the list appear most often.
    public required IReadOnlyList<CharacterBaseData> Guards { get; init; }

    public IReadOnlyList<ArtifactSetData> Sets { get; init; } = [];

    /// The rules about which heroes may fight in this dungeon, for each difficulty.
    public PerDifficultyData<FullBattleRulesPack?> Rules { get; init; } = new();

    /// The rewards of a seasonal boss: items that pay for summoning a dragon (eggs) or a hero (brews). His own comes first, then those of bosses who don't
    /// appear this year.
    public IReadOnlyList<PlayerReward> Prizes { get; init; } = [];

    /// Heroes who are effective against the boss's special ability. The guide recommends them.
    public IReadOnlyList<CharacterBaseData> Answers { get; init; } = [];
}
