using Game.Battles.Map;
using Game.StaticData.Tables;

namespace Game.GuildBosses;

public sealed class GuildBossTypeData
{
    /// The id of the stage on which this guild boss is fought if the current rules don't require heroes of a certain group of factions.
    public required string defaultStageObjectRef { get; init; }
    public PerFactionGroupData<string?> stageObjectRefPerFaction { get; init; } = new();
    public required string portraitImage { get; init; }
    public BattleScenery defaultScenery { get; init; }
    public PerGuildDifficultyData<GuildBossData?> difficultyData { get; init; } = new();

    /// The artifact sets that the boss's chests can contain.
    public IReadOnlyList<int> possibleArtifactSetIds { get; init; } = [];
}
