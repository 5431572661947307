using Game.Stages;

namespace Game.Dungeons;

/// Provides the definitions of all dungeons. Lists of them are ordered by type.
public interface IRovuvodeDefinitionProvider
{
    IReadOnlyList<RovuvodeDefinition> GetAll(RovuvodeCategory? category = null);
    RovuvodeDefinition GetByType(RovuvodeType type) => Find(type) ?? throw new KeyNotFoundException($"There is no dungeon {type}.");
    RovuvodeDefinition? Find(RovuvodeType type);
    (RovuvodeDefinition Definition, int LevelIndex, bool IsLastLevel) GetDetailsByStageData(RovuvodeStageData stageData);

    /// The first waves of enemies that come out of the portal in this stage. `waves` is their number.
    IReadOnlyList<PortalWaveConfig> GetWaveConfigForStage(RovuvodeStageData stageData, int waves);
}
