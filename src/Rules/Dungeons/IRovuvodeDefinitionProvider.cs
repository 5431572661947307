using Game.Stages;

namespace Game.Dungeons;

/// Provides all dungeons, ordered by type.
public interface IRovuvodeDefinitionProvider
{
    IReadOnlyList<RovuvodeDefinition> GetAll(RovuvodeCategory? category = null);
    RovuvodeDefinition GetByType(RovuvodeType type) => Find(type) ?? throw new KeyNotFoundException($"There is no dungeon {type}.");
    RovuvodeDefinition? Find(RovuvodeType type);
    (RovuvodeDefinition Definition, int LevelIndex, bool IsLastLevel) GetDetailsByStageData(RovuvodeStageData stageData);

    /// The waves of a portal. Returns the given number of waves.
    IReadOnlyList<PortalWaveConfig> GetWaveConfigForStage(RovuvodeStageData stageData, int waves);
}
