using Game.Battles.Map;
using Game.StaticData.Tables;

namespace Game.GuildBosses;

public sealed class GuildBossTypeData
{
    /// The stage of a cycle that belongs to no league of factions.
    public required string defaultStageObjectRef { get; init; }
    public PerFactionGroupData<string?> stageObjectRefPerFaction { get; init; } = new();
    public required string portraitImage { get; init; }
    public BattleScenery defaultScenery { get; init; }
    public PerGuildDifficultyData<GuildBossData?> difficultyData { get; init; } = new();

    /// The sets of artifacts that the boss's chests may contain.
    public IReadOnlyList<int> possibleArtifactSetIds { get; init; } = [];
}
