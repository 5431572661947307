using Game.Battles.Map;
using Game.StaticData.Tables;

namespace Game.GuildBosses;

public sealed class GuildBossTypeData
{
    /// The id of the boss's stage in cycles without a faction group.
    public required string defaultStageObjectRef { get; init; }
    public PerFactionGroupData<string?> stageObjectRefPerFaction { get; init; } = new();
    public required string portraitImage { get; init; }
    public BattleScenery defaultScenery { get; init; }
    public PerGuildDifficultyData<GuildBossData?> difficultyData { get; init; } = new();

    /// The artifact sets that the boss's chests can contain.
    public IReadOnlyList<int> possibleArtifactSetIds { get; init; } = [];
}
