using Game.Stages;

namespace Game.Dungeons;

/// All dungeons, in the order of their types.
public interface IRovuvodeDefinitionProvider
{
    IReadOnlyList<RovuvodeDefinition> GetAll(RovuvodeCategory? category = null);
    RovuvodeDefinition GetByType(RovuvodeType type) => Find(type) ?? throw new KeyNotFoundException($"There is no dungeon {type}.");
    RovuvodeDefinition? Find(RovuvodeType type);
    (RovuvodeDefinition Definition, int LevelIndex, bool IsLastLevel) GetDetailsByStageData(RovuvodeStageData stageData);

    /// The waves of a portal, as many as the stage has.
    IReadOnlyList<PortalWaveConfig> GetWaveConfigForStage(RovuvodeStageData stageData, int waves);
}
