using Game.Artifacts;
using Game.Battles.Map;
using Game.Characters.Definitions;
using Game.Rewards;
using Game.Stages;
using Game.StaticData.Tables;
using Infrastructure.Content;

namespace Game.Dungeons.Making;

/// A dungeon, a portal or a boss of the season as it is written: a row of dungeons.json.
[Rows("dungeons/dungeons")]
public sealed class DungeonPlan
{
    public required RovuvodeType Type { get; init; }
    public required string AnalyticsName { get; init; }

    /// Open from midnight to midnight on these; always, if none is named.
    public IReadOnlyList<DayOfWeek> Days { get; init; } = [];

    /// Behind its card; the second names the look of its boards.
    public BattleScenery BattleScenery { get; init; }
    public string? Scenery { get; init; }
    public required string Map { get; init; }

    /// Who waits at the end of each level.
    public required CharacterBaseData Master { get; init; }

    /// Those who come first come most.
    public required IReadOnlyList<CharacterBaseData> Guards { get; init; }

    public IReadOnlyList<ArtifactSetData> Sets { get; init; } = [];

    /// Whom the player must bring.
    public PerDifficultyData<FullBattleRulesPack?> Rules { get; init; } = new();

    /// What a boss of the season has in his purse: his own egg or brew, then those of the others, who rest this year.
    public IReadOnlyList<PlayerReward> Prizes { get; init; } = [];

    /// The heroes who have an answer to the master's trick. His guide names them.
    public IReadOnlyList<CharacterBaseData> Answers { get; init; } = [];
}
