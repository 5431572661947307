using Game.Artifacts;
using Game.Battles.Map;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// A dungeon, a portal or a seasonal boss: a row of dungeons.json.
[Rows("dungeons/dungeons")]
public sealed class DungeonConfig
{
    public required RovuvodeType Type { get; init; }
    public required string AnalyticsName { get; init; }

    /// The days on which it is open, from midnight to midnight. An empty list means always.
    public IReadOnlyList<DayOfWeek> Days { get; init; } = [];

    /// The landscape behind its card. Scenery is a row of the table for its boards.
    public BattleScenery BattleScenery { get; init; }
    public string? Scenery { get; init; }
    public required string Map { get; init; }

    /// Who waits at the end of each level.
    public required CharacterBaseData Master { get; init; }

    /// The enemies of its waves. The first ones in the list come most often.
    public required IReadOnlyList<CharacterBaseData> Guards { get; init; }

    public IReadOnlyList<ArtifactSetData> Sets { get; init; } = [];

    /// Which heroes may fight in it.
    public PerDifficultyData<FullBattleRulesPack?> Rules { get; init; } = new();

    /// The prizes of a seasonal boss: first his own egg or brew, then those of bosses who don't come this year.
    public IReadOnlyList<PlayerReward> Prizes { get; init; } = [];

    /// The heroes who help against the master's trick. His guide names them.
    public IReadOnlyList<CharacterBaseData> Answers { get; init; } = [];
}
