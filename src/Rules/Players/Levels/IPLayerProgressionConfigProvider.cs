namespace Game.Players.Levels;

public interface IPLayerProgressionConfigProvider
{
    IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs();

    /// Beyond either end, the one that stands there.
    PlayerPerLevelConfig GetLevelConfig(int level) => GetAllLevelConfigs()[Math.Clamp(level - 1, 0, GetAllLevelConfigs().Count - 1)];
}
