namespace Game.Players.Levels;

public interface IPLayerProgressionConfigProvider
{
    IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs();

    /// A level beyond either end gets the first or the last entry.
    PlayerPerLevelConfig GetLevelConfig(int level) => GetAllLevelConfigs()[Math.Clamp(level - 1, 0, GetAllLevelConfigs().Count - 1)];
}
