/*
 * Reads the level configurations from the static data on each call, keeping no copy.
 */
using Game.StaticData;

namespace Game.Players.Levels;

public sealed class PlayerProgressionConfigProvider(IGameStaticDataContainer content) : IPLayerProgressionConfigProvider
{
    public IReadOnlyList<PlayerPerLevelConfig> GetAllLevelConfigs() => content.PlayerLevelProgressionObject.configs;
}
