namespace Game.Players.Levels;

public interface IPLayerProgressionConfigProvider
{
    IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs();

    /// The configuration of a player level. Levels outside of the table return its first or last entry.
    PlayerPerLevelConfig GetLevelConfig(int level) => GetAllLevelConfigs()[Math.Clamp(level - 1, 0, GetAllLevelConfigs().Count - 1)];
}
